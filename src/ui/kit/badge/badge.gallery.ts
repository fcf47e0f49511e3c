import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

export const gallery = ['urgent', 'information'].map((status) =>
  row(
    status,
    [1, 28, 999, 1000].map((number) => html`<cvn-badge status=${status} number=${number}></cvn-badge>`),
    html`<cvn-badge status=${status} kind="dots"></cvn-badge>`,
  ),
);
