import { css } from 'lit';
import { color, fontFamily } from '~/ui/kit/base/tokens';

export const styles = css`
  :host {
    display: block;
    width: 100%;
    font-family: ${fontFamily};
    color: ${color('content-default')};
  }
  :host(.dragging) {
    user-select: none;
  }
  :host(.disabled) {
    color: ${color('content-weak')};
  }
  :host(.inline) {
    display: flex;
    gap: 12px;
  }

  .header {
    display: flex;
    gap: 12px;
    align-items: center;
    justify-content: space-between;
    height: 32px;
    margin-bottom: 4px;
  }
  .label {
    font-size: 16px;
    line-height: 24px;
  }
  .actions {
    display: flex;
    gap: 8px;
    align-items: center;
    height: 32px;
    margin-left: auto;
  }
  .value {
    font-size: 16px;
    font-variant-numeric: tabular-nums;
    line-height: 24px;
    white-space: nowrap;
  }
  .value,
  .mark {
    color: ${color('content-medium')};
  }
  :host(.disabled) :is(.value, .mark) {
    color: inherit;
  }
  :host(.size-xs) :is(.header, .actions) {
    height: 24px;
  }
  :host(.size-xs) .label {
    font-size: 14px;
    line-height: 20px;
  }
  :host(.size-xs) .value {
    font-size: 12px;
    line-height: 16px;
  }

  .body {
    flex: auto;
    min-width: 0;
  }
  /* In line with the middle of the label's text. */
  :host(.inline) .body {
    padding-top: 10px;
  }
  :host(.inline.size-xs) .body {
    padding-top: 6px;
  }
  :host(.inline) .label {
    align-self: flex-start;
    padding: 4px 0;
  }
  :host(.inline.size-xs) .label {
    padding: 2px 0;
  }

  .track-container {
    position: relative;
    height: 12px;
    cursor: pointer;
    touch-action: none;
  }
  :host(.disabled) .track-container {
    cursor: not-allowed;
  }
  .track,
  .fill {
    position: absolute;
    top: 5px;
    height: 2px;
    border-radius: 2px;
    background: ${color('layout-divider-default')};
  }
  .fill {
    top: 4px;
    height: 4px;
    background: ${color('selection-selected-medium-content-idle')};
  }
  :host(.disabled) .fill {
    background: ${color('layout-divider-default')};
  }

  .handle {
    position: absolute;
    top: 1px;
    box-sizing: border-box;
    width: 10px;
    height: 10px;
    margin-left: -5px;
    border: 1px solid ${color('selection-selected-medium-border-idle')};
    border-radius: 50%;
    background: ${color('selection-selected-strong-content-idle')};
    transition: border-color 150ms ease;
    outline: none;
  }
  /* The circle is small: it can be taken hold of a little beside it, too. */
  .handle::before {
    position: absolute;
    inset: -5px;
    content: '';
  }
  .handle:is(:hover, .active) {
    border-color: ${color('selection-selected-medium-border-hover')};
  }
  .handle:focus-visible {
    outline: 1.5px solid ${color('interactive-focus')};
    outline-offset: 1px;
  }
  .handle.disabled {
    border-color: ${color('selection-selected-medium-border-disabled')};
    background: ${color('selection-selected-strong-content-disabled')};
    outline: none;
  }

  .scale {
    position: relative;
    height: 20px;
    margin-top: 2px;
  }
  .mark {
    position: absolute;
    font-size: 12px;
    font-variant-numeric: tabular-nums;
    line-height: 16px;
    transform: translateX(-50%);
  }
  .mark::before {
    display: block;
    width: 1px;
    height: 4px;
    margin: 0 auto;
    background: ${color('layout-divider-default')};
    content: '';
  }
`;
