import { randomUUID } from 'node:crypto';
import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import { holdJobs } from '~/services/analyzer/job';
import type { Hub, RequestHandlers } from '~/services/analyzer/requests';
import { codeOf, failureOf, SdkFailure } from '~/services/analyzer/sdk-call';
import { stopSession } from '~/services/analyzer/stop-session';
import { QEL_ANALYZER_CPU_TRACE_IGNORE } from '~/shared/constants';
import type { Device } from '~/shared/device';
import { ResetAction } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { SDKCodes } from '~/shared/sdk-codes';
import { startReadingCpuUsage, stopReadingCpuUsage } from './cpu-usage';
import { cancelFirmwareUpdate, isFirmwareBeingWritten, startFirmwareUpdate } from './firmware-update';
import {
  asSdkDevice,
  connectAnalyzer,
  currentConnection,
  disconnectAnalyzer,
  findAnalyzers,
  isConnectedTo,
  noteConnection,
  resetAnalyzer,
  setAllProps,
  setAudioProps,
} from './session';
import { readVersions } from './versions';

export const deviceHandlers = {
  async VEXA_ANALYZER_DEVICE_FIND({ sender }) {
    const answer = await findAnalyzers();
    if (answer.devices.length > 0) sender.emit(ipcMessage.VEXA_ANALYZER_DEVICE_FOUND, answer);
    else sender.emit(ipcMessage.VEXA_ANALYZER_DEVICE_NOT_FOUND, answer.rtn);
  },

  VEXA_ANALYZER_DEVICE_CONNECT: ({ hub }, device) => openSession(hub, device),

  VEXA_ANALYZER_DEVICE_FORCE_CONNECT: ({ hub }, device) => openSession(hub, device, { forceConnect: true }),

  async API_COMMON_DEVICE_CONNECT({ hub, sender }, serial) {
    const { devices } = await findAnalyzers();
    const device = serial ? devices.find(({ serialNumber }) => serialNumber === serial) : devices[0];
    if (device) return openSession(hub, device, { isRest: true });
    if (devices.length > 0) console.log(`No Analyzer with serial no. ${serial} found!`);
    sender.emit(ipcMessage.API_COMMON_DEVICE_NOT_FOUND);
  },

  async VEXA_ANALYZER_DEVICE_DISCONNECT({ hub, acknowledge }, request) {
    const unplugged = request?.unplugged === true;
    const serial = typeof request?.serial === 'string' ? request.serial : undefined;
    const error = await disconnectAnalyzer(serial, stopSession);
    if (error) {
      hub.emit(ipcMessage.VEXA_ANALYZER_DEVICE_NOT_DISCONNECTED, error, unplugged);
      acknowledge?.({ success: false, ...error });
    } else {
      hub.emit(ipcMessage.VEXA_ANALYZER_DEVICE_DISCONNECTED, SDKCodes.QEL_SDK_SUCCESS, unplugged);
      acknowledge?.({ success: true, rc: SDKCodes.QEL_SDK_SUCCESS });
    }
  },

  async VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET({ hub, sender }, _analyzerType, ...props) {
    const [sampleRateHz, usbResolution, resetAfterSet] = props;
    const setting = () => setAudioProps(sampleRateHz, usbResolution, resetAfterSet);
    try {
      const rc = await setProps(hub, resetAfterSet, setting);
      const answer = { rc, resetAfterSet, sampleRateHz, usbResolution };
      hub.emit(ipcMessage.VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET_SUCCESS, answer);
    } catch (error) {
      sender.emit(ipcMessage.VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET_FAILURE, codeOf(error));
    }
  },

  async VEXA_ANALYZER_DEVICE_ALL_PROPS_SET({ hub, sender }, _analyzerType, allProps, reset) {
    try {
      const rc = await setProps(hub, reset, () => setAllProps(allProps, reset));
      const answer = { rc, resetAfterSet: reset, allProps };
      sender.emit(ipcMessage.VEXA_ANALYZER_DEVICE_ALL_PROPS_SET_SUCCESS, answer);
    } catch (error) {
      sender.emit(ipcMessage.VEXA_ANALYZER_DEVICE_ALL_PROPS_SET_FAILURE, codeOf(error));
    }
  },

  async VEXA_ANALYZER_DEVICE_VERSIONS({ sender, acknowledge }, appPath, deviceConnected) {
    const versions = await readVersions(appPath, deviceConnected);
    if (acknowledge) acknowledge(versions);
    else sender.emit(ipcMessage.VEXA_ANALYZER_DEVICE_VERSIONS_FOUND, versions);
  },

  async VEXA_ANALYZER_DEVICE_RESET({ hub, sender }, device) {
    try {
      const reset = () => resetAnalyzer(device);
      await (isConnectedTo(device) ? restart(hub, reset) : reset());
      sender.emit(ipcMessage.VEXA_ANALYZER_DEVICE_RESETTING, SDKCodes.QEL_SDK_SUCCESS);
    } catch (error) {
      const { code, isRefused } = failureOf(error);
      sender.emit(ipcMessage.VEXA_ANALYZER_DEVICE_NOT_RESET, isRefused ? code : SDKCodes.QEL_SDK_FAILED);
    }
  },

  /** The CPU usage is read again after the next connect: until then the analyzer has better things to do. */
  UPDATE_FIRMWARE_DOWNLOAD({ hub }, fwPath) {
    stopReadingCpuUsage();
    startFirmwareUpdate(hub, fwPath);
  },

  UPDATE_FIRMWARE_DOWNLOAD_CANCEL: () => cancelFirmwareUpdate(),
} satisfies Partial<RequestHandlers>;

