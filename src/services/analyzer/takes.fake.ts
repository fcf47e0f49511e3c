import type * as takes from './takes';

/** For tests whose clock stands still: the disk does not wait for it. */

export const beginTake: typeof takes.beginTake = (wanted, begin) => begin(wanted);

export const spareTake: typeof takes.spareTake = (file, apply) => apply(file);
