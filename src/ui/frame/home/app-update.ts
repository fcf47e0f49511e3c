import { isUpdateFeedSet } from '~/shared/addresses';
import { LogLevels } from '~/shared/enums';
import type { UpdateInfo } from '~/shared/host-channels';
import { ipcMessage } from '~/shared/messages';
import { ipc } from '~/ui/bridge/bridge';
import { joinStops, listenToHost } from '~/ui/bridge/listen';
import { applicationStore } from '~/ui/state/application/store';
import { deviceStore } from '~/ui/state/device/store';
import { createSliceStore, sliceHook } from '~/ui/state/slices';
import { UpdateState } from './update-state';

/** There is no way back to an older application. */
export type AppUpdateState = Exclude<UpdateState, UpdateState.UpdateRollbackAvailable>;

/** The host's updater, as far as it has been heard of. */
export const appUpdateStore = createSliceStore({
  isFeedSet: isUpdateFeedSet,
  updateState: UpdateState.Unknown as AppUpdateState,
  /** The version that the feed offers. */
  update: undefined as UpdateInfo | undefined,
  /** Of the last download. */
  percent: undefined as number | undefined,
  /** Why the last step has failed, where the update server is not to blame. */
  problem: undefined as string | undefined,
});

export const useAppUpdate = sliceHook(appUpdateStore, 'isFeedSet', 'updateState', 'update', 'percent', 'problem');

const { setState, getState } = appUpdateStore;

/** Follows the updater, whoever started its step and whatever page is shown. */
export function followAppUpdate() {
  return listenToHost({
    UPDATE_APP_AVAILABLE(update) {
      setState({ updateState: UpdateState.UpdateAvailable, update });
      log(`Application update available: ${update.version}`);
    },
    UPDATE_APP_NOT_AVAILABLE(update) {
      setState({ updateState: UpdateState.UpdateNotAvailable, update });
      log('Application update is not available.');
    },
    UPDATE_APP_DOWNLOADING({ percent }) {
      setState({ updateState: UpdateState.UpdateDownloading, percent });
      log(`Downloading application update: ${getState().update?.path ?? ''} ${Math.round(percent)}%`);
    },
    UPDATE_APP_DOWNLOADED(update) {
      setState({ updateState: UpdateState.UpdateDownloaded, update });
      log(`Application update download complete: ${update.path}`);
    },
    UPDATE_APP_ERROR(message, isFeedAtFault) {
      setState({ updateState: UpdateState.Error, problem: isFeedAtFault ? undefined : message });
      log(`Error while processing application update: ${message}`, LogLevels.ERROR);
    },
  });
}

/** Checks by itself where the user wants that, until the returned function is called. */
export function checkForAppUpdates() {
  const stops = [
    applicationStore.subscribe(wantsChecks, checkIfWanted),
    deviceStore.subscribe(({ deviceState }) => deviceState.isConnected, checkIfWanted),
  ];
  checkIfWanted();
  return joinStops(stops);
}

function wantsChecks({ preferences } = applicationStore.getState()) {
  return preferences.loaded && preferences.checkForUpdates;
}

/** An update that is here, or on its way, needs no further check. */
function checkIfWanted() {
  const { isFeedSet, updateState } = getState();
  const isFetched = updateState === UpdateState.UpdateDownloading || updateState === UpdateState.UpdateDownloaded;
  if (isFeedSet && wantsChecks() && !isFetched) checkForAppUpdate();
}

export function checkForAppUpdate() {
  log('Checking for application updates...');
  setState({ updateState: UpdateState.Checking });
  ask(ipcMessage.UPDATE_APP_CHECK);
}

export function downloadAppUpdate() {
  log('Downloading application update...');
  setState({ updateState: UpdateState.UpdateDownloading });
  ask(ipcMessage.UPDATE_APP_DOWNLOAD);
}

/** Ends the application. */
export function installAppUpdate() {
  log('Installing application update.');
  ask(ipcMessage.UPDATE_APP_QUIT_AND_INSTALL);
}

type Step = 'UPDATE_APP_CHECK' | 'UPDATE_APP_DOWNLOAD' | 'UPDATE_APP_QUIT_AND_INSTALL';

function ask(step: (typeof ipcMessage)[Step]) {
  ipc.invoke(step).catch(() => {}); // a failure comes as a message too
}

function log(text: string, level = LogLevels.INFO) {
  ipc.send(ipcMessage.LOG_MESSAGE, level, text);
}
