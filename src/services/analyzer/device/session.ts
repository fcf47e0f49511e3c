import { isDeepStrictEqual } from 'node:util';
import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import { callSdk, callSdkForValue, codeOf, failureOf } from '~/services/analyzer/sdk-call';
import { DEFAULT_FW_TCP_PORT } from '~/shared/constants';
import type {
  Device,
  DeviceConnectError,
  DeviceConnectResult,
  DeviceDisconnectError,
  DeviceProps,
  PropsSetResult,
  ReportedNetworkConfig,
} from '~/shared/device';
import { EndpointType, type ResetAction } from '~/shared/enums';
import type { HubReports } from '~/shared/hub-events';
import { getSdkErrStr, SDKCodes } from '~/shared/sdk-codes';
import { isFirmwareBeingWritten } from './firmware-update';
import { getAnalyzerType, unknownAnalyzerTypeObj } from './versions';

const FIRMWARE_IS_WRITTEN = 'New firmware is being written to the analyzer';

/** The one analyzer that the service drives. */
let connectedDevice: Device | undefined;

type Connection = HubReports['VEXA_ANALYZER_DEVICE_CONNECTED'][0];

/** What everybody was told of the connection, until its end. A reset ends it too, and a disconnect may still follow. */
let connection: Connection | undefined;

export function currentConnection() {
  return connection;
}

export function noteConnection(latest: Connection | undefined) {
  connection = latest;
}

/** Whether this analyzer is the one at work. */
export function isConnectedTo(listed: Device) {
  const { serialNumber, endpoint } = asSdkDevice(listed);
  const device = connection?.device;
  return device?.serialNumber === serialNumber && isDeepStrictEqual(device.endpoint, endpoint);
}

/** What was found; `rtn` is 0 unless the search failed. */
export async function findAnalyzers(): Promise<{ rtn: number; devices: Device[] }> {
  try {
    const devices: Device[] | undefined = await callSdk(sdk.vexaa2_sdk_device_find, EndpointType.ENDPOINT_TYPE_USB);
    return devices ? { rtn: SDKCodes.QEL_SDK_SUCCESS, devices } : { rtn: SDKCodes.QEL_SDK_FAILED, devices: [] };
  } catch (error) {
    const { code, isRefused, payload } = failureOf(error);
    // Without a list the search itself has gone wrong, and its code says nothing about analyzers.
    return { rtn: isRefused || Array.isArray(payload) ? code : SDKCodes.QEL_SDK_FAILED, devices: [] };
  }
}

/** The record as the SDK takes it: without the suffix that lists show behind the product, and with a port. */
export function asSdkDevice(device: Device): Device {
  const product = device.product.split(' (', 1)[0]!;
  if (device.endpointType !== EndpointType.ENDPOINT_TYPE_TCP) return { ...device, product };
  const { endpoint } = device;
  return { ...device, product, endpoint: { ...endpoint, port: endpoint.port || DEFAULT_FW_TCP_PORT } };
}

/** Connected when the answer holds a `versionResult`. Otherwise an earlier session goes on. */
export async function connectAnalyzer(
  device: Device,
  forceConnect: boolean,
): Promise<DeviceConnectResult | DeviceConnectError> {
  if (isFirmwareBeingWritten()) return { rc: SDKCodes.QEL_SDK_ALREADY_CONNECTED, extraInfo: FIRMWARE_IS_WRITTEN };
  try {
    const answer = await callSdkForValue(sdk.vexaa2_sdk_device_connect_props, device, forceConnect, forceConnect);
    const {
      rc,
      extraInfo = '',
      audioProps = {},
      networkConfig = {},
    } = typeof answer === 'number' ? { rc: answer } : answer;
    if (rc !== SDKCodes.QEL_SDK_SUCCESS) return { rc, extraInfo };
    connectedDevice = device;
    const versionResult = await getAnalyzerType().catch(() => unknownAnalyzerTypeObj);
    return { rc, extraInfo, versionResult, audioProps, networkConfig };
  } catch (error) {
    return { rc: codeOf(error), extraInfo: '' };
  }
}

/**
 * Answers with what went wrong. With a serial number only that analyzer is disconnected. `stopAll` is called when nothing
 * stands in the way any more: while the analyzer lets go, it answers no poller.
 */
export async function disconnectAnalyzer(
  serial: string | undefined,
  stopAll: () => void,
): Promise<DeviceDisconnectError | undefined> {
  const connectedSerial = connectedDevice?.serialNumber;
  if (!connectedDevice || (serial && !connectedSerial)) {
    return disconnectError(SDKCodes.QEL_SDK_NOT_CONNECTED, 'no_device', false);
  }
  if (serial && serial !== connectedSerial) {
    return {
      ...disconnectError(SDKCodes.QEL_SDK_FAILED, 'serial_mismatch', false),
      message: 'Device connected, but serial does not match.',
      connectedSerial,
    };
  }
  if (isFirmwareBeingWritten()) {
    return {
      ...disconnectError(SDKCodes.QEL_SDK_FAILED, 'firmware_update', false),
      message: FIRMWARE_IS_WRITTEN,
    };
  }
  stopAll();
  try {
    await callSdk(sdk.vexa_analyzer_device_disconnect);
    connectedDevice = undefined;
    return undefined;
  } catch (error) {
    const { code, isRefused } = failureOf(error);
    if (isRefused) return disconnectError(code, 'shim_error', true);
    connectedDevice = undefined;
    return disconnectError(code, 'sdk_error', true);
  }
}

function disconnectError(
  rc: number,
  reason: DeviceDisconnectError['reason'],
  uiErrorRequired: boolean,
): DeviceDisconnectError {
  return { rc, reason, message: getSdkErrStr(rc), uiErrorRequired };
}

export async function readNetworkConfig(): Promise<{ rtn: number; config: ReportedNetworkConfig }> {
  const asked = connection;
  const config = await callSdk(sdk.vexaa2_sdk_device_network_config_get);
  if (asked) asked.rc.networkConfig = config;
  return { rtn: SDKCodes.QEL_SDK_SUCCESS, config };
}

export async function setAudioProps(
  sampleRateHz: number,
  usbResolution: number,
  reset: ResetAction,
): Promise<PropsSetResult> {
  console.log('Setting Device Audio Properties');
  const resetNeeded = await callSdk(sdk.vexaa2_sdk_device_audio_props_set, sampleRateHz, usbResolution, reset);
  return { rtn: SDKCodes.QEL_SDK_SUCCESS, resetNeeded };
}

export async function setAllProps(allProps: DeviceProps, reset: ResetAction): Promise<PropsSetResult> {
  console.log('Setting Device All Properties');
  const resetNeeded = await callSdk(sdk.vexaa2_sdk_device_all_props_set, allProps, reset);
  return { rtn: SDKCodes.QEL_SDK_SUCCESS, resetNeeded };
}

export function resetAnalyzer(device: Device): Promise<void> {
  return callSdk(sdk.vexaa2_sdk_device_reset, asSdkDevice(device));
}
