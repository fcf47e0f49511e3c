import { NEW_EVENT_SESSION, TRIGGER_MSG } from '~/shared/event-markers';
import type { BusEventRow, BusEventStatistics } from '~/shared/events';

type Counter = Exclude<keyof BusEventStatistics, 'EVENTFORMAT' | 'NODELIST' | 'NUMNODES' | 'NUMEVENTS'>;

/** Errors by what the analyzer says of them. Texts contain each other: "Up Header CRC Error" is a "CRC Error" too. */
const ERRORS: [Counter, message: string][] = [
  ['SCFMISSES', 'SCF Missed Error'],
  ['SRFMISSES', 'SRF Missed Error'],
  ['UPSRFERRORS', 'Upstream SRF Error'],
  ['CRCERRS', 'CRC Error'],
  ['I2CERRORS', 'I2C Error'],
  ['I2CNACK', 'I2C NACK'],
  ['IRQNACK', 'IRQ Over Distance NACK'],
  ['SUBERROR', 'Sub error'],
  ['INVALIDCMD', 'Invalid command'],
  ['DNMISSEDFRAME', 'Down Missed Frame'],
  ['DNHEADERCRC', 'Down Header CRC Error'],
  ['DNPAYLOADCRC', 'Down Payload CRC Error'],
  ['DNINVALIDFRAME', 'Down Bad/Invalid Frame'],
  ['UPINVALIDFRAME', 'Up Bad/Invalid Frame'],
  ['UPHEADERCRC', 'Up Header CRC Error'],
  ['UPPAYLOADCRC', 'Up Payload CRC Error'],
  ['UPFRAMEINVALIDCRC', 'Up Frame Invalid CRC Error'],
];

/** What else is worth counting, though the event it stands in is sound. */
const REMARKS: [Counter, message: string][] = [
  ['TRIGGERS', TRIGGER_MSG],
  ['NUMDISCOVERY', NEW_EVENT_SESSION],
  ['HDCNTERRS', 'Header Count Error'],
  ['ICRCERRS', 'Interrupt CRC Error'],
  ['RETRY', 'Retry'],
];

const TYPES: [Counter, type: string][] = [
  ['NUMREMOTEREGS', 'remote register'],
  ['NUMI2COD', 'i2c over distance'],
  ['NUMIRQOD', 'interrupt over distance'],
];

/** Where the analyzer names no node, the decoding does, and puts the number in front. */
const BROADCAST = ['Broadcast', '128: Broadcast'];

/** The statistics with new events counted in. */
export function processErrorStats(rows: readonly BusEventRow[], current: BusEventStatistics): BusEventStatistics {
  const statistics = { ...current };
  const nodes = new Set(current.NODELIST);

  function count(tests: [Counter, string][], text: string) {
    const found = tests.filter(([, searched]) => text.includes(searched));
    for (const [counter] of found) statistics[counter]++;
    return found.length > 0;
  }

  for (const { formatType, message, type, nodeId } of rows) {
    if (formatType !== 0) statistics.EVENTFORMAT = formatType;
    const isError = count(ERRORS, message);
    count(REMARKS, message);
    count(TYPES, type.toLowerCase());

    const isRaisedByNode = message.includes('Raised IRQ') || message.includes('raised IRQ');
    if (isRaisedByNode) statistics.IRQNODES++;
    if (isRaisedByNode || message.includes('Interrupt Raised') || type.includes('Interrupt Over Distance')) {
      statistics.IRQS++;
    }
    if (BROADCAST.includes(nodeId)) statistics.NUMBROADCAST++;
    else if (!isError && nodeId && nodeId !== '--') nodes.add(nodeId);
  }

  statistics.NODELIST = [...nodes];
  statistics.NUMNODES = nodes.size;
  statistics.NUMEVENTS += rows.length;
  return statistics;
}
