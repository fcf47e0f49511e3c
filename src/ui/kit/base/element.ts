/**
 * The one base of all kit elements, a thin layer over Lit. An element is made like this (`label/` is the model):
 *
 *     export class CvnSwitch extends kitElement({
 *       tag: 'cvn-switch',
 *       styles, // from ./switch.styles
 *       uses: [CvnIcon], // what it draws; registered with it
 *       members: { size: text<Size>('md'), isOn: flag(), hintId: text() },
 *       events: { changed: event<{ on: boolean }>() },
 *     }) {
 *       override connectedCallback() {
 *         super.connectedCallback();
 *         this.listen(this, 'click', () => this.#toggle()); // taken off when the element leaves the page
 *       }
 *       override render() {
 *         this.markHost({ on: this.isOn }, { role: 'switch' }); // classes and attributes of the element itself
 *         return html`...`;
 *       }
 *       #toggle() { this.isOn = !this.isOn; this.send('changed', { on: this.isOn }); }
 *     }
 *
 * - Members are typed properties. The attribute follows from the name (`isOn` is `on`, `hintId` is `hint-id`) unless
 *   the options name it. Setting `undefined` brings the start value back.
 * - `override watchers = { isOn: (value, previous) => ... }` run at once, before the next drawing. The values that an
 *   element starts with are no changes: watchers begin after the first drawing.
 * - Lit's hooks serve as they are. Screens set the members after `connectedCallback` and before the first drawing, so
 *   look at members from `willUpdate` on; `updated` runs after every drawing, `firstUpdated` after the first.
 * - With `delegatesFocus` the focus of the element is that of the first control inside it: for `focus()`, for the Tab key
 *   and for clicks on any part of it.
 * - `CvnSwitch.register()` makes the tag known to the page. Importing a file changes nothing.
 */
import { type CSSResultGroup, LitElement, type PropertyDeclaration } from 'lit';

interface MemberOptions {
  attribute?: string;
  /** Every new value is written back to the attribute. */
  reflect?: boolean;
}

interface Member<T> extends MemberOptions {
  /** How an attribute's text becomes the value. Internal state has no attribute. */
  kind: 'text' | 'number' | 'flag' | 'state';
  initial: T;
}

/** `text<Size>('md')` always has a value, `text()` may be unset; a text member may also be given lists and records. */
export function text<T = string>(initial?: undefined, options?: MemberOptions): Member<T | undefined>;
export function text<T = string>(initial: T, options?: MemberOptions): Member<T>;
export function text(initial?: unknown, options?: MemberOptions): Member<unknown> {
  return { kind: 'text', initial, ...options };
}

export function number(initial?: undefined, options?: MemberOptions): Member<number | undefined>;
export function number(initial: number, options?: MemberOptions): Member<number>;
export function number(initial?: number, options?: MemberOptions): Member<number | undefined> {
  return { kind: 'number', initial, ...options };
}

export function flag(initial = false, options?: MemberOptions): Member<boolean> {
  return { kind: 'flag', initial, ...options };
}

/** A flag for which "not given" is a third answer. */
export function optionalFlag(options?: MemberOptions): Member<boolean | undefined> {
  return { kind: 'flag', initial: undefined, ...options };
}

/** State of the element's own, not to be set from outside. */
export function state<T>(initial: T): Member<T> {
  return { kind: 'state', initial };
}

interface KitEvent<Detail> {
  bubbles: boolean;
  /** Only for the compiler. */
  detail?: Detail;
}

export function event<Detail = undefined>(options = { bubbles: true }): KitEvent<Detail> {
  return options;
}

// biome-ignore lint/suspicious/noExplicitAny: each member has a type of its own
type MemberTable = Record<string, Member<any>>;
// biome-ignore lint/suspicious/noExplicitAny: each event has a detail of its own
type EventTable = Record<string, KitEvent<any>>;
type Values<M extends MemberTable> = { -readonly [K in keyof M]: M[K]['initial'] };
type Watchers<M extends MemberTable> = {
  [K in keyof M]?: (value: M[K]['initial'], previous: M[K]['initial']) => void;
};
export type DetailOf<E> = E extends KitEvent<infer Detail> ? Detail : never;

interface Definition<M extends MemberTable, E extends EventTable> {
  tag: `cvn-${string}`;
  styles: CSSResultGroup;
  members: M;
  events?: E;
  delegatesFocus?: boolean;
  /** The elements that this one draws. */
  uses?: { register(): void }[];
}

export interface KitElementClass<M extends MemberTable, E extends EventTable> {
  new (): KitElement<M, E> & Values<M>;
  readonly tag: string;
  readonly members: M;
  readonly events: E;
  /** Makes this tag and those that it draws known to the page. Harmless when they are. */
  register(): void;
}

