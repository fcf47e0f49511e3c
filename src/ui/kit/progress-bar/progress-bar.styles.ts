import { css } from 'lit';
import { color, fontFamily } from '~/ui/kit/base/tokens';

export const styles = css`
  :host {
    display: block;
    width: 100%;
  }
  .container {
    display: flex;
    flex-direction: column;
    gap: 4px;
  }
  .content,
  .right,
  .inline-message {
    display: flex;
    gap: 4px;
    align-items: center;
  }
  .right {
    margin-left: auto;
  }

  .label {
    flex: auto;
    font: 400 14px / 20px ${fontFamily};
    font-variant-ligatures: none;
    color: ${color('content-default')};
    overflow-wrap: anywhere;
  }
  .value {
    font: 400 14px / 20px ${fontFamily};
    text-align: right;
    color: ${color('content-medium')};
  }
  .label.sm,
  .value.sm {
    font-size: 12px;
    line-height: 16px;
  }

  .bar {
    position: relative;
    width: 100%;
    height: 8px;
    overflow: hidden;
    contain: layout;
  }
  .bar.sm {
    height: 4px;
  }
  .track,
  .indicator {
    position: absolute;
    inset: 0;
  }
  .track {
    background: ${color('progress-default-background')};
  }
  .indicator {
    background: ${color('progress-default-content')};
    transform-origin: left;
  }
  .indicator.success {
    background: ${color('progress-success-content')};
  }
  .indicator.error {
    background: ${color('progress-danger-content')};
  }

  .indicator.indeterminate {
    width: 40%;
    background: ${color('progress-default-content')};
    animation: sweep 1400ms ease-out infinite;
  }
  /* From half a bar before the left end to half a bar beyond the right one, then a pause. */
  @keyframes sweep {
    from {
      transform: translateX(-125%);
    }
    80%,
    to {
      transform: translateX(387.5%);
    }
  }
`;
