import { css } from 'lit';
import { color, fontFamily, small } from '~/ui/kit/base/tokens';

export const styles = css`
  .badge {
    display: inline-flex;
    flex-direction: column;
    align-items: center;
    justify-content: center;
    min-width: 16px;
    min-height: 16px;
    overflow: hidden;
    border-radius: 100px;
    outline: 1px solid ${color('layout-container')};
  }
  .label {
    box-sizing: border-box;
    padding: 0 4px;
    overflow-wrap: anywhere;
    font: 500 ${small} ${fontFamily};
    text-align: center;
    color: white;
  }

  .badge.urgent {
    background: ${color('notification-danger-strong-background')};
  }
  .label.urgent {
    color: ${color('notification-danger-strong-text')};
  }
  .badge.information {
    background: ${color('notification-info-strong-background')};
  }
  .label.information {
    color: ${color('notification-info-strong-text')};
  }

  .dots {
    width: 6px;
    min-width: 0;
    height: 6px;
    min-height: 0;
  }
  .dots .label {
    display: none;
  }
`;
