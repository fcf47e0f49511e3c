import { actions } from './pictures/actions';
import { charts } from './pictures/charts';
import { devices } from './pictures/devices';
import { documents } from './pictures/documents';
import { electronics } from './pictures/electronics';
import { marking } from './pictures/marking';
import { media } from './pictures/media';
import { miscellaneous } from './pictures/miscellaneous';
import { navigation } from './pictures/navigation';
import { status } from './pictures/status';
import { system } from './pictures/system';
import { legacy } from './spinners';

/** The picture of every icon key, as SVG text. A map and no record: a record would also answer to "constructor". */
export const iconsMap: ReadonlyMap<string, string> = new Map(
  Object.entries({
    ...navigation,
    ...actions,
    ...marking,
    ...system,
    ...status,
    ...documents,
    ...devices,
    ...media,
    ...charts,
    ...electronics,
    ...miscellaneous,
    ...legacy,
  }),
);
