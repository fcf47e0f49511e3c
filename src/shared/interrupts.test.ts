import { expect, it } from 'vitest';
import { NetworkType } from './enums';
import { findFaultText } from './interrupts';

const { Vexa_10, Vexa_20, Vexa_UNKNOWN } = NetworkType;

it.each([
  [41, Vexa_10, false, true, 'Cable shorted to ground'],
  [41, Vexa_10, false, false, 'Non-localized short to ground'],
  [15, Vexa_UNKNOWN, true, false, 'Indeterminate fault'],
  [19, Vexa_10, false, true, 'IO3 interrupt pending'],
  [19, Vexa_20, false, true, 'Modem A receive mean squared error above threshold'],
  [0, Vexa_20, false, true, 'Node state is AWAKE'],
  [0, Vexa_20, false, false, ''],
  [8, Vexa_20, true, true, 'Undetermined TDR error (8)'],
  [8, Vexa_20, false, true, undefined],
  [2, Vexa_20, true, true, undefined],
  [108, Vexa_10, false, true, undefined],
])('explains code %i on network %i (discovery %s, node %s): %s', (code, network, foundByDiscovery, hasNode, text) => {
  expect(findFaultText(code, { network, foundByDiscovery, hasNode })).toBe(text);
});
