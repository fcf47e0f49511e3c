import { html } from 'lit';

/** One line of the gallery: what it shows, and the elements. */
export function row(name: string, ...elements: unknown[]) {
  return html`<div class="row"><small>${name}</small>${elements}</div>`;
}
