import { css } from 'lit';
import { color, fontFamily, medium, normal, small } from '~/ui/kit/base/tokens';

export const styles = css`
  :host {
    display: block;
  }
  .container-header {
    display: flex;
    align-items: flex-start;
    box-sizing: border-box;
    width: 100%;
    padding: 4px 0 15px;
    color: ${color('content-default')};
  }
  .icon-wrapper {
    display: flex;
    flex: none;
    margin-right: 4px;
  }
  .icon-wrapper[hidden] {
    display: none;
  }
  .title-group {
    min-width: 0;
  }
  .heading {
    font: 700 ${medium} ${fontFamily};
  }
  .subtitle {
    font: 400 ${normal} ${fontFamily};
    color: ${color('content-medium')};
  }

  .low-density {
    padding: 2px 0 18px;
  }
  .low-density .icon-wrapper {
    margin: 2px 8px 0 0;
  }
  .low-density .heading {
    font: 600 20px / 28px ${fontFamily};
  }

  .high-density {
    padding: 3px 0 12px;
  }
  .high-density .icon-wrapper {
    margin-top: 2px;
  }
  .high-density .heading {
    font: 700 ${normal} ${fontFamily};
  }
  .high-density .subtitle {
    font: 400 ${small} ${fontFamily};
  }
`;
