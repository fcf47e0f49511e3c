import type { FunctionId } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import type { MacStatistics } from '~/shared/sdk-records';
import { socket } from '~/ui/bridge/bridge';
import { Statistic, StatisticsList } from '~/ui/common/statistics';
import { CvnButton2, CvnIcon2 } from '~/ui/kit/react';
import { useEthernetTunnel } from '~/ui/state/emulator/store';
import { getCurrentPM } from '~/ui/state/project/personality-module';

const MAC_STATISTICS: [name: string, counter: keyof MacStatistics][] = [
  ['Received frames ', 'numRxFrames'],
  ['Received broadcast frames ', 'numRxBroadcastFrames'],
  ['Received multicast frames ', 'numRxMulticastFrames'],
  ['Received unicast frames ', 'numRxUnicastFrames'],
  ['Received CRC error frames ', 'numRxCrcErrors'],
  ['Received align. error frames ', 'numRxAlignmentErrors'],
  ['Received too long frames ', 'numRxOversizeErrors'],
  ['Received too short frames ', 'numRxUndersizeErrors'],
  ['Transmitted frames ', 'numTxFrames'],
  ['Transmitted broadcast frames ', 'numTxBroadcastFrames'],
  ['Transmitted multicast frames ', 'numTxMulticastFrames'],
  ['Transmitted unicast frames ', 'numTxUnicastFrames'],
  ['Received dropped frames (full FIFO) ', 'numRxDroppedHostFull'],
  ['Received dropped frames (filtered) ', 'numRxDroppedFiltered'],
];

/** Read at each discovery, and whenever the user asks. */
export function EthernetMacStatistics({ id }: { id: FunctionId }) {
  const { macStatistics } = useEthernetTunnel(id);
  return (
    <StatisticsList
      title="MAC Statistics"
      nameWidth="70%"
      control={
        <CvnButton2
          id={`emulator-enet-refresh-mac-statistics-${id}`}
          kind="ghost"
          size="xs"
          isIconOnly
          title="Refresh MAC Statistics"
          onClick={() => socket.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_ENET_MAC_STATS_REFRESH, getCurrentPM(id), id)}
        >
          <CvnIcon2 name="refresh-s" role="img" aria-label="Refresh MAC Statistics" />
        </CvnButton2>
      }
    >
      {MAC_STATISTICS.map(([name, counter]) => (
        <Statistic key={counter} name={name} value={macStatistics[counter]} />
      ))}
    </StatisticsList>
  );
}

/** Counted anew every second while frames are bridged. */
export function EthernetBridgeStatistics({ id }: { id: FunctionId }) {
  const { ethernetToTunnel, tunnelToEthernet } = useEthernetTunnel(id).bridgeStatistics;
  const directions = [
    { name: 'Ethernet To Vexa ', frames: ethernetToTunnel },
    { name: 'Vexa To Ethernet ', frames: tunnelToEthernet },
  ];
  return (
    <StatisticsList title="Bridge Statistics" nameWidth="70%">
      {directions.flatMap(({ name, frames }) => [
        <Statistic key={name} name={name} />,
        <Statistic key={`${name}received`} name="Received " value={frames.framesReceived} />,
        <Statistic key={`${name}forwarded`} name="Forwarded " value={frames.framesForwarded} />,
        <Statistic key={`${name}dropped`} name="Dropped " value={frames.framesDropped} />,
      ])}
    </StatisticsList>
  );
}
