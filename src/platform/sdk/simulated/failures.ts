import type { SDKCodes } from '../../../shared/sdk-codes';

/** Thrown by a function before it awaits anything: the call returns the code and nothing follows. */
export class Refused extends Error {
  constructor(readonly code: SDKCodes) {
    super(`Refused with ${code}`);
  }
}

/** The call was accepted, and its completion reports the code. */
export class Failed extends Error {
  constructor(
    readonly code: SDKCodes,
    /** Partial results, where the function has some. */
    readonly payload?: unknown,
  ) {
    super(`Failed with ${code}`);
  }
}
