import { ipcMessage } from '~/shared/messages';
import { ipc } from '~/ui/bridge/bridge';

/** What buttons ask for. The host sends it back to the window, where menu items arrive the same way. */

export function newProject() {
  ipc.send(ipcMessage.PROJECT_NEW);
}

/** Without a path the user chooses the file. */
export function openProject(path = '') {
  ipc.send(ipcMessage.PROJECT_REQUEST_OPEN, path);
}

export function openRecentProject(path: string) {
  ipc.send(ipcMessage.PROJECT_RECENT_OPEN, path);
}
