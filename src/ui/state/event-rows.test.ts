import { expect, it, vi } from 'vitest';
import { appendEvents, filterNewRows, getEventRowId, type Numbered } from './event-rows';

interface Row {
  text: string;
}
const placeholder: Numbered<Row>[] = [{ text: 'none' }];
const rows = (...texts: string[]) => texts.map((text) => ({ text }));

it('shows what passes of a list that grows, loses its oldest rows and is cleared, and tests each row once', () => {
  const passes = vi.fn(({ text }: Row) => text.length === 1);
  const filter = filterNewRows(passes);
  let list = placeholder;
  const receive = (...texts: string[]) => {
    ({ rows: list } = appendEvents(list, rows(...texts), 'mon_trace', 4));
    return filter(list).map(({ text }) => text);
  };

  expect(filter(list)).toEqual(placeholder);
  expect(receive('a', 'odd', 'b')).toEqual(['a', 'b']);
  const shown = filter(list);
  expect(receive('odd')).toEqual(['a', 'b']);
  expect(filter(list)).toBe(shown);
  expect(receive('c', 'd')).toEqual(['b', 'c', 'd']);
  expect(passes).toHaveBeenCalledTimes(6);

  list = placeholder;
  expect(filter(list)).toEqual(placeholder);
  expect(receive('e', 'odd')).toEqual(['e']);
  list = placeholder; // cleared and filled again between two looks
  appendEvents(list, rows('f'), 'mon_trace', 4);
  expect(receive('g', 'h', 'i', 'j', 'k')).toEqual(['h', 'i', 'j', 'k']);
});

it('counts the events of each kind, and lets an event keep its number', () => {
  const [first] = appendEvents(placeholder, rows('a'), 'emu_log', 9).rows;
  const [again, next] = appendEvents(placeholder, [first!, ...rows('b')], 'emu_log', 9).rows;
  expect([first, again, next].map((data) => getEventRowId({ data }, 'none'))).toEqual(['1', '1', '2']);
  expect(getEventRowId({ data: placeholder[0] }, '0-0')).toBe('0-0');
});
