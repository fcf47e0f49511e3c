/** The element of this id: one of the page, or else one in the shadow tree that the asking element stands in. */
export function findById(asking: Element, id: string | undefined): HTMLElement | null {
  if (!id) return null;
  return document.getElementById(id) ?? (asking.getRootNode() as Document | ShadowRoot).getElementById?.(id) ?? null;
}
