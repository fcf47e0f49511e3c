/**
 * Every element of the kit in every size, kind and state. In development the page is at /kit/gallery/gallery.html;
 * `?theme=dark` shows the dark theme and `&only=label` one element.
 *
 * Each element brings its own part: `label/label.gallery.ts` exports `gallery`, a list of templates made with `row`.
 */
import { html, render, type TemplateResult } from 'lit';
import '~/ui/kit/theme.css';
import { registerKit } from '~/ui/kit/elements';
import './gallery.css';

interface GalleryPart {
  gallery: TemplateResult[];
}

const parts = import.meta.glob<GalleryPart>('../*/*.gallery.ts', { eager: true });
const options = new URLSearchParams(location.search);
const theme = options.get('theme') ?? 'light';
const only = options.get('only');

registerKit();
document.documentElement.className = theme;
const sections = Object.entries(parts).map(([path, part]) => {
  const name = path.split('/')[1];
  if (only && only !== name) return '';
  return html`<section id=${name}><h2>${name}</h2>${part.gallery}</section>`;
});
render(
  html`
    <nav>
      <a class="cvn-link-m" href="?theme=light">Light</a>
      <a class="cvn-link-m" href="?theme=dark">Dark</a>
    </nav>
    ${sections}
  `,
  document.body,
);
