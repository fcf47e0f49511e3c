import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';
import { iconsMap } from '~/ui/kit/icons/map';

const icon = (name: string) => html`<cvn-icon name=${name} title=${name}></cvn-icon>`;
const keys = [...iconsMap.keys()];

export const gallery = [
  row('24 px', keys.filter((key) => key.endsWith('-m')).map(icon)),
  row('16 px', keys.filter((key) => key.endsWith('-s')).map(icon)),
  row('12 px', keys.filter((key) => key.endsWith('-xs')).map(icon)),
  row('Without size', keys.filter((key) => !/-(m|s|xs)$/.test(key)).map(icon)),
  row('Coloured', html`<cvn-icon name="check-m" color="var(--theme-system-danger-default)"></cvn-icon>`),
];
