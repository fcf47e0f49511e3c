import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

const control = (size: string) => html`
  <cvn-segmented-control value="usb">
    <cvn-segmented-button size=${size} value="main">Main</cvn-segmented-button>
    <cvn-segmented-button size=${size} value="usb">USB</cvn-segmented-button>
    <cvn-segmented-button size=${size} value="tcp">TCP</cvn-segmented-button>
    <cvn-segmented-button size=${size} value="file" disabled>File</cvn-segmented-button>
    <cvn-segmented-button size=${size} value="tone">Tone</cvn-segmented-button>
  </cvn-segmented-control>
  <cvn-segmented-control value="row">
    <cvn-segmented-button icon-only size=${size} value="row"><cvn-icon name="layout-row-s"></cvn-icon></cvn-segmented-button>
    <cvn-segmented-button icon-only size=${size} value="column"><cvn-icon name="layout-column-s"></cvn-icon></cvn-segmented-button>
  </cvn-segmented-control>
`;

export const gallery = [
  ...['md', 'sm', 'xs'].map((size) => row(size, control(size))),
  row(
    'Full width',
    html`<div style="width: 400px">
      <cvn-segmented-control full-width>
        <cvn-segmented-button size="sm" value="general">General</cvn-segmented-button>
        <cvn-segmented-button size="sm" value="logging">Logging</cvn-segmented-button>
      </cvn-segmented-control>
    </div>`,
  ),
];
