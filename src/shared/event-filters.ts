/**
 * The filters of every table: their settings, and the engine that turns these into a test for rows.
 * Tables grow several times a second: compile the test once per change of the settings, then test only what is new.
 */

import type { AudioFunctionType, FunctionId, NetworkType } from './enums';

/** One check box, or a switch with the text that the user typed. */
export interface FilterEntry {
  filterLabel: string;
  filterEnabled: boolean;
  /** Looked for in the column; "other" stands for every value that no other entry of the category names. */
  filterText: string;
  /** The typed text may be a list with commas or a range. Counts in the first entry of a category. */
  allowsRangeList?: boolean;
  /** Where the entry applies; everywhere when absent. */
  supportedNetworks?: NetworkType[];
  supportedAudioFunctionTypes?: AudioFunctionType[];
  supportedFunctionIds?: FunctionId[];
}

/** The settings of one table, by category. One entry makes a category of typed text, several one of check boxes. */
export type FilterArray = FilterEntry[][];

export enum audioFilterCategories {
  DIRECTION = 0,
  BUS_SLOT = 1,
  CHANNEL = 2,
  TYPE = 3,
  CONTROLS = 4,
  NAME = 5,
}

// -------------------------------------------------------------------------------------------------------- the settings

export const isFilterApplicableToNetwork = appliesTo<NetworkType>;
export const isFilterApplicableToAudioFunctionType = appliesTo<AudioFunctionType>;
export const isFilterApplicableToFunctionId = appliesTo<FunctionId>;

function appliesTo<T>(value?: T, supported?: readonly T[]): boolean {
  return value === undefined || supported === undefined || supported.includes(value);
}

/** The number on a table's filter button. */
export function getActiveFilterCategoryCount(filters: FilterArray): number {
  return filters.filter((category) => category.some(({ filterEnabled }) => filterEnabled)).length;
}

/** The texts that a category of check boxes keeps, and those that it removes; both empty when it filters nothing. */
export function getFilterArrays(
  category: readonly FilterEntry[],
  eventFormat?: NetworkType,
  side?: AudioFunctionType,
): [keep: string[], remove: string[]] {
  const applicable = category.filter(
    ({ supportedNetworks, supportedAudioFunctionTypes }) =>
      isFilterApplicableToNetwork(eventFormat, supportedNetworks) &&
      isFilterApplicableToAudioFunctionType(side, supportedAudioFunctionTypes),
  );
  if (applicable.every(({ filterEnabled }) => filterEnabled === category[0]?.filterEnabled)) return [[], []];

  const textsOf = (enabled: boolean) =>
    applicable.filter(({ filterEnabled }) => filterEnabled === enabled).map(({ filterText }) => filterText);
  const keepsOthers = category.some(({ filterText, filterEnabled }) => filterText === 'other' && filterEnabled);
  return keepsOthers ? [[], textsOf(false)] : [textsOf(true), []];
}

// ---------------------------------------------------------------------------------------------------------- the engine

/** Both ends included. */
interface FilterRange {
  start: number;
  end: number;
}

type FilterList = readonly (string | FilterRange)[];

export interface ColumnFilter<Row> {
  column: keyof Row;
  /** "Off" filters nothing. */
  texts: readonly string[];
  /** The first text may be a list with commas or a range. */
  allowsRangeList?: boolean;
  /** False drops the rows that match. */
  keepMatching?: boolean;
  /** The whole field must be equal, not just contain the text. */
  matchExactly?: boolean;
  /** Gives fields and texts that mean the same one form. */
  read?: (text: string) => string;
}

/** What a category asks of its column: the typed text while it is switched on, or the ticked values. */
export function getCategoryFilters<Row>(
  category: readonly FilterEntry[],
  column: keyof Row,
  options: Pick<ColumnFilter<Row>, 'matchExactly' | 'read'> & {
    eventFormat?: NetworkType;
    side?: AudioFunctionType;
  } = {},
): ColumnFilter<Row>[] {
  const [first] = category;
  if (!first) return [];
  const { matchExactly, read, eventFormat, side } = options;
  const common = { column, allowsRangeList: first.allowsRangeList, read };
  if (category.length === 1) return first.filterEnabled ? [{ ...common, texts: [first.filterText] }] : [];

  const [keep, remove] = getFilterArrays(category, eventFormat, side);
  return [
    { ...common, texts: keep, matchExactly },
    { ...common, texts: remove, matchExactly, keepMatching: false },
  ];
}

/** One test for all filters of a table. */
export function compileFilters<Row>(filters: readonly ColumnFilter<Row>[]): (row: Row) => boolean {
  const tests = filters.flatMap(({ column, texts, allowsRangeList, keepMatching, matchExactly, read }) => {
    const { list, exact } = readTexts(texts, allowsRangeList, matchExactly);
    return list.length > 0 ? [compileTest(column, list, keepMatching, exact, read)] : [];
  });
  return (row) => tests.every((test) => test(row));
}

const RANGE = /^\s*(-?\d+)\s*-\s*(-?\d+)\s*$/;

/** Whether a typed text is a list with commas or a range, such as "3, 7, 10-12" or "-1-4". */
function isExpandableString(text: string): boolean {
  return text.includes(',') || RANGE.test(text);
}

/** Ranges that run backwards stay texts. */
function expandFilterString(text: string): (string | FilterRange)[] {
  return text.split(',').map((part) => {
    const range = RANGE.exec(part);
    const [start, end] = [Number(range?.[1]), Number(range?.[2])];
    return start <= end ? { start, end } : part.trim();
  });
}

function readTexts(
  texts: readonly string[],
  allowsRangeList = false,
  matchExactly = false,
): { list: FilterList; exact: boolean } {
  const [first] = texts;
  const expands = allowsRangeList && first !== undefined && isExpandableString(first);
  const list = expands ? expandFilterString(first) : texts;
  return {
    list: list.filter((element) => typeof element !== 'string' || element.toLowerCase() !== 'off'),
    exact: matchExactly || expands,
  };
}

function compileTest<Row>(
  column: keyof Row,
  list: FilterList,
  keepMatching = true,
  exact = false,
  read = (text: string) => text,
): (row: Row) => boolean {
  const ranges = list.filter((element) => typeof element !== 'string');
  const texts = list.filter((element) => typeof element === 'string').map((text) => read(text.trim().toLowerCase()));

  function matches(value: unknown): boolean {
    const field = read(String(value ?? '').toLowerCase());
    if (texts.some((text) => (exact ? field === text : field.includes(text)))) return true;
    if (ranges.length === 0) return false;
    // biome-ignore lint/correctness/useParseIntRadix: "0x1F" counts as 31
    const number = Number.parseInt(field);
    return ranges.some(({ start, end }) => number >= start && number <= end);
  }
  return (row) => matches(row[column]) === keepMatching;
}
