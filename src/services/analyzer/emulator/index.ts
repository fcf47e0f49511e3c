import type { RequestHandlers } from '../requests';

/** Everything that clients ask of emulators. */
export const emulatorHandlers = {} satisfies Partial<RequestHandlers>;

/** The analyzer has gone: stops what runs for the emulators and forgets their status pollers. */
export function stopEmulatorJobs() {}
