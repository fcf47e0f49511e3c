import { css } from 'lit';
import { color, focusRing, fontFamily, normal, small } from '~/ui/kit/base/tokens';

export const styles = css`
  :host {
    display: block;
    box-sizing: border-box;
    width: 100%;
    border-bottom: 1px solid ${color('layout-divider-default')};
  }
  :host(.has-parent) {
    border-bottom: 0;
  }

  button {
    display: flex;
    align-items: center;
    box-sizing: border-box;
    width: 100%;
    height: 40px;
    padding: 0 0 0 2px;
    border: 0;
    outline: none;
    font: 700 ${normal} ${fontFamily};
    text-align: left;
    color: ${color('action-default-weakest-content-idle')};
    background: ${color('layout-container')};
    cursor: pointer;
  }
  button.xs {
    height: 32px;
    font: 700 ${small} ${fontFamily};
  }
  button:hover {
    color: ${color('action-default-weakest-content-hover')};
    background: ${color('action-default-weakest-background-hover')};
  }
  button:active {
    color: ${color('action-default-weakest-content-pressed')};
    background: ${color('action-default-weakest-background-pressed')};
  }
  button:focus-visible {
    ${focusRing}
    outline-offset: -2px; /* panels that scroll would cut it */
  }
  .arrow {
    flex: none;
    margin-right: 2px;
    transition: transform 0.2s ease-out;
  }
  .arrow.open {
    transform: rotate(90deg);
  }

  .content {
    max-height: 0;
    overflow: hidden;
    transition: max-height 0.2s ease-in-out;
  }
  .content-inner {
    box-sizing: border-box;
    width: 100%;
    padding: 0 16px;
  }
  :host(.has-parent) .content-inner {
    padding-right: 0;
  }
`;
