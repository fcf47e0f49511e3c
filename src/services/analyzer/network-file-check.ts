import { getErrorMessage } from '~/node/error-message';
import { expectAnswer } from '~/node/silent-folders';
import type { JsonValidity } from '~/shared/sdk-records';

/** Everything stands still while the SDK checks a file: it must not wait for a folder that never answers. */
export async function checkInTime(path: string, check: () => JsonValidity): Promise<JsonValidity> {
  try {
    await expectAnswer(path);
  } catch (error) {
    return { isValid: false, errStr: getErrorMessage(error) };
  }
  return check();
}

/** What is wrong with a network configuration file, from the SDK's answer about it. */
export function findJsonError(answer: JsonValidity | undefined): string | undefined {
  if (answer?.isValid === undefined) return 'Unknown error';
  return answer.isValid ? undefined : answer.errStr || 'Invalid network configuration file';
}
