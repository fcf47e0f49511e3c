import { css } from 'lit';
import { fontFamily, medium, normal, small } from '~/ui/kit/base/tokens';
import { bubbleStyles } from '~/ui/kit/tooltip/bubble.styles';

export const styles = [
  bubbleStyles,
  css`
    .wrapper {
      max-width: var(--toggletip-width, 260px);
    }
    .fixed-width {
      width: var(--toggletip-width, 260px);
    }
    .toggletip {
      display: flex;
      flex-direction: column;
      gap: 20px;
      padding: var(--toggletip-padding, 10px 16px 16px);
      border-radius: 8px;
      font: 400 ${normal} ${fontFamily};
    }
    .toggletip > .top {
      display: flex;
      flex-direction: column;
      gap: 2px;
    }
    .title-row {
      display: flex;
      gap: 16px;
      align-items: flex-start;
      justify-content: space-between;
    }
    .title {
      flex: auto;
      font: 700 ${medium} ${fontFamily};
    }
    .xs {
      font: 400 ${small} ${fontFamily};
    }
    .xs .title {
      font: 700 ${normal} ${fontFamily};
    }

    .dismiss-btn {
      display: flex;
      padding: 4px;
      border: 0;
      border-radius: 4px;
      color: inherit;
      background: transparent;
      cursor: pointer;
      outline: none;
    }
    .dismiss-btn:hover {
      background: color-mix(in srgb, currentColor 10%, transparent);
    }
    .dismiss-btn:focus-visible {
      outline: 2px solid currentColor;
      outline-offset: -2px;
    }

    /* The box around it is also called "bottom" when it stands there. */
    .toggletip > .bottom {
      display: none;
      flex-direction: column;
      gap: 16px;
    }
    .toggletip > .filled {
      display: flex;
    }
    .footer {
      display: flex;
      gap: 16px;
      align-items: center;
    }
    .ctas {
      display: flex;
      gap: 8px;
      margin-left: auto;
    }
  `,
];
