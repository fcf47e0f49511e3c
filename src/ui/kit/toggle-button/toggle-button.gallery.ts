import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

const states = ['idle', 'active', 'disabled', 'active disabled', 'loading', 'active loading'];

export const gallery = ['md', 'sm', 'xs'].map((size) =>
  row(
    size,
    states.map((state) => {
      const has = (word: string) => state.includes(word);
      const icon = size === 'xs' ? 'info-s' : 'filter-m';
      return html`
        <cvn-toggle-button size=${size} ?active=${has('active')} ?disabled=${has('disabled')} ?loading=${has('loading')}>
          <cvn-icon slot="icon-left" name=${icon}></cvn-icon>${state}
        </cvn-toggle-button>
        <cvn-toggle-button icon-only size=${size} ?active=${has('active')} ?disabled=${has('disabled')} ?loading=${has('loading')}>
          <cvn-icon name=${icon}></cvn-icon>
        </cvn-toggle-button>
      `;
    }),
  ),
);
