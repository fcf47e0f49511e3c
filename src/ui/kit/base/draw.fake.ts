import type { LitElement } from 'lit';
import { onTestFinished } from 'vitest';

interface KitClass<Element> {
  new (): Element;
  readonly tag: string;
  register(): void;
}

/** Fills the page with this markup until the test ends, and answers the first element of the class once it is drawn. */
export async function draw<Element extends LitElement>(kitClass: KitClass<Element>, markup: string) {
  kitClass.register();
  document.body.innerHTML = markup;
  onTestFinished(() => document.body.replaceChildren());
  const element = document.querySelector<Element>(kitClass.tag)!;
  await element.updateComplete;
  return element;
}
