import { css } from 'lit';
import { fontFamily, medium, normal, small } from '~/ui/kit/base/tokens';
import { bubbleStyles } from './bubble.styles';

export const styles = [
  bubbleStyles,
  css`
    /* It may lie over what the user clicks next. One that stays open may hold something to click itself. */
    .wrapper {
      pointer-events: none;
    }
    .toggle {
      pointer-events: auto;
    }
    .fixed-width {
      width: var(--tooltip-width, 200px);
    }
    .tooltip {
      padding: var(--tooltip-padding, 8px 12px);
      border-radius: 4px;
      font: 400 ${normal} ${fontFamily};
    }
    .toggle {
      padding: var(--tooltip-padding, 10px 16px 16px);
    }
    .title {
      font: 700 ${medium} ${fontFamily};
    }
    .xs {
      font: 400 ${small} ${fontFamily};
    }
    .xs .title {
      font: 700 var(--font-size-small, 12px) / 20px ${fontFamily};
    }
  `,
];
