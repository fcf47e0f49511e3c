import { css } from 'lit';
import { color, floatingShadow, fontFamily, layer, normal } from '~/ui/kit/base/tokens';

export const styles = css`
  :host {
    font: 400 ${normal} ${fontFamily};
  }
  .wrapper {
    display: none;
    z-index: ${layer.popover};
    width: max-content;
  }
  .wrapper.show {
    display: block;
  }
  .list-container {
    display: flex;
    flex-direction: column;
    gap: 6px;
    box-sizing: border-box;
    min-width: var(--cvn-dropdown-menu-min-width, 220px);
    max-width: var(--cvn-dropdown-menu-max-width, 220px);
    min-height: 16px;
    padding: 6px 4px;
    border: 1px solid ${color('layout-divider-default')};
    border-radius: 8px;
    background: ${color('layout-container')};
    ${floatingShadow}
  }
`;
