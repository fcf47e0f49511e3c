import { describe, expect, it } from 'vitest';
import { AudioFunctionType, NetworkType } from './enums';
import {
  type ColumnFilter,
  compileFilters,
  type FilterEntry,
  getActiveFilterCategoryCount,
  getCategoryFilters,
  getFilterArrays,
} from './event-filters';

interface Row {
  frame: number | string;
  direction?: string;
}
const rows: Row[] = [
  { frame: -1, direction: 'UP' },
  { frame: 3, direction: 'DOWN' },
  { frame: 4, direction: 'UPDOWN' },
  { frame: 12, direction: 'N/A' },
  { frame: 34, direction: 'up' },
  { frame: '0x23' },
  { frame: '' },
  { frame: '-' },
];

const entry = (filterText: string, filterEnabled: boolean, more: Partial<FilterEntry> = {}): FilterEntry => ({
  filterLabel: filterText,
  filterText,
  filterEnabled,
  ...more,
});

const framesPassing = (filter: ColumnFilter<Row>) => rows.filter(compileFilters([filter])).map(({ frame }) => frame);

describe('a typed text', () => {
  it.each([
    ['3', [3, 34, '0x23']],
    [' 0X2 ', ['0x23']],
    ['', rows.map(({ frame }) => frame)],
    ['oFF', rows.map(({ frame }) => frame)],
    ['3-12', [3, 4, 12]],
    ['3 - 12 ', [3, 4, 12]],
    ['-1-3', [-1, 3]],
    ['35-35', ['0x23']],
    ['12-3', []],
    ['3, 30-40', [3, 34, '0x23']],
    ['3,,4', [3, 4, '']],
    ['3,off', [3]],
  ])('"%s" with ranges allowed keeps the frames %j', (text, frames) => {
    expect(framesPassing({ column: 'frame', texts: [text], allowsRangeList: true })).toEqual(frames);
  });

  it('is looked for as it stands where ranges are not allowed', () => {
    const names = [{ name: 'slots 1-4' }, { name: '3' }];
    expect(names.filter(compileFilters([{ column: 'name', texts: ['1-4'] }]))).toEqual([names[0]]);
  });

  it('keeps or drops the rows that contain or equal it', () => {
    const frames = (keepMatching: boolean, matchExactly: boolean) =>
      framesPassing({ column: 'direction', texts: ['up'], keepMatching, matchExactly });
    expect(frames(true, false)).toEqual([-1, 4, 34]);
    expect(frames(true, true)).toEqual([-1, 34]);
    expect(frames(false, true)).toEqual([3, 4, 12, '0x23', '', '-']);
  });
});

describe('a category of check boxes', () => {
  const { Vexa_10, Vexa_20 } = NetworkType;
  const only20 = { supportedNetworks: [Vexa_20] };
  const onlySource = { supportedAudioFunctionTypes: [AudioFunctionType.SourceAudioData] };

  it.each([
    ['some ticked', [entry('up', true), entry('down', false)], [['up'], []]],
    ['all ticked', [entry('up', true), entry('down', true)], [[], []]],
    ['none ticked', [entry('up', false), entry('down', false)], [[], []]],
    ['other values ticked', [entry('up', false), entry('down', false), entry('other', true)], [[], ['up', 'down']]],
    ['other values left out', [entry('up', true), entry('other', false)], [['up'], []]],
    ['an entry of another network', [entry('up', true), entry('irq', false, only20)], [[], []]],
    ['a first entry of another network', [entry('irq', false, only20), entry('up', true)], [['up'], []]],
    ['an entry of the other direction', [entry('line', true), entry('tone', false, onlySource)], [[], []]],
  ])('with %s', (_name, category, lists) => {
    expect(getFilterArrays(category, Vexa_10, AudioFunctionType.SinkAudioData)).toEqual(lists);
  });
});

it('makes one test of all categories', () => {
  const frame = [entry('3-40', true, { allowsRangeList: true })];
  const direction = [entry('up', false), entry('down', true), entry('updown', true)];
  const others = [entry('down', false), entry('other', true)];
  const passing = (...filters: ColumnFilter<Row>[][]) =>
    rows.filter(compileFilters(filters.flat())).map((row) => row.frame);

  expect(passing(getCategoryFilters(frame, 'frame'))).toEqual([3, 4, 12, 34, '0x23']);
  const exactly = getCategoryFilters<Row>(direction, 'direction', { matchExactly: true });
  expect(passing(getCategoryFilters(frame, 'frame'), exactly)).toEqual([3, 4]);
  expect(passing(getCategoryFilters(frame, 'frame'), getCategoryFilters(others, 'direction'))).toEqual([
    12,
    34,
    '0x23',
  ]);
  expect(passing(getCategoryFilters([entry('3', false)], 'frame'))).toHaveLength(rows.length);
});

it('counts the categories in use', () => {
  expect(
    getActiveFilterCategoryCount([[entry('a', true)], [entry('b', false)], [entry('', false), entry('c', true)]]),
  ).toBe(2);
  expect(getActiveFilterCategoryCount([])).toBe(0);
});
