import { render } from 'lit';
import type { MenuView } from '~/platform/shell/wire';
import { canBeChosen, drawMenuItems, nextItem } from './menu-items';

type Field = HTMLInputElement | HTMLTextAreaElement;

interface EditMenu {
  layer: ShadowRoot;
  isMac: boolean;
  /** The items of the menu bar: those for text are offered here too. */
  items: () => MenuView[];
  click: (item: MenuView) => void;
}

/** Text fields have their menu under the right mouse button. Meanwhile the field keeps the focus and its selection. */
export function offerEditing({ layer, isMac, items, click }: EditMenu) {
  const place = document.createElement('div');
  place.className = 'edit-menu';
  place.popover = 'manual';
  let shown: MenuView[] = [];
  let marked: number | undefined;

  const isOpen = () => place.isConnected;
  const close = () => place.remove();
  const draw = (next?: number) => {
    marked = next;
    render(drawMenuItems({ label: 'Edit', items: shown, marked, isMac, mark: draw, choose }), place);
  };
  function choose(item: MenuView | undefined) {
    if (!item || !canBeChosen(item)) return;
    close();
    click(item);
  }

  addEventListener(
    'contextmenu',
    (event) => {
      event.preventDefault(); // the browser's own offers to search the web
      close();
      const path = event.composedPath();
      const [field] = path;
      if (!isTextField(field)) return;
      shown = items().flatMap((item) => (item.role && canEdit(field, item.role) !== undefined ? [item] : []));
      shown = shown.map((item) => ({ ...item, enabled: canEdit(field, item.role) === true }));
      // Outside of an open dialog nothing can be pressed.
      (path.find((element) => element instanceof HTMLDialogElement) ?? layer).append(place);
      draw();
      place.showPopover();
      place.style.left = `${Math.min(event.clientX, innerWidth - place.offsetWidth)}px`;
      place.style.top = `${Math.min(event.clientY, innerHeight - place.offsetHeight)}px`;
    },
    true,
  );

  addEventListener(
    'keydown',
    (event) => {
      if (!isOpen()) return;
      const actions: Partial<Record<string, () => void>> = {
        ArrowDown: () => draw(nextItem(shown, marked ?? -1, 1)),
        ArrowUp: () => draw(nextItem(shown, marked ?? -1, -1)),
        Enter: () => choose(shown[marked ?? -1]),
        Escape: close,
      };
      const action = actions[event.key];
      if (!action) return close(); // and the key does what it always does
      event.preventDefault();
      event.stopImmediatePropagation();
      action();
    },
    true,
  );
  addEventListener('mousedown', (event) => event.composedPath().includes(place) || close(), true);
  for (const type of ['blur', 'resize', 'wheel'] as const) addEventListener(type, close);
}

export function isTextField(target: EventTarget | undefined): target is Field {
  return target instanceof HTMLTextAreaElement || (target instanceof HTMLInputElement && target.type !== 'checkbox');
}

/** Undefined for what has nothing to do with the text. */
function canEdit(field: Field, role: MenuView['role']) {
  const isWritable = !field.readOnly && !field.disabled;
  const hasSelection = field.selectionStart === null || field.selectionStart !== field.selectionEnd;
  if (role === 'cut') return isWritable && hasSelection;
  if (role === 'copy') return hasSelection;
  return role === 'paste' ? isWritable : undefined;
}
