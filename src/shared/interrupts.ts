import { NetworkType } from './enums';

/** What an interrupt or a fault of an emulated network says to people. */
export interface FaultText {
  errorCode: number;
  errorStr: string;
  /** For reports that belong to no node; may be empty. */
  noNodeErrorStr?: string;
}

/** An interrupt of the second generation. */
export const NODE_DROPPED = 4;

/** Interrupts of second-generation networks. */
export const InterruptsVexa20: readonly FaultText[] = [
  row(0, 'Node state is AWAKE', ''),
  row(1, 'OTP Initialization failed'),
  row(2, 'Node state is ACTIVE'),
  row(3, 'Node state is SUSTAIN'),
  row(NODE_DROPPED, 'Node dropped from the system'),
  row(5, 'Node Added to the system'),
  row(6, 'Bus Monitor Node'),
  row(7, 'Voltage Monitor Interrupt'),
  row(9, 'Bus Self Discovery complete'),
  row(19, 'Modem A receive mean squared error above threshold'),
  row(22, 'Modem A receive strength 1 (ADC output) above high threshold'),
  row(23, 'Modem A receive strength 1 (ADC output) below low threshold'),
  row(35, 'Modem B receive mean squared error above threshold'),
  row(38, 'Modem B receive strength 1 (ADC output) above high threshold'),
  row(39, 'Modem B receive strength 1 (ADC output) below low threshold'),
  row(41, 'Modem B discovery timed out'),
  row(44, 'Modem B TDR failed'),
  row(45, 'Modem B TDR done'),
  row(48, 'Upstream frame error counter reached threshold'),
  row(49, 'Downstream frame error counter reached threshold'),
  row(52, 'Local GPIO pin interrupt (or of all GPIO enabled as int)'),
  row(53, 'GPIO over distance interrupt (or of enabled virtual GPIO)'),
  row(54, 'I2C-over-distance transaction timed out'),
  row(55, 'I2C-over-distance EACK write transaction error'),
  row(63, 'A Busmon node has been placed after node 0xF, or two Busmon nodes are in a row'),
  row(64, 'SPI0 register access failed'),
  row(65, 'SPI0 - I2C access failed'),
  row(66, 'SPI0 FIFO underflowed'),
  row(67, 'SPI0 FIFO overflowed'),
  row(68, 'SPI0 DT error - typically frame CRC error or node drop'),
  row(69, 'SPI0 register FIFO is ready'),
  row(70, 'SPI0 I2C FIFO is ready'),
  row(71, 'SPI0 data tunnel (over distance) FIFO is ready'),
  row(72, 'SPI0 received a bad command'),
  row(80, 'SPI1 register access failed'),
  row(81, 'SPI1 - I2C access failed'),
  row(82, 'SPI1 FIFO underflowed'),
  row(83, 'SPI1 FIFO overflowed'),
  row(84, 'SPI1 DT error'),
  row(85, 'SPI1 register FIFO is ready'),
  row(86, 'SPI1 I2C FIFO is ready'),
  row(87, 'SPI1 data tunnel (over distance) FIFO is ready'),
  row(88, 'SPI1 received a bad command'),
  row(96, 'Ethernet found valid tunnel; ready for packets'),
  row(97, 'Ethernet tunnel missing first or last nodes, or non-tunnel node writing tunnel bytes'),
  row(98, 'Ethernet token passed to missing hub'),
  row(99, 'Ethernet received bad tunnel command'),
  row(104, 'Receive mailbox has message data'),
  row(105, 'Transmit mailbox empty'),
  row(106, 'Transmit mailbox error'),
  row(107, 'Receive mailbox overflow'),
];

/** Line faults that discovery finds on second-generation networks. */
export const LineFaultMessagesVexa20: readonly FaultText[] = [
  row(0, 'Undetermined TDR error (0)'),
  row(1, 'Data decoding error'),
  row(4, 'Cable short error'),
  row(6, 'Cable open error'),
  row(7, 'Cable shorted to Vbat or ground error'),
  row(8, 'Undetermined TDR error (8)'),
];

