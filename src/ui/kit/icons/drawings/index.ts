import type { Drawings } from '~/ui/kit/icons/kernel/picture';
import { actions } from './actions';
import { brands } from './brands';
import { charts } from './charts';
import { converters } from './converters';
import { design } from './design';
import { development } from './development';
import { devices } from './devices';
import { documents } from './documents';
import { electronics } from './electronics';
import { functions } from './functions';
import { marking } from './marking';
import { media } from './media';
import { miscellaneous } from './miscellaneous';
import { movement } from './movement';
import { navigation } from './navigation';
import { science } from './science';
import { status } from './status';
import { system } from './system';
import { travel } from './travel';
import { units } from './units';
import { users } from './users';
import { weather } from './weather';

/** Every group in the order of the icon map. */
export const groups: Record<string, Drawings> = {
  navigation,
  actions,
  movement,
  marking,
  system,
  status,
  documents,
  devices,
  media,
  users,
  charts,
  development,
  design,
  converters,
  electronics,
  science,
  travel,
  weather,
  brands,
  miscellaneous,
  units,
  functions,
};
