import { css } from 'lit';
import { color, fontFamily, small } from '~/ui/kit/base/tokens';

export const styles = css`
  :host {
    display: block;
    width: 100%;
  }
  .group {
    display: flex;
    flex-direction: column;
    gap: 2px;
    border-radius: 8px;
  }
  .divider {
    height: 1px;
    margin: 0 8px 4px;
    background: ${color('layout-divider-default')};
  }
  :host(:first-child) .divider {
    display: none;
  }
  .title {
    height: 16px;
    margin-bottom: 4px;
    padding: 0 8px;
    overflow: hidden;
    font: 500 ${small} ${fontFamily};
    font-variant-ligatures: none;
    letter-spacing: 1px;
    text-overflow: ellipsis;
    text-transform: uppercase;
    white-space: nowrap;
    color: ${color('content-medium')};
  }
  :is(.sm, .xs) .title {
    padding: 0 4px;
  }
  :is(.sm, .xs) .divider {
    margin: 0 4px;
  }
`;
