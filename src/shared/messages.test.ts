import { expect, it } from 'vitest';
import { hubMessages, ipcMessage } from './messages';

/** Scripts and other programs know these texts; inside, both ends read the same table and would not notice a change. */
const IRREGULAR = {
  DATABASE_CONTENT_ENET_EVENT_DELETE: 'database-content-ethernet-event-delete',
  DATABASE_CONTENT_EXPORT_MONITOR_ENET_EVENT_RESULT: 'database-content-export-monitor-ethernet-event-result',
  DATABASE_CONTENT_MONITOR_ENET_EVENT_EXPORT: 'database-content-monitor-ethernet-event-export',
  VEXAA2_SDK_SET_SDK_TRACE_WITH_APPEND: 'vexaa2-sdk-sdk-trace-with-append',
  VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK_NOT_STARTED: 'vexa-analyzer-audio-source-control-loopback-not-started',
  VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK_STARTED: 'vexa-analyzer-audio-source-control-loopback-started',
  VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_NOT_STARTED: 'vexa-analyzer-audio-data-sink-control-not-started',
  VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED: 'vexa-analyzer-audio-data-sink-control-started',
  VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_ERROR: 'vexa-analyzer-audio-data-source-control-error',
  VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_NOT_STARTED: 'vexa-analyzer-audio-data-source-control-not-started',
  VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_STARTED: 'vexa-analyzer-audio-data-source-control-started',
  VEXA_ANALYZER_BMSA_CONTROL_NOT_STARTED: 'vexa-analyzer-monitor-control-not-started',
  VEXA_ANALYZER_BMSA_CONTROL_NOT_STOPPED: 'vexa-analyzer-monitor-control-not-stopped',
  VEXA_ANALYZER_BMSA_CONTROL_STARTED: 'vexa-analyzer-monitor-control-started',
  VEXA_ANALYZER_BMSA_CONTROL_START: 'vexa-analyzer-monitor-control-start',
  VEXA_ANALYZER_BMSA_CONTROL_STOPPED: 'vexa-analyzer-monitor-control-stopped',
  VEXA_ANALYZER_BMSA_CONTROL_STOP: 'vexa-analyzer-monitor-control-stop',
  VEXA_ANALYZER_BMSA_SD_CARD_CLEARED: 'vexa-analyzer-bmsa-erased',
  VEXA_ANALYZER_BMSA_SD_CARD_CLEAR: 'vexa-analyzer-bmsa-erase',
  VEXA_ANALYZER_BMSA_SD_CARD_NOT_CLEARED: 'vexa-analyzer-bmsa-not-erased',
  VEXA_ANALYZER_DBASE_ENET_EVENT_DELETE: 'vexa-analyzer-dbase-ethernet-event-delete',
  VEXA_ANALYZER_DBASE_ENET_EVENT_EXPORT: 'vexa-analyzer-dbase-ethernet-event-export',
  VEXA_ANALYZER_DBASE_EXPORT_ENET_EVENT_RESULT: 'vexa-analyzer-dbase-export-ethernet-event-result',
  VEXA_ANALYZER_DEVICE_ALL_PROPS_SET_FAILURE: 'VEXA_ANALYZER_DEVICE_ALL_PROPS_SET_FAILURE',
  VEXA_ANALYZER_DEVICE_ALL_PROPS_SET_SUCCESS: 'VEXA_ANALYZER_DEVICE_ALL_PROPS_SET_SUCCESS',
  VEXA_ANALYZER_DEVICE_ALL_PROPS_SET: 'VEXA_ANALYZER_DEVICE_ALL_PROPS_SET',
  VEXA_ANALYZER_DEVICE_VERSIONS_FOUND: 'vexa-analyzer-device-sdk-fw-hw-version-found',
  VEXA_ANALYZER_DEVICE_VERSIONS: 'vexa-analyzer-device-sdk-fw-hw-version',
  VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_DONE: 'vexa-analyzer-emulator-peri-file-done',
  VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_NOT_DONE: 'vexa-analyzer-emulator-peri-file-not-done',
  VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_START: 'vexa-analyzer-emulator-peri-file-start',
  VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_NOT_RETRIEVED: 'vexa-analyzer-monitor-ethernet-event-data-not-retrieved',
  VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_RAW: 'vexa-analyzer-monitor-ethernet-event-data-raw',
  VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_RETRIEVED: 'vexa-analyzer-monitor-ethernet-event-data-retrieved',
  VEXA_ANALYZER_NODE_NAMES_GET: 'vexa-analyzer-network-config-file-get',
  VEXA_ANALYZER_NODE_NAMES_NOT_RETRIEVED: 'vexa-analyzer-network-config-file-not-retrieved',
  VEXA_ANALYZER_NODE_NAMES_RETRIEVED: 'vexa-analyzer-network-config-file-retrieved',
};

it('sends hub messages under the names that other programs know', () => {
  const byRule = (key: string) => key.toLowerCase().replaceAll('_', '-');
  expect(Object.fromEntries(Object.entries(hubMessages).filter(([key, text]) => text !== byRule(key)))).toEqual(
    IRREGULAR,
  );
});

it('gives no text to two messages', () => {
  const texts = Object.values(ipcMessage);
  expect(texts.filter((text, place) => texts.indexOf(text) !== place)).toEqual([]);
});
