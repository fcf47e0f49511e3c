import type * as takes from './takes';

/** For tests whose clock stands still: the disk does not wait for it. */

export const findFreePath: typeof takes.findFreePath = async (wanted) => wanted;

export const spareTake: typeof takes.spareTake = (file, _side, apply) => apply(file);
