import type { FunctionId } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { socket } from '~/ui/bridge/bridge';
import { projectStore } from '~/ui/state/project/store';
import { getEmulatorSettings, usesNetworkFile } from './settings';
import { changeEmulatorConnectedStatus, getEmulatorConnectedStatus, isEmulatorLogging } from './store';

/**
 * Asks for an emulator as the project has it. Its part and registers come with the answer, as they do when a script has
 * asked. Does nothing while it runs, or while it waits for the answer: a second start would end what goes on there.
 */
export function startEmulator(id: FunctionId) {
  const { isConnected, request } = getEmulatorConnectedStatus(id);
  if (isConnected || request) return;

  changeEmulatorConnectedStatus(id, { request: 'start' });

  const { analyzerType } = projectStore.getState().projectState;
  const settings = getEmulatorSettings(id);
  // The project may still name the file of another node, which the analyzer would refuse.
  const emulator = usesNetworkFile(settings) ? settings : { ...settings, datFileLocation: undefined };
  const isLogging = isEmulatorLogging(id);
  socket.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_CONNECT, analyzerType, id, emulator, isLogging, false);
}

/** Asks once: the answer to a second request could end the next run. */
export function stopEmulator(id: FunctionId) {
  if (getEmulatorConnectedStatus(id).request === 'stop') return;

  changeEmulatorConnectedStatus(id, { request: 'stop' });
  socket.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_DISCONNECT, id, getEmulatorSettings(id), false);
}
