import { css } from 'lit';
import { color, fontFamily, medium, normal, small } from '~/ui/kit/base/tokens';

export const styles = css`
  /* Takes no place, and no gap, among what it stands beside. */
  :host {
    display: contents;
  }
  * {
    box-sizing: border-box;
    margin: 0;
    padding: 0;
  }
  .modal-container {
    --side: 24px;
    --header-top: 15px;
    --body-font: 400 ${medium} ${fontFamily};
    display: flex;
    position: relative;
    flex-direction: column;
    width: 100%;
    max-width: var(--cvn-modal-width, 600px);
    height: var(--cvn-modal-height, auto);
    max-height: calc(100% - 20px);
    margin: 0 auto;
    overflow: hidden;
    border: 1px solid ${color('layout-divider-default')};
    border-radius: 8px;
    background: ${color('layout-container')};
    box-shadow: 0 25px 25px 0 rgba(34, 37, 47, 0.1), 0 0 5px 0 rgba(34, 37, 47, 0.1);
    outline: none;
  }
  .medium-density {
    --side: 20px;
    --header-top: 10px;
    --body-font: 400 ${normal} ${fontFamily};
  }
  .high-density {
    --side: 16px;
    --header-top: 8px;
    --body-font: 400 ${small} ${fontFamily};
  }
  .fullscreen {
    position: fixed;
    inset: 0;
    max-width: 100%;
    height: 100%;
    max-height: 100%;
    border-radius: 0;
  }

  .header {
    display: grid;
    flex: none;
    grid-template-columns: minmax(0, 1fr);
    grid-auto-flow: column;
    gap: 8px;
    align-content: center;
    align-items: start;
    width: 100%;
    min-height: 60px;
    padding: var(--header-top) var(--side) 0; /* headings bring the space below them along */
    border-bottom: 1px solid ${color('layout-divider-default')};
  }
  .body {
    flex: auto;
    padding: var(--cvn-modal-content-padding, var(--side));
    overflow: var(--cvn-modal-content-overflow, auto);
    font: var(--body-font);
    color: ${color('content-default')};
    scroll-behavior: smooth;
  }
  .footer {
    flex: none;
    width: 100%;
    padding: var(--side);
    border-top: 1px solid ${color('layout-divider-default')};
  }
  .no-body-content .footer,
  .no-body-content.no-footer-content .header {
    border: 0;
  }
`;
