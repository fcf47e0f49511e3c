import { css, unsafeCSS } from 'lit';
import { color, focusRing, fontFamily, normal } from '~/ui/kit/base/tokens';

const EMPHASIS = { primary: 'strong', secondary: 'medium', tertiary: 'weak', ghost: 'weakest' };
const VARIANTS = { default: '', inverse: '.inverse', danger: '.danger' };
const STATES = { idle: '', hover: ':hover', pressed: ':active', disabled: '.disabled' };

/** The colours of every kind in every variant and state. */
const looks = Object.entries(VARIANTS).flatMap(([variant, variantClass]) =>
  Object.entries(EMPHASIS).flatMap(([kind, emphasis]) =>
    Object.entries(STATES).map(([state, stateClass]) => {
      const role = (part: string) => color(`action-${variant}-${emphasis}-${part}-${state}`);
      const hasBorder = kind === 'secondary' || kind === 'tertiary';
      const hasGround = kind === 'primary' || state === 'hover' || state === 'pressed';
      const selector = `.${kind}${variantClass}`;
      // An element around the button may keep it lit, while its menu is open for example.
      const lit = state === 'hover' ? `, :host(.hovered) ${selector}` : '';
      return `${selector}${stateClass}${lit} {
        color: ${role('content')};
        background: ${hasGround ? role('background') : 'transparent'};
        ${hasBorder ? `border: 1px solid ${role('border')};` : ''}
      }`;
    }),
  ),
);

export const styles = css`
  :host {
    display: flex;
    width: fit-content; /* or a click beside the button would count */
  }
  :host(.full-width) {
    width: 100%;
  }
  :host(.button-disabled) {
    pointer-events: none;
    cursor: no-drop;
  }

  .control {
    display: flex;
    position: relative;
    align-items: center;
    justify-content: center;
    box-sizing: border-box;
    border: 0;
    border-radius: 4px;
    font: 500 ${normal} ${fontFamily};
    text-decoration: none;
    white-space: nowrap;
    user-select: none;
    cursor: pointer;
    outline: none;
  }
  .control:focus-visible {
    ${focusRing}
  }
  :host(.full-width) .control {
    width: 100%;
  }
  .content-wrapper {
    display: flex;
    align-items: center;
  }

  .xs {
    height: 24px;
    padding: 4px;
    font-size: var(--font-size-small, 12px);
  }
  .sm {
    height: 32px;
    padding: 4px;
  }
  .md {
    height: 40px;
    padding: 8px;
  }
  .text-wrapper {
    padding: 2px 4px;
  }
  .xs .text-wrapper {
    padding: 0 4px;
  }
  .md .text-wrapper {
    padding: 2px 8px;
  }

  .icon-only {
    padding: 0;
  }
  .icon-only .text-wrapper {
    display: flex;
    padding: 0;
  }
  .icon-only.xs {
    width: 24px;
  }
  .icon-only.sm {
    width: 32px;
  }
  .icon-only.md {
    width: 40px;
  }

  ${unsafeCSS(looks.join('\n'))}

  /* Unseen and not taken away, so that the button keeps its width and its name. */
  .processing .content-wrapper {
    opacity: 0;
  }
  .spinner-wrapper {
    display: grid;
    position: absolute;
    inset: 0;
    place-items: center;
  }
  /* Taken away: for a hidden one that turns, the browser would go on drawing the whole page. */
  .control:not(.processing) .spinner-wrapper {
    display: none;
  }
  cvn-spinner {
    display: flex;
  }
`;
