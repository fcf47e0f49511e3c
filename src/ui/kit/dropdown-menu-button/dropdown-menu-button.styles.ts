import { css } from 'lit';

export const styles = css`
  :host {
    display: block;
    width: fit-content;
  }
`;
