import type { Drawings } from '../kernel/picture';
import { actions } from './actions';
import { charts } from './charts';
import { devices } from './devices';
import { documents } from './documents';
import { electronics } from './electronics';
import { marking } from './marking';
import { media } from './media';
import { miscellaneous } from './miscellaneous';
import { navigation } from './navigation';
import { status } from './status';
import { system } from './system';

/** Every group in the order of the icon map. */
export const groups: Record<string, Drawings> = {
  navigation,
  actions,
  marking,
  system,
  status,
  documents,
  devices,
  media,
  charts,
  electronics,
  miscellaneous,
};
