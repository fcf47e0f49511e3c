import { html, nothing } from 'lit';
import type { MenuView } from '~/platform/shell/wire';
import { icon } from './icons';
import { showShortcut } from './keys';

/** An open list of menu items, below a menu's title or beside the pointer. */
interface MenuItems {
  label: string;
  items: readonly MenuView[];
  /** Position of the item that the next Enter takes. */
  marked: number | undefined;
  isMac: boolean;
  mark: (index: number) => void;
  choose: (item: MenuView) => void;
}

export function drawMenuItems({ label, items, marked, isMac, mark, choose }: MenuItems) {
  /** The pointer marks an item when it moves there, not when the menu opens under it. */
  const follow = ({ movementX, movementY }: MouseEvent, index: number) => {
    if (index !== marked && (movementX || movementY)) mark(index);
  };
  return html`
    <div class="menu-items" role="menu" aria-label=${label} @mousedown=${keepFocus()}>
      ${items.map((item, index) => {
        if (!item.visible) return nothing;
        if (item.type === 'separator') return html`<div class="menu-line" role="separator"></div>`;
        return html`
          <div
            class="menu-item"
            role="menuitem"
            aria-disabled=${!item.enabled}
            ?data-marked=${index === marked}
            @mousemove=${(event: MouseEvent) => follow(event, index)}
            @mouseup=${() => choose(item)}
          >
            <span class="menu-check">${item.checked ? icon('check') : nothing}</span>
            <span>${item.label}</span>
            <span class="menu-keys">${item.accelerator ? showShortcut(item.accelerator, isMac) : nothing}</span>
          </div>
        `;
      })}
    </div>
  `;
}

export const canBeChosen = ({ type, visible, enabled }: MenuView) => type === 'normal' && visible && enabled;

export const startsWith = (label: string, letter: string) => label.toLowerCase().startsWith(letter.toLowerCase());

/** The next item that can be chosen, round the ends; -1 stands before the first and behind the last one. */
export function nextItem(items: readonly MenuView[] = [], from: number, step: 1 | -1, letter = '') {
  const open = items.flatMap((item, index) => (canBeChosen(item) && startsWith(item.label, letter) ? [index] : []));
  return step > 0
    ? (open.find((index) => index > from) ?? open[0])
    : (open.findLast((index) => index < from) ?? open.at(-1));
}

/** A press in the menu leaves the focus where it is. */
export function keepFocus(action?: () => void) {
  return (event: MouseEvent) => {
    event.preventDefault();
    action?.();
  };
}
