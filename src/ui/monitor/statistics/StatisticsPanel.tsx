import { NetworkType } from '~/shared/enums';
import type { BusEventStatistics } from '~/shared/events';
import { Statistic, StatisticsList } from '~/ui/common/statistics';
import { useEventTable } from '~/ui/state/events';

type Counter = Exclude<keyof BusEventStatistics, 'NODELIST'>;
type Line = [label: string, id: string, counter: Counter];

const NUMBER_OF_EVENTS: Line = ['Displayed Events ', 'num-events', 'NUMEVENTS'];

const FIRST_GENERATION: Line[] = [
  ['SCF Missed Errors ', 'scf-missed-errors', 'SCFMISSES'],
  ['SRF Missed Errors ', 'srf-missed-errors', 'SRFMISSES'],
  ['Up SRF Errors ', 'up-srf-errors', 'UPSRFERRORS'],
  ['Header Count Errors ', 'header-count-error', 'HDCNTERRS'],
  ['CRC Errors ', 'crc-error', 'CRCERRS'],
  ['Interrupts CRC Error ', 'interrupt-crc-error', 'ICRCERRS'],
  ['Interrupts Raised ', 'interrupt-raised', 'IRQS'],
  ['Sub Node Triggered IRQs ', 'sub-node-triggered-irq', 'IRQNODES'],
  ['Node Count ', 'num-nodes', 'NUMNODES'],
];

const SECOND_GENERATION: Line[] = [
  ['Retry Events ', 'retry-events', 'RETRY'],
  ['I2C Errors ', 'i2c-errors', 'I2CERRORS'],
  ['I2C NACK Events ', 'i2c-nack-events', 'I2CNACK'],
  ['Interrupt NACK Events ', 'irq-nack-events', 'IRQNACK'],
  ['Remote Reg Invalid Command Events ', 'invalid-command-events', 'INVALIDCMD'],
  ['Remote Reg Sub Error Events ', 'sub-error-events', 'SUBERROR'],
  ['Down Payload CRC Errors ', 'dn-payload-crc-events', 'DNPAYLOADCRC'],
  ['Down Header CRC Errors ', 'dn-header-crc-events', 'DNHEADERCRC'],
  ['Down Missed Frame Errors ', 'dn-missed-frame-events', 'DNMISSEDFRAME'],
  ['Down Invalid Frame Errors ', 'dn-invalid-frame-events', 'DNINVALIDFRAME'],
  ['Up Payload CRC Errors ', 'up-payload-crc-events', 'UPPAYLOADCRC'],
  ['Up Header CRC Errors ', 'up-header-crc-events', 'UPHEADERCRC'],
  ['Up Frame Invalid CRC Errors ', 'up-frame-invalid-crc-events', 'UPFRAMEINVALIDCRC'],
  ['Up Invalid Frame Errors ', 'up-invalid-frame-events', 'UPINVALIDFRAME'],
  ['Remote Register Events ', 'num-remote-regs', 'NUMREMOTEREGS'],
  ['I2C Over Distance Events ', 'num-i2c-od', 'NUMI2COD'],
  ['Interrupt Over Distance Events ', 'num-irq-od', 'NUMIRQOD'],
];

const MARKERS: Line[] = [
  ['Number of Triggers ', 'num-trigger', 'TRIGGERS'],
  ['Number of Discoveries ', 'num-discovery', 'NUMDISCOVERY'],
];

/** Counts what happened on the bus, and goes on counting when the table has no room for more rows. */
export function StatisticsPanel() {
  const { statistics } = useEventTable('busEvents');
  const ofGeneration = statistics.EVENTFORMAT === NetworkType.Vexa_20 ? SECOND_GENERATION : FIRST_GENERATION;
  return (
    <StatisticsList title="Event Traffic Summary" nameWidth="60%">
      {[NUMBER_OF_EVENTS, ...ofGeneration, ...MARKERS].map(([name, id, counter]) => (
        <Statistic key={id} id={`statistics-${id}`} name={name} value={statistics[counter]} />
      ))}
    </StatisticsList>
  );
}
