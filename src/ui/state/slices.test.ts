import { produce } from 'immer';
import { beforeEach, expect, it, vi } from 'vitest';
import { createSliceStore, resetStore } from './slices';

const store = createSliceStore({ lock: { isLocked: false, node: 3 }, rows: ['first'] });
const { setLock, setRows } = store.getState();

beforeEach(() => resetStore(store));

it('gives update functions the latest value, and tells only followers of the changed slice', () => {
  const [onRows, onLock] = [vi.fn(), vi.fn()];
  store.subscribe((state) => state.rows, onRows);
  store.subscribe((state) => state.lock, onLock);

  setRows((rows) => [...rows, 'second']);
  setRows((rows) => [...rows, 'third']);

  expect(store.getState().rows).toEqual(['first', 'second', 'third']);
  expect(onRows).toHaveBeenCalledTimes(2);
  expect(onLock).not.toHaveBeenCalled();
});

it('stays silent about an update that changes nothing', () => {
  const onChange = vi.fn();
  store.subscribe(onChange);
  setLock(
    produce((lock) => {
      lock.node = 3;
    }),
  );
  expect(onChange).not.toHaveBeenCalled();
});
