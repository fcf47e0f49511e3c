import { css, unsafeCSS } from 'lit';
import { color, fontFamily, normal } from '~/ui/kit/base/tokens';

/** The class "hovered" shows the hover look from outside. */
const STATES = { idle: [''], hover: [':hover', '.hovered'], pressed: [':active'], disabled: [''] };

const looks = Object.entries({ unselected: '', selected: '.selected' }).flatMap(([selection, mark]) =>
  Object.entries(STATES).map(([state, stateMarks]) => {
    const role = (part: string) => color(`selection-${selection}-medium-${part}-${state}`);
    const isOver = state === 'hover' || state === 'pressed';
    const hasOwnLine = selection === 'selected' || isOver;
    const title = state === 'disabled' ? '.disabled' : '.title-container:not(.disabled)';
    const selectors = stateMarks.map((stateMark) => `:host(${mark + stateMark || '*'}) ${title}`);
    return `${selectors.join(', ')} {
      color: ${role('content')};
      background: ${isOver ? role('background') : 'transparent'};
      /* No border: the title would move by half a pixel with its width. */
      box-shadow: inset 0 ${selection === 'selected' ? -2 : -1}px
        ${hasOwnLine ? role('border') : color('layout-divider-default')};
      ${isOver ? 'border-radius: 4px 4px 0 0;' : ''}
    }`;
  }),
);

export const styles = css`
  :host {
    outline: none;
  }
  :host(.full-width) {
    width: 100%;
  }
  .title-container {
    display: flex;
    position: relative;
    align-items: center;
    box-sizing: border-box;
    height: 48px;
    padding: 0 12px;
    font: 600 ${normal} ${fontFamily};
    white-space: nowrap;
    cursor: pointer;
  }
  .sm {
    height: 40px;
  }
  .xs {
    height: 32px;
    font-size: var(--font-size-small, 12px);
    line-height: 16px;
  }
  .icon {
    display: flex;
    margin-right: 8px;
  }
  .xs .icon {
    margin-right: 4px;
  }
  .disabled {
    cursor: default;
  }
  :host(.full-width) .title-container {
    justify-content: center;
  }
  :host(:focus-visible) .title-container::after {
    position: absolute;
    inset: -4px -4px -5px;
    border: 2px solid ${color('interactive-focus')};
    border-radius: 6px;
    content: '';
    pointer-events: none;
  }
  ${unsafeCSS(looks.join('\n'))}
`;
