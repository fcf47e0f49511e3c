import { useCallback, useState } from 'react';
import type { AudioFunctionType, FunctionId } from '~/shared/enums';
import type { FileCheck } from '~/shared/host-channels';
import { checkFilePath } from '~/ui/bridge/dialogs';
import { useLookAgain } from './use-look-again';

/**
 * What the host finds at a path, asked anew with every change and whenever the user comes back to the window, perhaps from
 * making the missing folder. Nothing until the first answer. Extensions are those of `checkFilePath`; give the same list
 * each time.
 */
export function useFileCheck(
  identifier: string,
  path: string,
  id?: FunctionId,
  side?: AudioFunctionType,
  extensions?: readonly string[],
): Partial<FileCheck> {
  const [check, setCheck] = useState<Partial<FileCheck>>({});
  const ask = useCallback(() => {
    let isCurrent = true;
    checkFilePath(identifier, path, false, id, side, extensions).then((answer) => isCurrent && setCheck(answer));
    return () => {
      isCurrent = false;
    };
  }, [identifier, path, id, side, extensions]);
  useLookAgain(ask);
  return check;
}
