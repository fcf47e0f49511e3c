import { css } from 'lit';
import { color, fontFamily, normal, small } from '~/ui/kit/base/tokens';

export const styles = css`
  :host {
    display: block;
    font: 400 ${normal} ${fontFamily};
    color: ${color('content-default')};
  }
  label {
    cursor: pointer;
  }
  .hint {
    font-size: var(--font-size-small, 12px);
  }

  .label-container {
    display: flex;
    align-items: center;
    justify-content: space-between;
    padding-bottom: 4px;
  }
  .label-container.xs {
    font: 400 ${small} ${fontFamily};
  }
  .label-container .label {
    display: flex;
    align-items: center;
  }
  .label-container .hint ::slotted(*) {
    margin: 0 4px;
  }
  .label-optional {
    font: 400 ${small} ${fontFamily};
    color: ${color('content-medium')};
  }

  .inline {
    display: flex;
  }
  .inline.xs,
  .inline.sm {
    font: 400 ${small} ${fontFamily};
  }
  .inline .hint {
    display: flex;
    align-items: center;
    height: 20px;
  }
  .inline:is(.xs, .sm) .hint {
    height: 16px;
  }
  .inline .hint ::slotted(*) {
    margin-left: 8px;
  }
  .inline.disabled {
    color: ${color('content-weak')};
    cursor: not-allowed;
  }
`;
