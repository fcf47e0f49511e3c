import { css } from 'lit';
import { color, focusRing, fontFamily, normal } from '~/ui/kit/base/tokens';

export const styles = css`
  :host {
    display: inline-block;
    position: relative;
    outline: none;
    user-select: none;
    cursor: pointer;
  }
  :host(.full-width) {
    width: 100%;
  }
  :host(.disabled) {
    pointer-events: none;
    cursor: not-allowed;
  }

  .container {
    display: flex;
    align-items: center;
  }
  cvn-label {
    margin-right: 8px;
    font: 400 ${normal} ${fontFamily};
    color: ${color('content-default')};
  }
  :host(.full-width) cvn-label {
    flex: auto;
  }
  :host(.full-width) .toggle {
    margin-left: auto;
  }
  ::slotted([slot='hint']) {
    margin-left: 8px;
  }

  .toggle {
    position: relative;
    flex: none;
    box-sizing: border-box;
    width: 35px;
    height: 16px;
    padding: 1px;
    border-radius: 8px;
    background: ${color('selection-unselected-strong-background-idle')};
  }
  .knob {
    width: 14px;
    height: 14px;
    border-radius: 50%;
    background: ${color('selection-unselected-strong-content-idle')};
    transition: transform 200ms linear;
  }
  .checked .knob {
    transform: translateX(19px);
  }
  .focused {
    ${focusRing}
  }

  .checked {
    background: ${color('selection-selected-strong-background-idle')};
  }
  :host(:hover) .toggle {
    background: ${color('selection-unselected-strong-background-hover')};
  }
  :host(:hover) .checked {
    background: ${color('selection-selected-strong-background-hover')};
  }
  :host(:active) .toggle {
    background: ${color('selection-unselected-strong-background-pressed')};
  }
  :host(:active) .checked {
    background: ${color('selection-selected-strong-background-pressed')};
  }
  :host .toggle.disabled {
    background: ${color('selection-unselected-strong-background-disabled')};
  }
  :host .checked.disabled {
    background: ${color('selection-selected-strong-background-disabled')};
  }

  /* The real switch lies over the drawn one. */
  input {
    position: absolute;
    inset: 0;
    width: 100%;
    height: 100%;
    margin: 0;
    opacity: 0;
    cursor: inherit;
  }
`;
