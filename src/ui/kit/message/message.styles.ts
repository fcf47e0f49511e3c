import { css } from 'lit';
import { color, fontFamily, small } from '~/ui/kit/base/tokens';

export const styles = css`
  .message {
    display: flex;
    gap: 4px;
    align-items: flex-start;
    box-sizing: border-box;
    width: fit-content;
    overflow: hidden;
    border-radius: 4px;
    font: 400 ${small} ${fontFamily};
    color: ${color('notification-info-default-text')};
  }
  .fullWidth {
    width: 100%;
  }
  cvn-icon {
    flex: none;
    color: ${color('notification-info-default-icon')};
  }
  .success {
    color: ${color('notification-success-default-text')};
  }
  .success cvn-icon {
    color: ${color('notification-success-default-icon')};
  }
  .warning {
    color: ${color('notification-warning-default-text')};
  }
  .warning cvn-icon {
    color: ${color('notification-warning-default-icon')};
  }
  .error {
    color: ${color('notification-danger-default-text')};
  }
  .error cvn-icon {
    color: ${color('notification-danger-default-icon')};
  }
`;
