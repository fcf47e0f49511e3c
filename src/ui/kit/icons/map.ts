import { actions } from './pictures/actions';
import { brands } from './pictures/brands';
import { charts } from './pictures/charts';
import { converters } from './pictures/converters';
import { design } from './pictures/design';
import { development } from './pictures/development';
import { devices } from './pictures/devices';
import { documents } from './pictures/documents';
import { electronics } from './pictures/electronics';
import { functions } from './pictures/functions';
import { marking } from './pictures/marking';
import { media } from './pictures/media';
import { miscellaneous } from './pictures/miscellaneous';
import { movement } from './pictures/movement';
import { navigation } from './pictures/navigation';
import { science } from './pictures/science';
import { status } from './pictures/status';
import { system } from './pictures/system';
import { travel } from './pictures/travel';
import { units } from './pictures/units';
import { users } from './pictures/users';
import { weather } from './pictures/weather';
import { legacy } from './spinners';

/** The picture of every icon key, as SVG text. A map and no record: a record would also answer to "constructor". */
export const iconsMap: ReadonlyMap<string, string> = new Map(
  Object.entries({
    ...navigation,
    ...actions,
    ...movement,
    ...marking,
    ...system,
    ...status,
    ...documents,
    ...devices,
    ...media,
    ...users,
    ...charts,
    ...development,
    ...design,
    ...converters,
    ...electronics,
    ...science,
    ...travel,
    ...weather,
    ...brands,
    ...miscellaneous,
    ...units,
    ...functions,
    ...legacy,
  }),
);
