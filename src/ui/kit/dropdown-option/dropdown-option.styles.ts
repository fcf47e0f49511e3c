import { css } from 'lit';
import { color, fontFamily, normal, small } from '~/ui/kit/base/tokens';

export const styles = css`
  :host {
    display: block;
    outline: none;
    cursor: pointer;
  }
  /* It still takes clicks, so that a click on it does nothing rather than something behind it. */
  :host([aria-disabled='true']) {
    cursor: no-drop;
  }

  .option {
    box-sizing: border-box;
    max-width: 100%;
    padding: 6px;
    border: 2px solid transparent;
    border-radius: 4px;
    font: 400 ${normal} ${fontFamily};
    color: ${color('content-default')};
    background-clip: border-box;
  }
  .sm,
  .xs {
    padding: 2px;
  }
  .xs {
    font: 400 ${small} ${fontFamily};
  }
  .inner-option {
    display: flex;
    align-items: flex-start;
  }
  .content {
    flex: 1;
    min-width: 0;
    padding: 2px 4px 0; /* its first line is in the middle of the places beside it */
    overflow-wrap: anywhere;
  }
  .caption {
    font: 400 ${small} ${fontFamily};
    color: ${color('content-medium')};
  }
  /* An icon and a value share one place. */
  .action-slot {
    display: grid;
    flex: none;
    place-items: center;
    height: 24px;
    color: inherit;
  }
  .action-slot > * {
    grid-area: 1 / 1;
  }
  .icon,
  .value {
    display: flex;
  }
  .value {
    color: ${color('content-medium')};
  }
  .xs .action-slot {
    height: 16px;
  }
  .xs .content {
    padding-top: 0;
  }
  cvn-checkbox {
    padding: 0 4px;
  }

  .option:hover {
    background-color: ${color('selection-unselected-medium-background-hover')};
  }
  .option:active {
    background-color: ${color('selection-unselected-medium-background-pressed')};
  }
  /* Or an empty check box would stand out white. */
  .option:hover cvn-checkbox {
    --cvn-color-layout-container: transparent;
  }

  .option:is(.selected, .indeterminate) {
    background-color: ${color('selection-selected-medium-background-idle')};
  }
  .option:is(.selected, .indeterminate):hover {
    background-color: ${color('selection-selected-medium-background-hover')};
  }
  .option:is(.selected, .indeterminate):active {
    background-color: ${color('selection-selected-medium-background-pressed')};
  }
  .checkmark {
    color: ${color('selection-selected-medium-content-idle')};
  }
  .option:hover .checkmark {
    color: ${color('selection-selected-medium-content-hover')};
  }
  .option:active .checkmark {
    color: ${color('selection-selected-medium-content-pressed')};
  }

  .danger {
    color: ${color('action-danger-medium-content-idle')};
  }
  .danger:hover {
    color: ${color('action-danger-medium-content-hover')};
    background-color: ${color('action-danger-medium-background-hover')};
  }
  .danger:active {
    color: ${color('action-danger-medium-content-pressed')};
    background-color: ${color('action-danger-medium-background-pressed')};
  }

  .option.disabled,
  .disabled :is(.caption, .value) {
    color: ${color('content-weak')};
  }
  .option.disabled {
    background-color: transparent;
  }
  .option.disabled:is(.selected, .indeterminate) {
    background-color: ${color('selection-selected-medium-background-disabled')};
  }
  .option.disabled .checkmark {
    color: ${color('selection-selected-medium-content-disabled')};
  }
  .option.disabled.danger {
    color: ${color('action-danger-medium-content-disabled')};
  }

  :host(:focus-visible) .option {
    border-color: ${color('interactive-focus')};
  }
`;
