import { css } from 'lit';
import { inputLooks } from '~/ui/kit/base/input-looks';
import { color, floatingShadow, fontFamily, layer, normal, small } from '~/ui/kit/base/tokens';

export const styles = css`
  :host {
    display: inline-block;
    position: relative;
    width: 100%;
    font: 400 ${normal} ${fontFamily};
  }

  .dropdown {
    display: flex;
    position: relative;
    align-items: center;
    box-sizing: border-box;
    width: 100%;
    height: 40px;
    padding: 4px 8px;
    border: 1px solid;
    border-radius: 4px;
    outline: none;
    font: inherit;
    text-align: left;
    cursor: pointer;
  }
  .sm {
    height: 32px;
    padding: 4px;
  }
  .xs {
    height: 24px;
    padding: 4px;
    font: 400 ${small} ${fontFamily};
  }
  .dropdown-content {
    display: flex;
    flex: 1;
    gap: 8px;
    align-items: center;
    min-width: 0;
    padding-right: 24px;
    user-select: none;
  }
  :is(.sm, .xs) .dropdown-content {
    gap: 4px;
  }
  .xs .dropdown-content {
    padding-right: 16px;
  }
  .text {
    overflow: hidden;
    text-overflow: ellipsis;
    white-space: nowrap;
  }
  .dropdown-arrow {
    position: absolute;
    right: 8px;
    transition: transform 0.2s;
  }
  :is(.sm, .xs) .dropdown-arrow {
    right: 4px;
  }
  .expanded .dropdown-arrow {
    transform: rotate(180deg);
  }

  ${inputLooks({ box: (status) => `.dropdown${status}`, data: '.filled', hint: '.dropdown-content' })}
  :host(.hovered) .dropdown {
    border-color: ${color('input-default-border-hover')};
  }
  /* Named twice to win over every status. */
  .dropdown.dropdown:focus {
    border-color: ${color('interactive-focus')};
    box-shadow: inset 0 0 0 1px ${color('interactive-focus')};
  }
  .dropdown.disabled.disabled {
    border-color: ${color('input-default-border-disabled')};
    color: ${color('input-default-icon-disabled')};
    background: ${color('input-default-background-disabled')};
    pointer-events: none;
    cursor: not-allowed;
  }
  .dropdown.disabled.disabled .dropdown-content {
    color: ${color('input-default-hint-disabled')};
  }
  .dropdown.disabled.disabled .filled {
    color: ${color('input-default-data-disabled')};
  }

  .list-container {
    display: grid;
    z-index: ${layer.dropdown};
    gap: 6px;
    align-content: start;
    box-sizing: border-box;
    width: max-content;
    min-height: 16px;
    padding: 6px 4px;
    overflow: hidden auto;
    border: 1px solid ${color('layout-divider-default')};
    border-radius: 8px;
    background: ${color('layout-container')};
    ${floatingShadow}
  }
  .hidden {
    display: none;
  }
  cvn-message {
    display: block;
    margin-top: 4px;
  }
`;
