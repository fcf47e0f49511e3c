import { html, nothing, type TemplateResult } from 'lit';
import { icon } from './icons';

export interface DialogFrame {
  element: HTMLDialogElement;
  /** Resolves when the dialog has closed, whichever way. */
  closed: Promise<void>;
}

/** An empty modal dialog above everything else in the window. Escape closes it, and the focus then goes back. */
export function openFrame(place: ParentNode, kind: string): DialogFrame {
  const element = document.createElement('dialog');
  element.className = `dialog ${kind}`;
  const closed = new Promise<void>((resolve) => {
    element.addEventListener('close', () => {
      element.remove();
      resolve();
    });
  });
  place.append(element);
  element.showModal();
  return { element, closed };
}

export function titleBar({ element }: DialogFrame, title: string): TemplateResult {
  return html`
    <header class="title-bar" @pointerdown=${(event: PointerEvent) => startMoving(element, event)}>
      <h1>${title || nothing}</h1>
      <button class="icon-button" tabindex="-1" aria-label="Close" @click=${() => element.close()}>${icon('close')}</button>
    </header>
  `;
}

/** Users move a dialog aside to read what lies behind it. */
function startMoving(dialog: HTMLElement, start: PointerEvent) {
  if (start.target instanceof Element && start.target.closest('button')) return;
  const { left, top } = dialog.getBoundingClientRect();
  const bar = start.currentTarget as HTMLElement;
  bar.setPointerCapture(start.pointerId);
  const move = ({ clientX, clientY }: PointerEvent) => {
    const within = (at: number, most: number) => Math.round(Math.min(Math.max(at, 0), most));
    dialog.style.margin = '0';
    dialog.style.left = `${within(left + clientX - start.clientX, innerWidth - dialog.offsetWidth)}px`;
    dialog.style.top = `${within(top + clientY - start.clientY, innerHeight - bar.offsetHeight)}px`;
  };
  bar.addEventListener('pointermove', move);
  bar.addEventListener('lostpointercapture', () => bar.removeEventListener('pointermove', move), { once: true });
}
