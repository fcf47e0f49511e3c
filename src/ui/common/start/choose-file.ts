import type { FunctionId } from '~/shared/enums';
import type { FileDialogRequest } from '~/shared/host-channels';
import { commonDialog } from '~/ui/bridge/dialogs';
import { projectStore } from '~/ui/state/project/store';
import { isFunctionRunning } from '~/ui/state/running';

/**
 * Lets the user choose a file that the next start of a function takes; empty when there is none to take. Scripts go on
 * meanwhile: they may have started the function with a file of theirs, or opened another project.
 */
export async function chooseStartFile(id: FunctionId, identifier: string, options: FileDialogRequest) {
  const { projectPath } = projectStore.getState();
  const { path } = await commonDialog(identifier, options, false, id);
  return isFunctionRunning(id) || projectStore.getState().projectPath !== projectPath ? '' : path;
}
