import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

const kinds = ['primary', 'secondary', 'tertiary', 'ghost'];
const sizes = ['xs', 'sm', 'md'];

function buttons(state: { disabled?: boolean; processing?: boolean; inverse?: boolean; danger?: boolean } = {}) {
  return kinds.map(
    (kind) => html`
      <cvn-button
        kind=${kind}
        ?disabled=${state.disabled}
        ?processing=${state.processing}
        ?inverse=${state.inverse}
        ?danger=${state.danger}
        >${kind}</cvn-button
      >
    `,
  );
}
const onDark = (content: unknown) => html`<div class="inverse row">${content}</div>`;

export const gallery = [
  row('Kinds', buttons()),
  row('Disabled', buttons({ disabled: true })),
  row('Processing', buttons({ processing: true })),
  row('Danger', buttons({ danger: true })),
  row('Danger, disabled', buttons({ danger: true, disabled: true })),
  row('Inverse', onDark(buttons({ inverse: true }))),
  row('Inverse, disabled', onDark(buttons({ inverse: true, disabled: true }))),
  row('Inverse, processing', onDark(buttons({ inverse: true, processing: true }))),
  ...sizes.map((size) => {
    const icon = size === 'md' ? 'add-m' : 'add-s';
    return row(
      size,
      html`<cvn-button size=${size}>Start</cvn-button>`,
      html`<cvn-button size=${size} kind="secondary"><cvn-icon slot="icon-left" name=${icon}></cvn-icon>Add</cvn-button>`,
      html`<cvn-button size=${size} kind="tertiary">Add<cvn-icon slot="icon-right" name=${icon}></cvn-icon></cvn-button>`,
      kinds.map(
        (kind) => html`<cvn-button size=${size} kind=${kind} icon-only><cvn-icon name=${icon}></cvn-icon></cvn-button>`,
      ),
      html`<cvn-button size=${size} processing>Start</cvn-button>`,
    );
  }),
  row('Link', html`<cvn-button kind="secondary" href="#here">Open</cvn-button>`),
  html`<cvn-button full-width>Full width</cvn-button>`,
  html`<cvn-button kind="ghost" full-width>Ghost is never wider than its text</cvn-button>`,
];
