import { css } from 'lit';
import { color } from '~/ui/kit/base/tokens';

export const styles = css`
  .spinner {
    display: inline-block;
    position: relative;
    box-sizing: border-box;
    width: var(--spinner-size-sm, 14px);
    height: var(--spinner-size-sm, 14px);
    border: var(--spinner-border-width, 2px) solid ${color('layout-ghost')};
    border-right-color: ${color('progress-primary-content')};
    border-radius: 50%;
    vertical-align: middle;
    animation: spinner-animation 1.2s linear infinite;
  }
  .md {
    width: var(--spinner-size-md, 20px);
    height: var(--spinner-size-md, 20px);
  }
  .tertiary {
    border-right-color: ${color('progress-default-content')};
  }
  .inverse {
    border-right-color: ${color('progress-inverse-content')};
  }
  .danger {
    border-right-color: ${color('progress-danger-content')};
  }
  .visually-hidden {
    position: absolute;
    inset: 0;
    overflow: hidden;
    clip-path: inset(50%);
    opacity: 0;
  }
  @keyframes spinner-animation {
    to {
      transform: rotate(360deg);
    }
  }
`;
