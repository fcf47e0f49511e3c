import { css, unsafeCSS } from 'lit';
import { color, focusRing, fontFamily, normal } from '~/ui/kit/base/tokens';

const STATES = { idle: '', hover: ':hover', pressed: ':active', disabled: '.disabled' };

const looks = Object.entries({ selected: '.pressed', unselected: ':not(.pressed)' }).flatMap(([selection, mark]) =>
  Object.entries(STATES).map(([state, stateMark]) => {
    const role = (part: string) => color(`selection-${selection}-medium-${part}-${state}`);
    const isSelected = selection === 'selected';
    return `.segmented-button${mark}${stateMark} {
      color: ${role('content')};
      border-color: ${isSelected ? role('border') : 'transparent'};
      background: ${isSelected || state === 'hover' || state === 'pressed' ? role('background') : 'transparent'};
    }`;
  }),
);

export const styles = css`
  :host {
    display: block;
  }
  .segmented-button {
    display: flex;
    align-items: center;
    justify-content: center;
    box-sizing: border-box;
    height: 40px;
    padding: 0 15px;
    border: 1px solid;
    border-radius: 4px;
    font: 400 ${normal} ${fontFamily};
    white-space: nowrap;
    cursor: pointer;
    outline: none;
  }
  .segmented-button:focus-visible {
    ${focusRing}
  }
  .sm {
    height: 32px;
    padding: 0 11px;
  }
  .xs {
    height: 24px;
    padding: 0 7px;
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
  .full-width {
    width: 100%;
  }
  .disabled {
    pointer-events: none;
  }
  ${unsafeCSS(looks.join('\n'))}
`;
