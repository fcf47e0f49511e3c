import { html, nothing, render } from 'lit';
import type { MessageBoxOptions } from '../interface';
import { openFrame, titleBar } from './dialog-frame';
import { messageSign } from './icons';

/**
 * Answers the number of the pressed button; Escape and closing answer `cancelId`. With `fitWindow` the box has a window
 * to itself: that one's frame carries the title, and it takes the box's size.
 */
export async function showMessageBox(
  place: ParentNode,
  options: MessageBoxOptions,
  fitWindow?: (width: number, height: number) => void,
) {
  const { type = 'none', title = '', message, detail, buttons = ['OK'], defaultId = 0, cancelId = 0 } = options;
  const frame = openFrame(place, 'message-box');
  let response = cancelId;
  const press = (index: number) => {
    response = index;
    frame.element.close();
  };
  frame.element.setAttribute('role', 'alertdialog');
  frame.element.setAttribute('aria-label', title || message);
  frame.element.toggleAttribute('data-alone', fitWindow !== undefined);
  render(
    html`
      ${fitWindow ? nothing : titleBar(frame, title)}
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
  if (fitWindow) fitWindow(frame.element.offsetWidth, frame.element.offsetHeight);
  await frame.closed;
  return response;
}

function moveBetweenButtons(event: KeyboardEvent) {
  const step = { ArrowLeft: -1, ArrowRight: 1 }[event.key];
  if (!step) return;
  event.preventDefault(); // or the page behind would scroll
  const button = (event.target as Element)[step > 0 ? 'nextElementSibling' : 'previousElementSibling'];
  (button as HTMLElement | null)?.focus();
}
