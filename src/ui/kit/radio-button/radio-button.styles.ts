import { css } from 'lit';
import { color, focusRing, fontFamily, normal } from '~/ui/kit/base/tokens';

export const styles = css`
  :host {
    display: inline-block;
    position: relative;
    outline: none;
    user-select: none;
  }
  :host(.radio-disabled) {
    pointer-events: none;
  }
  .container {
    display: flex;
    align-items: center;
  }

  .radio-button {
    flex: none;
    box-sizing: border-box;
    width: 16px;
    height: 16px;
    margin: 2px 0;
    border: 1px solid ${color('selection-unselected-strong-border-idle')};
    border-radius: 50%;
    background: ${color('layout-container')};
    cursor: pointer;
  }
  .sm {
    margin: 0;
  }
  .checked {
    padding: 5px;
    border: 0;
    background: ${color('selection-selected-strong-background-idle')};
  }
  .checked .radio-inner {
    width: 6px;
    height: 6px;
    border-radius: 50%;
    background: ${color('content-inverse')};
  }

  :host(:hover) .radio-button {
    border-color: ${color('selection-unselected-strong-border-hover')};
  }
  :host(:hover) .checked {
    background: ${color('selection-selected-strong-background-hover')};
  }
  :host(:active) .radio-button {
    border-color: ${color('selection-unselected-strong-border-pressed')};
  }
  :host(:active) .checked {
    background: ${color('selection-selected-strong-background-pressed')};
  }
  :host .disabled {
    border-color: ${color('selection-unselected-strong-border-disabled')};
    background: none;
    cursor: default;
  }
  :host .checked.disabled {
    background: ${color('selection-selected-strong-background-disabled')};
  }
  :host(:focus-visible) .radio-button {
    ${focusRing}
  }

  cvn-label {
    flex: auto;
    margin-left: 8px;
    font: 400 ${normal} ${fontFamily};
    color: ${color('content-default')};
    cursor: pointer;
  }
`;
