/**
 * The larger pieces that screens are built from, at work. In development the page is at /common/gallery/gallery.html;
 * `?theme=dark` shows the dark theme and `&only=grid` the examples of one file.
 *
 * A piece brings its own examples: `grid/grid.gallery.tsx` exports `gallery`, a record of components by what they show.
 */
import '~/ui/common/global.css';
import type { ComponentType } from 'react';
import { createRoot } from 'react-dom/client';
import styles from './gallery.module.css';

interface GalleryPart {
  gallery: Record<string, ComponentType>;
}

const parts = import.meta.glob<GalleryPart>('../**/*.gallery.tsx', { eager: true });
const options = new URLSearchParams(location.search);
const only = options.get('only');

document.documentElement.className = options.get('theme') ?? 'light';
const examples = Object.entries(parts).flatMap(([path, { gallery }]) => {
  const name = path.split('/').at(-1)!.split('.')[0];
  return only && only !== name ? [] : Object.entries(gallery);
});
createRoot(document.getElementById('app')!).render(
  <main className={styles.gallery}>
    {examples.map(([title, Example]) => (
      <section key={title}>
        <h2 className="cvn-subtitle-m">{title}</h2>
        <Example />
      </section>
    ))}
  </main>,
);
