import { defaultAudioStreams } from '~/shared/audio-streams';
import type { BusEventRow, EnetEventRow, MailboxEventRow, SpiEventRow } from '~/shared/events';
import { defaultAudioControlsStates } from '~/ui/state/audio/controls-record';
import type { Numbered } from '~/ui/state/event-rows';
import { createSliceStore, sliceHook } from '~/ui/state/slices';
import {
  defaultBMSA,
  defaultBusEvents,
  defaultEnetBusEvents,
  defaultErrorEvents,
  defaultMailboxBusEvents,
  defaultMonitorConnectedStatus,
  defaultMonitorStatus,
  defaultSpiBusEvents,
} from './defaults';
import {
  defaultAudioTrafficState,
  defaultEnetEventTrafficState,
  defaultEventTrafficState,
  defaultMailboxEventTrafficState,
  defaultSpiEventTrafficState,
} from './filters';

/** The bus monitor, and the audio settings and filters of all functions. */
export const monitorStore = createSliceStore({
  monitorStatus: defaultMonitorStatus,
  monitorConnectedStatus: defaultMonitorConnectedStatus,
  monitorBMSAStatus: defaultBMSA,

  // Oldest first; a flag tells that a list has lost rows to keep within its limit
  busEvents: defaultBusEvents as Numbered<BusEventRow>[],
  busEventsDropped: false,
  busSpiEvents: defaultSpiBusEvents as Numbered<SpiEventRow>[],
  spiEventsDropped: false,
  enetBusEvents: defaultEnetBusEvents as Numbered<EnetEventRow>[],
  enetEventsDropped: false,
  mailboxBusEvents: defaultMailboxBusEvents as Numbered<MailboxEventRow>[],
  mailboxEventsDropped: false,
  /** Over all bus events since the list was last empty. */
  errorEvents: defaultErrorEvents,

  audioStreams: defaultAudioStreams,
  /** By function id: bus monitor, emulator 1, emulator 2. */
  audioControls: defaultAudioControlsStates,

  eventTrafficState: defaultEventTrafficState,
  spiEventTrafficState: defaultSpiEventTrafficState,
  enetEventTrafficState: defaultEnetEventTrafficState,
  mailboxEventTrafficState: defaultMailboxEventTrafficState,
  audioTrafficState: defaultAudioTrafficState,
});

export const useMonitorStatus = sliceHook(monitorStore, 'monitorStatus');
export const useMonitorConnectedStatus = sliceHook(monitorStore, 'monitorConnectedStatus');
export const useMonitorBMSA = sliceHook(monitorStore, 'monitorBMSAStatus');
export const useMonitorErrorEvents = sliceHook(monitorStore, 'errorEvents');
export const useMonitorAudioStreams = sliceHook(monitorStore, 'audioStreams');
export const useMonitorAudioControls = sliceHook(monitorStore, 'audioControls');
export const useMonitorAudioTraffic = sliceHook(monitorStore, 'audioTrafficState');
