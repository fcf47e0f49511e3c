import { useStore } from 'zustand';
import { subscribeWithSelector } from 'zustand/middleware';
import { useShallow } from 'zustand/react/shallow';
import { createStore } from 'zustand/vanilla';

/**
 * The window's stores. Each holds named slices of plain records, stands outside the component tree and lives as long as
 * the page.
 *
 *     export const monitorStore = createSliceStore({ monitorStatus: defaultMonitorStatus });
 *     export const useMonitorStatus = sliceHook(monitorStore, 'monitorStatus');
 *
 * Screens call the hook for values and setters, and are drawn again only when one of its slices changes. Hub handlers
 * read `monitorStore.getState()`, which is always current. Both change a slice through its setter, which takes the next
 * value or a function of the latest one. Records are never changed in place; for what lies deeper in one, `produce` of
 * immer lends a working copy. What a record means is written as functions of it, beside its type.
 *
 *     setMonitorStatus((status) => ({ ...status, active: true }));
 *
 * `monitorStore.subscribe(selector, listener)` follows one value. Tests start afresh with `resetStore(monitorStore)`.
 */
export function createSliceStore<Slices extends object>(initial: Slices) {
  const store = createStore<State<Slices>>()(
    subscribeWithSelector((set, get) => {
      const setters = Object.keys(initial).map((name) => {
        const slice = name as keyof Slices;
        const setSlice = (next: Next<Slices[typeof slice]>) => {
          const latest = get()[slice];
          const value = isUpdate(next) ? next(latest) : next;
          if (!Object.is(value, latest)) set({ [slice]: value } as unknown as Partial<State<Slices>>);
        };
        return [setterName(name), setSlice];
      });
      return { ...initial, ...(Object.fromEntries(setters) as Setters<Slices>) };
    }),
  );
  return store;
}

export type Next<Value> = Value | ((latest: Value) => Value);
export type Setter<Value> = (next: Next<Value>) => void;
type Setters<Slices> = { [Name in keyof Slices & string as SetterName<Name>]: Setter<Slices[Name]> };
type SetterName<Name extends string> = `set${Capitalize<Name>}`;
type State<Slices> = Slices & Setters<Slices>;
export type SliceStore<Slices extends object> = ReturnType<typeof createSliceStore<Slices>>;

const setterName = (name: string) => `set${name.charAt(0).toUpperCase()}${name.slice(1)}`;

function isUpdate<Value>(next: Next<Value>): next is (latest: Value) => Value {
  return typeof next === 'function';
}

/** A hook that gives the named slices and their setters. */
export function sliceHook<Slices extends object, Name extends keyof Slices & string>(
  store: SliceStore<Slices>,
  ...names: Name[]
) {
  const members = names.flatMap((name) => [name, setterName(name)]) as (keyof State<Slices>)[];
  const pick = (state: State<Slices>) => Object.fromEntries(members.map((member) => [member, state[member]]));
  return () => useStore(store, useShallow(pick)) as Pick<Slices, Name> & Setters<Pick<Slices, Name>>;
}

interface Resettable {
  getInitialState(): object;
  setState(state: never, replace: true): void;
}

export function resetStore(...stores: Resettable[]) {
  for (const store of stores) store.setState(store.getInitialState() as never, true);
}
