import { offset, type Placement, platform } from '@floating-ui/dom';
import type { LitElement, ReactiveController } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { findById } from '~/ui/kit/base/find-by-id';
import { keepBeside } from '~/ui/kit/base/floating';

interface Floating extends LitElement {
  triggerId: string;
  placement: Placement;
  strategy: 'absolute' | 'fixed';
  isOpen: boolean;
  isFixedWidth: boolean;
}

/** The classes of the floating box. */
export function boxClasses({ isOpen, isFixedWidth, strategy, placement }: Floating) {
  return classMap({
    wrapper: true,
    show: isOpen,
    'fixed-width': isFixedWidth,
    'strategy-fixed': strategy === 'fixed',
    [placement]: true,
  });
}

/** Ties a tooltip or toggletip to the element that opens it, and keeps its box (class "wrapper") beside that while open. */
export class Attachment implements ReactiveController {
  trigger: HTMLElement | null = null;
  readonly #host: Floating;
  readonly #bind: (trigger: HTMLElement, options: AddEventListenerOptions) => void;
  #listeners = new AbortController();
  #release?: () => void;

  constructor(host: Floating, bind: (trigger: HTMLElement, options: AddEventListenerOptions) => void) {
    this.#host = host;
    this.#bind = bind;
    host.addController(this);
  }

  hostConnected() {
    if (this.#host.hasUpdated) this.#host.requestUpdate();
  }

  hostDisconnected() {
    this.#release?.();
    this.#follow(null);
  }

  hostUpdated() {
    this.#release?.();
    this.#release = undefined;
    this.#follow(findById(this.#host, this.#host.triggerId));
    if (this.trigger && this.#host.isOpen) this.#release = this.#place(this.trigger);
  }

  #follow(trigger: HTMLElement | null) {
    if (trigger === this.trigger) return;
    this.#listeners.abort();
    this.#listeners = new AbortController();
    this.trigger = trigger;
    if (trigger) this.#bind(trigger, { signal: this.#listeners.signal });
  }

  #place(trigger: HTMLElement) {
    const { placement, strategy, renderRoot } = this.#host;
    // Outwards at either end, so that the arrow points at the trigger's corner.
    const crossAxis = placement.endsWith('end') ? 9 : placement.endsWith('start') ? -9 : 0;
    return keepBeside(trigger, renderRoot.querySelector<HTMLElement>('.wrapper')!, {
      placement,
      strategy,
      middleware: [offset({ mainAxis: 9, crossAxis })],
      platform: strategy === 'absolute' ? { ...platform, getOffsetParent: positionedParent } : platform,
    });
  }
}

/**
 * The element that absolute coordinates count from. The browser's `offsetParent` conceals it where it stands in a shadow
 * tree that the element is slotted into, as in a modal.
 */
function positionedParent(element: Element): Element | Window {
  let parent: Element | null = element;
  do {
    const node: Node | null = parent.assignedSlot ?? parent.parentNode;
    parent = node instanceof ShadowRoot ? node.host : node instanceof Element ? node : null;
  } while (parent && getComputedStyle(parent).position === 'static');
  return parent ?? window;
}
