import { css } from 'lit';
import { color } from '~/ui/kit/base/tokens';

export const styles = css`
  :host {
    display: flex;
    gap: 2px;
    align-items: center;
    box-sizing: border-box;
    width: fit-content;
    border: 1px solid ${color('selection-unselected-medium-border-idle')};
    border-radius: 4px;
  }
  :host(.full-width) {
    width: 100%;
  }
  /* The segments lie on the frame, so that the pressed one shows its own. */
  ::slotted(.segmented-button) {
    margin: -1px 0;
  }
  ::slotted(.segmented-button.first-child) {
    margin-left: -1px;
  }
  ::slotted(.segmented-button.last-child) {
    margin-right: -1px;
  }
  :host(.full-width) ::slotted(.segmented-button) {
    width: 100%;
  }
  ::slotted(.divider) {
    flex: none;
    width: 1px;
    height: 24px;
    background: ${color('selection-unselected-medium-border-idle')};
  }
  ::slotted(.divider.sm) {
    height: 16px;
  }
  ::slotted(.divider.xs) {
    height: 12px;
  }
  ::slotted(.divider.hidden) {
    background: transparent;
  }
`;
