import { css } from 'lit';

export const styles = css`
  :host {
    display: block;
    width: fit-content;
  }
  :host([aria-disabled='true']) {
    pointer-events: none;
    cursor: no-drop;
  }
`;
