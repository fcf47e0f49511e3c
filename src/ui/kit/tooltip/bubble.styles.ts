import { css } from 'lit';
import { color, fontFamily, layer } from '~/ui/kit/base/tokens';

/** What tooltip and toggletip have in common: the floating box, its colours and the arrow. */
export const bubbleStyles = css`
  :host {
    box-sizing: border-box;
    font-family: 'Inter', sans-serif;
  }
  .wrapper {
    display: none;
    position: absolute;
    z-index: ${layer.popover};
    width: max-content;
    font-family: ${fontFamily};
    text-align: left;
    white-space: normal;
    overflow-wrap: anywhere;
    color: ${color('notification-info-strong-text')};
  }
  .strategy-fixed {
    position: fixed;
  }
  .show {
    display: block;
  }
  .tooltip,
  .toggletip,
  #arrow {
    background: ${color('notification-info-strong-background')};
  }

  #arrow {
    position: absolute;
    width: 7px;
    height: 7px;
    transform: rotate(45deg);
  }
  :is(.top, .top-start, .top-end) > #arrow {
    bottom: -3.5px;
  }
  :is(.bottom, .bottom-start, .bottom-end) > #arrow {
    top: -3.5px;
  }
  :is(.top, .bottom) > #arrow {
    left: calc(50% - 3.5px);
  }
  :is(.top-start, .bottom-start) > #arrow {
    left: 16px;
  }
  :is(.top-end, .bottom-end) > #arrow {
    left: calc(100% - 23px);
  }
  :is(.left, .right) > #arrow {
    top: calc(50% - 3.5px);
  }
  .left > #arrow {
    right: -3.5px;
  }
  .right > #arrow {
    left: -3.5px;
  }
`;
