import { css, unsafeCSS } from 'lit';
import { color, focusRing, fontFamily, normal } from '~/ui/kit/base/tokens';

const SELECTIONS = { unselected: ':not(.selected)', selected: '.selected' };
/** The clear button has looks of its own: on it the chip stays at rest. */
const STATES = {
  idle: '',
  hover: ':has(.chip-action:hover)',
  pressed: ':has(.chip-action:active)',
  disabled: '.disabled',
};

const looks = Object.entries(SELECTIONS).flatMap(([selection, selectionClass]) =>
  Object.entries(STATES).map(([state, condition]) => {
    const role = (part: string) => color(`selection-${selection}-medium-${part}-${state}`);
    const hasGround = selection === 'selected' || state === 'hover' || state === 'pressed';
    return `.chip-container${selectionClass}${condition} {
      color: ${role('content')};
      border-color: ${role('border')};
      background: ${hasGround ? role('background') : 'transparent'};
    }`;
  }),
);

export const styles = css`
  :host {
    display: flex;
    width: fit-content;
  }
  :host(.chip-disabled) {
    pointer-events: none;
    cursor: no-drop;
  }

  .chip-container {
    display: flex;
    align-items: center;
    box-sizing: border-box;
    min-width: 0;
    max-width: 100%;
    border: 1px solid;
    border-radius: 32px;
    font: 500 ${normal} ${fontFamily};
    white-space: nowrap;
    user-select: none;
  }
  ${unsafeCSS(looks.join('\n'))}
  .chip-container:has(.chip-action:focus-visible) {
    ${focusRing}
  }

  .chip-action {
    flex: 1;
    box-sizing: border-box;
    min-width: 0;
    height: 100%;
    border: 0;
    border-radius: inherit;
    outline: none;
    font: inherit;
    color: inherit;
    background: transparent;
    cursor: pointer;
  }
  .content-wrapper {
    display: flex;
    align-items: center;
  }
  .text-wrapper {
    overflow: hidden;
    padding: 2px 4px;
    text-overflow: ellipsis;
  }

  .xs {
    height: 24px;
    font-size: var(--font-size-small, 12px);
  }
  .xs .chip-action {
    padding: 0 4px;
  }
  .xs .text-wrapper {
    padding: 0 4px;
  }
  .sm {
    height: 32px;
  }
  .sm .chip-action {
    padding: 0 6px;
  }
  .md {
    height: 40px;
  }
  .md .chip-action {
    padding: 0 8px;
  }
  .clearable .chip-action {
    padding-right: 0;
  }

  .clear-btn {
    position: relative;
    flex: none;
    width: 16px;
    height: 16px;
    margin: 4px;
    padding: 0;
    border: 0;
    border-radius: 50%;
    outline: none;
    color: ${color('system-neutral-weak')};
    background: transparent;
    cursor: pointer;
  }
  /* Easier to hit than to see. */
  .clear-btn::before {
    position: absolute;
    inset: -4px;
    border-radius: 50%;
    content: '';
  }
  .xs .clear-btn {
    margin: 4px 3px 4px 0;
  }
  .sm .clear-btn {
    margin-right: 7px;
  }
  .md .clear-btn {
    margin-right: 11px;
  }
  .clear-btn:is(:hover, :active) {
    color: ${color('system-neutral-strong')};
  }
  .clear-btn:disabled {
    color: ${color('system-neutral-weaker')};
  }
  .clear-btn:focus-visible {
    ${focusRing}
  }
`;