export function kitElement<M extends MemberTable, E extends EventTable = Record<never, never>>(
  definition: Definition<M, E>,
): KitElementClass<M, E> {
  const { tag, styles, members, events, uses, delegatesFocus } = definition;

  class DefinedElement extends KitElement<M, E> {
    static readonly tag = tag;
    static readonly members = members;
    static readonly events = events ?? {};
    static override styles = styles;
    static override shadowRootOptions = { ...LitElement.shadowRootOptions, delegatesFocus };
    static override properties = Object.fromEntries(
      Object.entries(members).map(([name, member]) => [name, declaration(name, member)]),
    );
    static register() {
      if (!globalThis.customElements) return;
      // biome-ignore lint/complexity/noThisInStatic: the class that extends this one is meant
      if (!customElements.get(tag)) customElements.define(tag, this);
      for (const used of uses ?? []) used.register();
    }
  }
  for (const [name, member] of Object.entries(members)) {
    Object.defineProperty(DefinedElement.prototype, name, {
      get(this: DefinedElement) {
        return this.memberValues.has(name) ? this.memberValues.get(name) : member.initial;
      },
      set(this: DefinedElement, value: unknown) {
        this.setMember(name, value === undefined ? member.initial : value);
      },
      configurable: true,
      enumerable: true,
    });
  }
  return DefinedElement as unknown as KitElementClass<M, E>;
}

abstract class KitElement<M extends MemberTable, E extends EventTable> extends LitElement {
  /** Responses to changes of a member. */
  protected readonly watchers: Watchers<M> = {};
  /** @internal */
  readonly memberValues = new Map<string, unknown>();
  readonly #hostClasses = new Set<string>();
  #connection = new AbortController();

  static override get observedAttributes() {
    // biome-ignore lint/complexity/noThisInStatic: Lit reads the members of the class that was asked
    return [...super.observedAttributes, 'class'];
  }

  /** @internal */
  setMember(name: string, value: unknown) {
    const previous = this[name as keyof this];
    if (Object.is(previous, value)) return;
    this.memberValues.set(name, value);
    this.requestUpdate(name, previous);
    if (this.hasUpdated) this.watchers[name]?.(value, previous);
  }

  override connectedCallback() {
    this.#connection = new AbortController();
    super.connectedCallback();
  }

  override disconnectedCallback() {
    super.disconnectedCallback();
    this.#connection.abort();
  }

  override attributeChangedCallback(name: string, previous: string | null, value: string | null) {
    super.attributeChangedCallback(name, previous, value);
    // Screens write the whole class attribute; the marks that styles and neighbours rely on must outlive that.
    if (name !== 'class') return;
    for (const mark of this.#hostClasses) if (!this.classList.contains(mark)) this.classList.add(mark);
  }

  /** Listens for as long as the element is in the page. Call it from `connectedCallback`. */
  protected listen<K extends keyof HTMLElementEventMap>(
    target: EventTarget,
    type: K,
    handler: (event: HTMLElementEventMap[K]) => void,
    options?: AddEventListenerOptions,
  ): void;
  protected listen(
    target: EventTarget,
    type: string,
    handler: (event: CustomEvent) => void,
    options?: AddEventListenerOptions,
  ): void;
  protected listen(
    target: EventTarget,
    type: string,
    handler: (event: never) => void,
    options?: AddEventListenerOptions,
  ) {
    target.addEventListener(type, handler as EventListener, { ...options, signal: this.#connection.signal });
  }

  /** Sends one of the element's events, for what the user did and not for what a screen set. */
  protected send<K extends keyof E & string>(
    ...[type, detail]: DetailOf<E[K]> extends undefined ? [type: K] : [type: K, detail: DetailOf<E[K]>]
  ) {
    const { events } = this.constructor as unknown as KitElementClass<M, E>;
    this.dispatchEvent(
      new CustomEvent(type, { detail, bubbles: events[type]?.bubbles, composed: true, cancelable: true }),
    );
  }

  /** Puts classes and attributes on the element itself; `undefined` and `null` take an attribute off. */
  protected markHost(classes: Record<string, boolean>, attributes: Record<string, unknown> = {}) {
    for (const [name, on] of Object.entries(classes)) {
      if (on) this.#hostClasses.add(name);
      else this.#hostClasses.delete(name);
      if (this.classList.contains(name) !== on) this.classList.toggle(name, on);
    }
    for (const [name, value] of Object.entries(attributes)) {
      if (value === undefined || value === null) this.removeAttribute(name);
      else if (this.getAttribute(name) !== String(value)) this.setAttribute(name, String(value));
    }
  }
}

/** What Lit must know of a member. */
function declaration(name: string, { kind, attribute, reflect }: Member<unknown>): PropertyDeclaration {
  if (kind === 'state') return { attribute: false, noAccessor: true };
  return {
    attribute: attribute ?? attributeName(name),
    reflect,
    noAccessor: true,
    converter: {
      fromAttribute(value) {
        if (kind === 'flag') return value !== null && value !== 'false';
        if (value === null) return undefined;
        return kind === 'number' ? Number.parseFloat(value) : value;
      },
      toAttribute(value) {
        if (kind === 'flag') return value ? '' : null;
        return value === undefined || value === null ? null : String(value);
      },
    },
  };
}

/** `isDisabled` is `disabled`, `hasCheckmark` is `checkmark`, `maxNumber` is `max-number`. */
function attributeName(member: string) {
  return member
    .replace(/^(is|has)(?=[A-Z])/, '')
    .replace(/(?<=.)[A-Z]/g, (letter) => `-${letter}`)
    .toLowerCase();
}
