import { css } from 'lit';
import { inputLooks } from '~/ui/kit/base/input-looks';
import { color, fontFamily, normal, small } from '~/ui/kit/base/tokens';

export const styles = css`
  :host {
    display: block;
  }
  .input-wrapper {
    position: relative;
    box-sizing: border-box;
    max-width: 100%;
    font: 400 ${normal} ${fontFamily};
  }
  .xs {
    font: 400 ${small} ${fontFamily};
  }

  .input-group {
    display: flex;
    align-items: center;
    box-sizing: border-box;
    height: 40px;
    padding: 0 8px;
    border: 1px solid;
    border-radius: 4px;
  }
  .sm .input-group {
    height: 32px;
  }
  .xs .input-group {
    height: 24px;
  }
  .with-prefix {
    padding-left: 0;
  }
  .with-suffix {
    padding-right: 0;
  }

  input {
    flex: 1;
    box-sizing: border-box;
    min-width: 3ch;
    height: 36px;
    padding: 0 0 1px; /* the browser sets its text a pixel lower than text beside it */
    border: 0;
    outline: none;
    font: inherit;
    background: transparent;
    appearance: textfield;
  }
  .sm input {
    height: 28px;
  }
  .xs input {
    height: 20px;
  }
  input::-webkit-inner-spin-button,
  input::-webkit-outer-spin-button {
    margin: 0;
    appearance: none;
  }
  input::placeholder {
    opacity: 1;
  }
  input:placeholder-shown {
    text-overflow: ellipsis;
  }
  .align-right input {
    text-align: right;
  }

  .prefix,
  .suffix {
    display: flex;
    flex: none;
    margin: 0 8px;
  }
  :is(.sm, .xs) :is(.prefix, .suffix) {
    margin: 0 4px;
  }
  .clear-icon {
    flex: none;
    cursor: pointer;
  }
  .helper-text {
    margin-top: 4px;
  }

  ${inputLooks({ box: (status) => `${status} .input-group`, data: 'input', hint: 'input::placeholder' })}

  .input-wrapper .input-group:focus-within {
    border-color: ${color('interactive-focus')};
    box-shadow: inset 0 0 0 1px ${color('interactive-focus')};
  }

  .disabled .input-group.input-group {
    border-color: ${color('input-default-border-disabled')};
    color: ${color('input-default-icon-disabled')};
    background: ${color('input-default-background-disabled')};
  }
  .disabled .input-group input {
    color: ${color('input-default-data-disabled')};
    opacity: 1;
  }
  .disabled .input-group input::placeholder {
    color: ${color('input-default-hint-disabled')};
  }
  .disabled .clear-icon {
    cursor: default;
  }
`;
