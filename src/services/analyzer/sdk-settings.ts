import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import { ipcMessage } from '~/shared/messages';
import { SDKCodes } from '~/shared/sdk-codes';
import type { RequestHandlers } from './requests';

/** Settings of the SDK itself. The event database keeps its file beside the SDK's trace. */
export const sdkSettingsHandlers = {
  SET_NODE_NAME_PREFERENCES(_request, { monitorNode, monitorStream, emulatorNode, emulatorStream }) {
    const code = sdk.vexaa2_sdk_set_json_name_preferences(monitorNode, monitorStream, emulatorNode, emulatorStream);
    if (code === SDKCodes.QEL_SDK_SUCCESS) console.log('Node/stream name preferences applied successfully');
    else console.error('Failed to apply node/stream name preferences');
  },

  VEXA_ANALYZER_TRACE({ hub }, tracingLevel, sdkLogFile, dbLogFile) {
    requireTrace(tracingLevel, sdkLogFile, dbLogFile);
    sdk.vexa_analyzer_device_sdk_trace(tracingLevel, sdkLogFile);
    hub.emit(ipcMessage.DATABASE_CONTENT_SETUP, dbLogFile);
  },

  VEXAA2_SDK_SET_SDK_TRACE_WITH_APPEND({ hub }, tracingLevel, sdkLogFile, append, dbLogFile = '') {
    requireTrace(tracingLevel, sdkLogFile, dbLogFile);
    sdk.vexaa2_sdk_device_sdk_trace(tracingLevel, sdkLogFile, append);
    if (dbLogFile) hub.emit(ipcMessage.DATABASE_CONTENT_SETUP, dbLogFile);
  },
} satisfies Partial<RequestHandlers>;

/** The SDK takes what it gets, and fails at a later call. */
function requireTrace(level: unknown, ...files: unknown[]) {
  if (typeof level === 'number' && files.every((file) => typeof file === 'string')) return;
  throw new Error('The trace settings are a number and paths.');
}
