/** The element that really has the focus, down through all shadow trees. */
export function focusedElement() {
  let focused = document.activeElement;
  while (focused?.shadowRoot?.activeElement) focused = focused.shadowRoot.activeElement;
  return focused as HTMLElement | null;
}

/** Where the Tab key stops inside an element, in its order: also in shadow trees, and with what stands in their slots. */
export function findControls(root: Element): HTMLElement[] {
  const inside = root instanceof HTMLSlotElement ? root.assignedElements() : (root.shadowRoot ?? root).children;
  return ([...inside] as HTMLElement[])
    .filter(isVisible)
    .flatMap((element) => [...(isControl(element) ? [element] : []), ...findControls(element)]);
}

/** What has no box of its own, such as a slot, may still show others. */
function isVisible(element: HTMLElement) {
  return element.checkVisibility({ visibilityProperty: true }) || getComputedStyle(element).display === 'contents';
}

function isControl(element: HTMLElement) {
  return element.tabIndex >= 0 && !element.matches(':disabled') && !element.shadowRoot?.delegatesFocus;
}
