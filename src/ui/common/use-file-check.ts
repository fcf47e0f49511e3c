import { useEffect, useState } from 'react';
import type { AudioFunctionType, FunctionId } from '../../shared/enums';
import type { FileCheck } from '../../shared/host-channels';
import { checkFilePath } from '../bridge/dialogs';

/**
 * What the host finds at a path, asked anew with every change; nothing until the first answer. Extensions are those of
 * `checkFilePath`; give the same list each time.
 */
export function useFileCheck(
  identifier: string,
  path: string,
  id?: FunctionId,
  direction?: AudioFunctionType,
  extensions?: readonly string[],
): Partial<FileCheck> {
  const [check, setCheck] = useState<Partial<FileCheck>>({});
  useEffect(() => {
    let isCurrent = true;
    checkFilePath(identifier, path, false, id, direction, extensions).then((answer) => {
      if (isCurrent) setCheck(answer);
    });
    return () => {
      isCurrent = false;
    };
  }, [identifier, path, id, direction, extensions]);
  return check;
}
