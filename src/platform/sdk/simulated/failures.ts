import { SDKCodes } from '~/shared/sdk-codes';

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

/** For functions that go on when a part of their work fails, and report it at the end. */
export async function codeOf(work: Promise<unknown>): Promise<SDKCodes> {
  try {
    await work;
    return SDKCodes.QEL_SDK_SUCCESS;
  } catch (error) {
    return error instanceof Failed ? error.code : SDKCodes.QEL_SDK_INVALID_FILE;
  }
}
