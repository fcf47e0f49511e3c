import { produce } from 'immer';
import type { NetworkType } from '~/shared/enums';
import { type FilterArray, type FilterEntry, isFilterApplicableToNetwork } from '~/shared/event-filters';

/** One section in the filter panel of a table. */
export interface TableFilter<Row> {
  label: string;
  /** The field of the rows that it looks at. */
  column: keyof Row & string;
  /** What it starts with and goes back to: one entry for typed text, several for check boxes. */
  entries: FilterEntry[];
  /** A ticked text may be part of the field; otherwise the field has to be equal. */
  matchesPart?: boolean;
  /** Where the same value is written in several ways: gives them one form. */
  read?: (text: string) => string;
  /** Of check boxes, beside each other. */
  gridColumns?: (eventFormat?: NetworkType) => number;
}

/** What a filter panel shows and edits. */
export interface TableFilters {
  filters: FilterArray;
  /** Which sections are expanded. */
  accordionsOpen: boolean[];
}

/** The records are shared: never change one in place. */
export function getDefaultFilters(filters: TableFilter<never>[]): FilterArray {
  return filters.map(({ entries }) => entries);
}

export function tableFilters(filters: FilterArray): TableFilters {
  return { filters, accordionsOpen: filters.map(() => false) };
}

/** What a panel does not offer for a network must not hide rows of it. */
export const switchOffOthers = produce((filters: FilterArray, network: NetworkType) => {
  for (const each of filters.flat()) {
    if (!isFilterApplicableToNetwork(network, each.supportedNetworks)) each.filterEnabled = false;
  }
});

export const RANGE = { allowsRangeList: true } as const;

export function entry(filterLabel: string, filterText: string, limits: Partial<FilterEntry> = {}): FilterEntry {
  return { filterLabel, filterEnabled: false, filterText, ...limits };
}

/** Check boxes that are labelled with what they look for. */
export function choices(...texts: string[]) {
  return texts.map((text) => entry(text, text));
}
