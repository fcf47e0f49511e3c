import type { Operation } from '~/platform/sdk/interface';
import { getSdkErrStr, SDKCodes } from '~/shared/sdk-codes';

/** An operation that the analyzer SDK did not carry out. */
export class SdkFailure extends Error {
  constructor(
    /** An `SDKCodes` value. */
    readonly code: number,
    /** Refused at once; otherwise the operation was accepted and failed later. */
    readonly isRefused: boolean,
    /** Partial results, where the operation has some. */
    readonly payload?: unknown,
  ) {
    super(`The analyzer SDK ${isRefused ? 'refused a call' : 'failed'} with code ${code}: ${getSdkErrStr(code)}`);
  }
}

/** Carries out an SDK operation. The promise brings what was asked for, or fails with an `SdkFailure`. */
export function callSdk<Args extends unknown[], Payload>(
  operation: Operation<Args, [status: number, payload?: Payload]>,
  ...args: Args
): Promise<Payload> {
  return new Promise((resolve, reject) => {
    const code = operation(
      (status, payload) => {
        if (status === SDKCodes.QEL_SDK_SUCCESS) resolve(payload as Payload);
        else reject(new SdkFailure(status, false, payload));
      },
      ...args,
    );
    if (code !== SDKCodes.QEL_SDK_SUCCESS) reject(new SdkFailure(code, true));
  });
}

/** Like `callSdk`, for operations that answer with one value. Only a refusal fails: the value says how it went. */
export function callSdkForValue<Args extends unknown[], Value>(
  operation: Operation<Args, [value: Value]>,
  ...args: Args
): Promise<Value> {
  return new Promise((resolve, reject) => {
    const code = operation(resolve, ...args);
    if (code !== SDKCodes.QEL_SDK_SUCCESS) reject(new SdkFailure(code, true));
  });
}

/** The status that an accepted operation ended with, whatever it is. Only a refusal fails. */
export async function statusOf(call: Promise<unknown>): Promise<number> {
  try {
    await call;
    return SDKCodes.QEL_SDK_SUCCESS;
  } catch (error) {
    const { code, isRefused } = failureOf(error);
    if (isRefused) throw error;
    return code;
  }
}

/** For `catch`: the failure of an SDK call. Whatever else was thrown is no answer of the analyzer and goes on upwards. */
export function failureOf(error: unknown): SdkFailure {
  if (error instanceof SdkFailure) return error;
  throw error;
}

export function codeOf(error: unknown): number {
  return failureOf(error).code;
}
