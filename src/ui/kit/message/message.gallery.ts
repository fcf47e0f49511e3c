import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

const statuses = ['info', 'success', 'warning', 'error'];

export const gallery = [
  row(
    'Status',
    statuses.map((status) => html`<cvn-message status=${status}>The address is taken (${status}).</cvn-message>`),
  ),
  row('Other status', html`<cvn-message status="other">Without an icon</cvn-message>`),
  row('Own icon', html`<cvn-message status="error" icon-name="check-s">Own icon</cvn-message>`),
  row(
    'Long',
    html`
      <div style="width: 200px">
        <cvn-message status="warning">The capture goes on, but older events are being dropped.</cvn-message>
      </div>
    `,
  ),
];
