/**
 * Lets an element take part in the form around it: a hidden input among its children carries the value. Call it at every
 * drawing. Forms leave out an input that is disabled or has no name.
 */
export function renderHiddenInput(host: HTMLElement, name: string | undefined, disabled: boolean, value: unknown) {
  let input = host.querySelector<HTMLInputElement>('input.aux-input');
  if (!input) {
    input = host.ownerDocument.createElement('input');
    input.type = 'hidden';
    input.className = 'aux-input';
    host.append(input);
  }
  input.disabled = disabled;
  input.name = name ?? '';
  input.value = value === undefined || value === null ? '' : String(value);
}