/** Interrupts and line faults of first-generation networks. */
export const LineFaultMessages: readonly FaultText[] = [
  row(0, 'Header count error'),
  row(1, 'Data decoding error'),
  row(2, 'CRC error'),
  row(3, 'Data parity error'),
  row(4, 'Bit error count error'),
  row(5, 'SRF missed error'),
  row(6, 'SRF CRC error'),
  row(9, 'Cable(BP) shorted to ground'),
  row(10, 'Cable(BN) shorted to Vbat'),
  row(11, 'Cables shorted together (BP to BN)'),
  row(12, 'Cable disconnected or open circuit or wrong port'),
  row(13, 'Cable reverse connected or wrong port'),
  row(14, 'Cable open, reverse connected or wrong port'),
  row(15, 'Indeterminate fault'),
  row(16, 'IO0 interrupt pending'),
  row(17, 'IO1 interrupt pending'),
  row(18, 'IO2 interrupt pending'),
  row(19, 'IO3 interrupt pending'),
  row(20, 'IO4 interrupt pending'),
  row(21, 'IO5 interrupt pending'),
  row(22, 'IO6 interrupt pending'),
  row(23, 'IO7 interrupt pending'),
  row(24, 'Discovery done'),
  row(25, 'I2C transaction error'),
  row(26, 'Interrupt frame CRC error'),
  row(41, 'Cable shorted to ground', 'Non-localized short to ground'),
  row(42, 'Cable shorted to Vbat', 'Non-localized short to Vbat'),
  row(48, 'Mailbox 0 full'),
  row(49, 'Mailbox 0 empty'),
  row(50, 'Mailbox 1 full'),
  row(51, 'Mailbox 1 empty'),
  row(65, 'SPI remote register access error'),
  row(66, 'SPI remote I2C access error'),
  row(67, 'SPI Data Tunnel Access Error'),
  row(68, 'SPI Bad Command'),
  row(69, 'SPI FIFO Overflow'),
  row(70, 'SPI FIFO Underflow'),
  row(80, 'VMTR Interrupt'),
  row(128, 'Interrupt messaging error'),
  row(252, 'Return to factory. start-up error'),
  row(253, 'Sub INTTYPE read error'),
  row(254, 'Standby done'),
  row(255, 'Main node PLL locked'),
];

/** What is wrong with the network of an emulated main node. */
export enum StatusErrorCode {
  NO_ERROR = 0,
  FAILED = 1,
  STACK_LOAD_FAILURE = 2,
  STACK_ALLOCATION_FAILURE = 3,
  DISCOVERY_START_FAILURE = 4,
  DISCOVERY_TIMEOUT = 5,
  MAIN_NOT_RUNNING = 6,
  NODE_AUTHENTICATION_FAILURE = 7,
  LINE_FAULT = 8,
  BUS_DROP = 9,
  PART_MISMATCH = 10,
  PWR_MISMATCH = 11,
}

/** The window adds where it is, and what was expected. Line faults have the texts above. */
export const NetworkErrors: readonly FaultText[] = [
  row(StatusErrorCode.FAILED, 'Failed'),
  row(StatusErrorCode.STACK_LOAD_FAILURE, 'Stack load failure'),
  row(StatusErrorCode.STACK_ALLOCATION_FAILURE, 'Stack allocation failure'),
  row(StatusErrorCode.DISCOVERY_START_FAILURE, 'Discovery start failure'),
  row(StatusErrorCode.DISCOVERY_TIMEOUT, 'Discovery timed-out'),
  row(StatusErrorCode.MAIN_NOT_RUNNING, 'Main is not running'),
  row(StatusErrorCode.NODE_AUTHENTICATION_FAILURE, 'Node authentication failure'),
  row(StatusErrorCode.BUS_DROP, 'Bus drop'),
  row(StatusErrorCode.PART_MISMATCH, 'Main part mismatch'),
  row(StatusErrorCode.PWR_MISMATCH, 'Power mismatch'),
];

/** Undefined for a code that has no text; empty where nothing should be said without a node. */
export function findFaultText(
  code: number,
  report: { network: NetworkType; foundByDiscovery: boolean; hasNode: boolean },
): string | undefined {
  const secondGeneration = report.foundByDiscovery ? LineFaultMessagesVexa20 : InterruptsVexa20;
  const table = report.network === NetworkType.Vexa_20 ? secondGeneration : LineFaultMessages;
  const found = table.find(({ errorCode }) => errorCode === code);
  return report.hasNode ? found?.errorStr : (found?.noNodeErrorStr ?? found?.errorStr);
}

function row(errorCode: number, errorStr: string, noNodeErrorStr?: string): FaultText {
  return noNodeErrorStr === undefined ? { errorCode, errorStr } : { errorCode, errorStr, noNodeErrorStr };
}
