import { useCallback, useState } from 'react';
import { useStore } from 'zustand';
import type { AudioFunctionType, FunctionId } from '~/shared/enums';
import type { FileCheck } from '~/shared/host-channels';
import { checkFilePath } from '~/ui/bridge/dialogs';
import { locateTypedFile } from '~/ui/state/project/locate-file';
import { projectStore } from '~/ui/state/project/store';
import { takeUnlessDropped, useLookAgain } from './use-look-again';

/**
 * What the host finds at a path that the user has typed, asked anew with every change and whenever the user comes back to
 * the window, perhaps from making the missing folder. Nothing until the first answer. Extensions are those of
 * `checkFilePath`; give the same list each time.
 */
export function useFileCheck(
  identifier: string,
  typed: string,
  id?: FunctionId,
  side?: AudioFunctionType,
  extensions?: readonly string[],
): Partial<FileCheck> {
  const path = useStore(projectStore, ({ projectState }) => locateTypedFile(typed, projectState));
  const [check, setCheck] = useState<Partial<FileCheck>>({});
  const ask = useCallback(
    () => takeUnlessDropped(checkFilePath(identifier, path, false, id, side, extensions), setCheck),
    [identifier, path, id, side, extensions],
  );
  useLookAgain(ask);
  return check;
}
