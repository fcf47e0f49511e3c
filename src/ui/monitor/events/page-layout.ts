import { getAnalyzerByType } from '~/shared/analyzers';
import type { AnalyzerType } from '~/shared/enums';
import { getTransceiverFromPart } from '~/shared/transceivers';
import { MAX_MONITOR_EVENT_CHIPS, MonitorEventChipType } from '~/shared/ui-constants';
import { panel, row } from '~/ui/common/PanelLayout';

const { TRACE, SPI_TUNNEL, ENET_TUNNEL, MAILBOX } = MonitorEventChipType;

/** The event tables in their order on the page, in whatever order the user chose them. */
export const eventTables = [
  { type: TRACE, label: 'Trace', name: 'Monitor Event Traffic', component: 'EventTrafficPanel' },
  { type: SPI_TUNNEL, label: 'SPI Tunnel', name: 'Monitor SPI Event Traffic', component: 'SpiEventTrafficPanel' },
  {
    type: ENET_TUNNEL,
    label: 'Ethernet Tunnel',
    name: 'Monitor Ethernet Event Traffic',
    component: 'EnetEventTrafficPanel',
  },
  { type: MAILBOX, label: 'Mailbox', name: 'Monitor Mailbox Event Traffic', component: 'MailboxEventTrafficPanel' },
] as const;

export type EventTableComponent = (typeof eventTables)[number]['component'];

const placeholder = { name: 'Events placeholder', component: 'Placeholder' };

/** An analyzer whose bus has one kind of events leaves nothing to choose. */
export function hasEventChoice(analyzerType: AnalyzerType) {
  return getTransceiverFromPart(getAnalyzerByType(analyzerType).defaultPart).monEventSupported.length > 1;
}

/** The chosen tables below each other, at equal heights. */
export function buildMonitorEventLayout(types: readonly string[]) {
  const chosen = eventTables.filter(({ type }) => types.includes(type)).slice(0, MAX_MONITOR_EVENT_CHIPS);
  const tables = chosen.length > 0 ? chosen : [placeholder];
  return row(row(...tables.map(({ name, component }) => panel(name, component))));
}
