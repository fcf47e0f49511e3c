import { css } from 'lit';
import { color, focusRing } from '~/ui/kit/base/tokens';

export const styles = css`
  :host {
    display: inline-block;
    position: relative;
    box-sizing: border-box;
    user-select: none;
    outline: none;
  }
  :host(.disabled),
  :host(.readonly) {
    pointer-events: none;
  }

  .container {
    display: flex;
  }
  cvn-label {
    flex: 1;
    margin-left: 8px;
  }
  /* In the middle of the label's first line. */
  .md:has(+ cvn-label) {
    margin: 2px 0;
  }
  input {
    position: absolute;
    inset: 0;
    margin: 0;
    opacity: 0;
    pointer-events: none;
  }

  .checkbox {
    display: flex;
    flex: none;
    align-items: center;
    justify-content: center;
    box-sizing: border-box;
    width: 16px;
    height: 16px;
    border: 1px solid ${color('selection-unselected-strong-border-idle')};
    border-radius: 4px;
    background: ${color('layout-container')};
    cursor: pointer;
  }
  :host(:hover) .checkbox {
    border-color: ${color('selection-unselected-strong-border-hover')};
  }
  :host(:active) .checkbox {
    border-color: ${color('selection-unselected-strong-border-pressed')};
  }
  .checkbox.disabled {
    border-color: ${color('selection-unselected-strong-border-disabled')};
    cursor: default;
  }

  .checkbox:is(.checked, .indeterminate) {
    border-color: transparent !important;
    background: ${color('selection-selected-strong-background-idle')} border-box;
  }
  :host(:hover) .checkbox:is(.checked, .indeterminate) {
    background-color: ${color('selection-selected-strong-background-hover')};
  }
  :host(:active) .checkbox:is(.checked, .indeterminate) {
    background-color: ${color('selection-selected-strong-background-pressed')};
  }
  .checkbox.disabled:is(.checked, .indeterminate) {
    background-color: ${color('selection-selected-strong-background-disabled')};
  }

  .checkmark {
    display: flex;
    align-items: center;
    justify-content: center;
    width: 16px;
    height: 16px;
    color: ${color('selection-selected-strong-content-idle')};
  }
  /* Its lines lie on whole pixels in its own size only; the bar is then as wide as the box. */
  svg {
    flex: none;
  }
  .indeterminate .checkmark {
    clip-path: inset(0 3px);
  }
  .transparent {
    color: transparent;
  }

  input:focus-visible ~ .checkbox {
    ${focusRing}
  }
`;
