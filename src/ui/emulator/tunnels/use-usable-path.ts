import { useEffect, useState } from 'react';
import type { AudioFunctionType, FunctionId } from '../../../shared/enums';
import { checkFilePath } from '../../bridge/dialogs';

/** Whether a file of this name can stand there: it has an extension, and its folder exists. */
export function useUsablePath(identifier: string, path: string, id?: FunctionId, direction?: AudioFunctionType) {
  const [isUsable, setIsUsable] = useState(false);
  useEffect(() => {
    let isCurrent = true;
    checkFilePath(identifier, path, false, id, direction).then(({ directoryExists, isFile }) => {
      if (isCurrent) setIsUsable(directoryExists && isFile);
    });
    return () => {
      isCurrent = false;
    };
  }, [identifier, path, id, direction]);
  return isUsable;
}
