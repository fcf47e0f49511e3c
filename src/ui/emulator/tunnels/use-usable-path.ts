import type { AudioFunctionType, FunctionId } from '~/shared/enums';
import { useFileCheck } from '~/ui/common/use-file-check';

/** Whether a file of this name can stand there: it has an extension, and its folder exists. */
export function useUsablePath(identifier: string, path: string, id?: FunctionId, direction?: AudioFunctionType) {
  const { directoryExists = false, isFile = false } = useFileCheck(identifier, path, id, direction);
  return directoryExists && isFile;
}
