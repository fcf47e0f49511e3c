import { css, unsafeCSS } from 'lit';
import { color, focusRing, fontFamily, normal } from '~/ui/kit/base/tokens';

const STATES = { idle: '', hover: ':hover', pressed: ':active', disabled: ':disabled' };

const looks = Object.entries({ selected: '.activated', unselected: ':not(.activated)' }).flatMap(([selection, mark]) =>
  Object.entries(STATES).map(([state, stateMark]) => {
    const role = (part: string) => color(`selection-${selection}-medium-${part}-${state}`);
    const hasGround = selection === 'selected' || state === 'hover' || state === 'pressed';
    return `.btn${mark}${stateMark} {
      color: ${role('content')};
      background: ${hasGround ? role('background') : 'transparent'};
    }`;
  }),
);

export const styles = css`
  :host {
    display: flex;
  }

  .btn {
    position: relative;
    box-sizing: border-box;
    width: 100%;
    min-width: 40px;
    height: 40px;
    padding: 0 16px;
    border: 0;
    border-radius: 4px;
    font: 500 ${normal} ${fontFamily};
    white-space: nowrap;
    user-select: none;
    cursor: pointer;
    outline: none;
  }
  .btn:disabled {
    pointer-events: none;
  }
  .btn:focus-visible {
    ${focusRing}
  }
  .sm {
    min-width: 32px;
    height: 32px;
    padding: 0 8px;
  }
  .xs {
    min-width: 24px;
    height: 24px;
    padding: 0 8px;
    font-size: var(--font-size-small, 12px);
  }
  .icon-only {
    width: 40px;
    padding: 0;
  }
  .icon-only.sm {
    width: 32px;
  }
  .icon-only.xs {
    width: 24px;
  }

  .content,
  .text {
    display: flex;
    align-items: center;
    justify-content: center;
  }
  ::slotted([slot='icon-left']) {
    margin-right: 4px;
  }
  /* Hidden and not taken away, so that the button keeps its width. */
  .processing .content {
    visibility: hidden;
  }
  .spinner {
    display: flex;
    position: absolute;
    inset: 0;
    align-items: center;
    justify-content: center;
  }
  ${unsafeCSS(looks.join('\n'))}
`;
