import type { AudioProps, DeviceProps } from '~/shared/device';
import { AnalyzerType, EndpointType, ResetAction } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { socket } from '~/ui/bridge/bridge';
import { projectStore } from '~/ui/state/project/store';
import { getWantedAudioProps } from './audio-props';
import { connectionStore } from './connection';
import type { DeviceRecord } from './device-status';
import { changeDevice, deviceStore } from './store';

/**
 * What the window asks the analyzer for. `isCommunicating` of the device store is set until the answer comes, and controls
 * that could ask for more are disabled meanwhile.
 */

type Request = ReturnType<typeof connectionStore.getState>['request'];

function beginRequest(request: Request) {
  connectionStore.setState({ request });
  changeDevice({ isCommunicating: true });
}

/** The selected analyzer of the endpoint that the controls show. */
export function getChosenDevice({ selectedEndpointType, selectedTcpDevice, selectedDevice }: DeviceRecord) {
  return selectedEndpointType === EndpointType.ENDPOINT_TYPE_TCP ? selectedTcpDevice : selectedDevice;
}

/** All that runs, as the service has it. It is the last word where messages have overtaken each other. */
export function findSession() {
  socket.emit(ipcMessage.VEXA_ANALYZER_DEVICE_SESSION);
}

export function findDevices() {
  beginRequest('search');
  socket.emit(ipcMessage.VEXA_ANALYZER_DEVICE_FIND);
}

export function connectDevice() {
  beginRequest('connection');
  socket.emit(ipcMessage.VEXA_ANALYZER_DEVICE_CONNECT, getChosenDevice(deviceStore.getState().deviceState));
}

export function disconnectDevice() {
  beginRequest('connection');
  socket.emit(ipcMessage.VEXA_ANALYZER_DEVICE_DISCONNECT, { unplugged: false });
}

/** Ends every connection to the analyzer, also that of another program. */
export function resetDevice() {
  beginReset();
  socket.emit(ipcMessage.VEXA_ANALYZER_DEVICE_RESET, getChosenDevice(deviceStore.getState().deviceState));
}

export function setAudioProps({ sampleRateHz, usbResolution }: AudioProps, reset: ResetAction) {
  const { analyzerType } = deviceStore.getState().deviceState;
  if (reset === ResetAction.RESET_DEVICE) beginRequest('reset');
  socket.emit(ipcMessage.VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET, analyzerType, sampleRateHz, usbResolution, reset);
}

export function setAllProps(props: DeviceProps, reset: ResetAction) {
  const { analyzerType } = deviceStore.getState().deviceState;
  if (reset === ResetAction.RESET_DEVICE) beginReset();
  socket.emit(ipcMessage.VEXA_ANALYZER_DEVICE_ALL_PROPS_SET, analyzerType, props, reset);
}

/**
 * Afterwards the analyzer has the audio properties that the window shows for it. They are always sent: others may wait in
 * there that were saved by another window, or before another analyzer was connected. The first generation has none.
 */
function beginReset() {
  beginRequest('reset');
  const { deviceState } = deviceStore.getState();
  if (!deviceState.isConnected || deviceState.analyzerType === AnalyzerType.VexaA_10) return;
  const { sampleRate, usbResolution } = getWantedAudioProps(deviceState, projectStore.getState());
  if (sampleRate > 0) setAudioProps({ sampleRateHz: sampleRate, usbResolution }, ResetAction.NO_RESET);
}
