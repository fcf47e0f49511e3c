import { html, nothing, render } from 'lit';
import type { MessageBoxOptions } from '~/platform/shell/interface';
import { openFrame, titleBar } from './dialog-frame';
import { messageSign } from './icons';

/**
 * Answers the number of the pressed button; Escape and closing answer `cancelId`. A box that is alone in its window
 * leaves the title to that one's frame, and the window takes the box's size.
 */
export async function showMessageBox(place: ParentNode, options: MessageBoxOptions, isAlone = false) {
  const { type = 'none', title = '', message, detail, buttons = ['OK'], defaultId = 0, cancelId = 0 } = options;
  const frame = openFrame(place, 'message-box');
  let response = cancelId;
  const press = (index: number) => {
    response = index;
    frame.element.close();
  };
  frame.element.setAttribute('role', 'alertdialog');
  frame.element.setAttribute('aria-label', title || message);
  frame.element.toggleAttribute('data-alone', isAlone);
  render(
    html`
      ${isAlone ? nothing : titleBar(frame, title)}
      <div class="message">
        ${type === 'none' ? nothing : messageSign(type)}
        <div class="message-text">
          <p>${message}</p>
          ${detail ? html`<p class="message-detail">${detail}</p>` : nothing}
        </div>
      </div>
      <footer class="buttons" @keydown=${moveBetweenButtons}>
        ${buttons.map(
          (label, index) =>
            html`<button class="button" ?data-default=${index === defaultId} @click=${() => press(index)}>${label}</button>`,
        )}
      </footer>
    `,
    frame.element,
  );
  frame.element.querySelectorAll<HTMLElement>('.buttons button')[defaultId]?.focus();
  if (isAlone) fitWindow(frame.element);
  await frame.closed;
  return response;
}

function moveBetweenButtons(event: KeyboardEvent) {
  if (event.repeat && event.key === 'Enter') event.preventDefault(); // still held since it has opened the box
  const step = { ArrowLeft: -1, ArrowRight: 1 }[event.key];
  if (!step) return;
  event.preventDefault(); // or the page behind would scroll
  const button = (event.target as Element)[step > 0 ? 'nextElementSibling' : 'previousElementSibling'];
  (button as HTMLElement | null)?.focus();
}

function fitWindow({ offsetWidth, offsetHeight }: HTMLElement) {
  const width = offsetWidth + outerWidth - innerWidth;
  const height = Math.min(offsetHeight + outerHeight - innerHeight, screen.availHeight);
  resizeTo(width, height);
  moveTo((screen.availWidth - width) / 2, (screen.availHeight - height) / 3);
}
