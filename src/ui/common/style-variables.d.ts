import 'react';

declare module 'react' {
  /** Style variables are set like any property: `style={{ '--cvn-modal-width': '31em' }}`. */
  interface CSSProperties {
    [variable: `--${string}`]: string | number | undefined;
  }
}