function setProps<Result>(hub: Hub, reset: ResetAction, setting: () => Promise<Result>) {
  return reset === ResetAction.RESET_DEVICE ? restart(hub, setting) : setting();
}

/**
 * Does what makes the analyzer restart. The session ends with it, and all that runs in it; when it fails, all goes on. The
 * CPU usage is not read meanwhile: an analyzer that restarts looks as if it were gone.
 */
function restart<Result>(hub: Hub, work: () => Promise<Result>): Promise<Result> {
  return holdJobs(async () => {
    if (isFirmwareBeingWritten()) throw new SdkFailure(SDKCodes.QEL_SDK_INCOMPATIBLE_FEATURES, true);
    const connection = currentConnection();
    stopReadingCpuUsage();
    try {
      const result = await work();
      if (connection) endSession(hub, true);
      return result;
    } catch (error) {
      if (connection) startReadingCpuUsage(hub, connection.device.analyzerType);
      throw error;
    }
  });
}

/** Every client has to hear of it, or it would show monitor and emulators running for good. */
function endSession(hub: Hub, isReset = false) {
  stopSession();
  hub.emit(ipcMessage.VEXA_ANALYZER_DEVICE_DISCONNECTED, SDKCodes.QEL_SDK_SUCCESS, false, isReset);
}

/** The one way to a connection. */
async function openSession(hub: Hub, listed: Device, { forceConnect = false, isRest = false } = {}) {
  const device = asSdkDevice(listed);
  const rc = await connectAnalyzer(device, forceConnect);
  if (!('versionResult' in rc)) {
    hub.emit(ipcMessage.VEXA_ANALYZER_DEVICE_NOT_CONNECTED, { rc, isRest });
    return;
  }
  if (currentConnection()) endSession(hub); // taken by force
  const connection = { run: randomUUID(), rc, device };
  noteConnection(connection);
  hub.emit(ipcMessage.VEXA_ANALYZER_DEVICE_CONNECTED, connection);
  sdk.vexa_analyzer_cpu_usage_set_trace_skip(QEL_ANALYZER_CPU_TRACE_IGNORE);
  startReadingCpuUsage(hub, device.analyzerType);
}
