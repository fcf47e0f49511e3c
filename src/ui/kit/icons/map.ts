import { actions } from './pictures/actions';
import { navigation } from './pictures/navigation';
import { legacy } from './spinners';

/** The picture of every icon key, as SVG text. A map and no record: a record would also answer to "constructor". */
export const iconsMap: ReadonlyMap<string, string> = new Map(Object.entries({ ...navigation, ...actions, ...legacy }));
