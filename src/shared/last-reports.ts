import { FunctionId, InOutType } from './enums';
import type { HubReports, LastReport } from './hub-reports';
import { areArraysEqual } from './lists';
import { hubMessages } from './messages';

/** What a message is about, and of which function; where each client waits for its own answer, also who has asked. */
type Matter = [id: FunctionId, name: string, asker?: string];

/** The name alone where the message itself begins with a record that says which function is meant. */
type MatterOf<Args extends unknown[]> = Args extends [{ id: FunctionId }, ...unknown[]]
  ? string | ((...args: Args) => Matter)
  : (...args: Args) => Matter;

const firmware = (): Matter => [FunctionId.AllFunction, 'firmware'];

/** Begins the names of the pieces that are read back. */
const SPI_BYTES = 'SPI bytes';

/** Its results are of use after the emulator's end too. */
export const REGISTER_SEQUENCE = 'register sequence';

/** On one matter. A program may come as another client for each request, and never ask for what it was told. */
const MOST_ASKERS = 50;

function byAsker(name: string) {
  return ({ id, askedBy = '' }: { id: FunctionId; askedBy?: string }): Matter => [id, name, askedBy];
}

const registerSequence = byAsker(REGISTER_SEQUENCE);
const peripheralFile = byAsker('peripheral file');

/**
 * Messages that hold until the hub says something else of the same matter. A client that was away needs the last one on each,
 * and can take it like any other message.
 */
const MATTERS: { [Key in keyof HubReports]?: MatterOf<HubReports[Key]> } = {
  VEXA_ANALYZER_DEVICE_DISCONNECTED: () => [FunctionId.AllFunction, 'end'],
  UPDATE_FIRMWARE_DOWNLOADING: firmware,
  UPDATE_FIRMWARE_DOWNLOAD_COMMIT: firmware,
  UPDATE_FIRMWARE_DOWNLOADED: firmware,
  UPDATE_FIRMWARE_ERROR: firmware,
  UPDATE_FIRMWARE_DOWNLOAD_CANCELED: firmware,

  VEXA_ANALYZER_EMULATOR_DAT_INFO_OBTAINED: (id) => [id, 'network file'],
  VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS_ALL_DONE: (_id, _isRest, answer) => registerSequence(answer),
  VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS_NOT_DONE: registerSequence,
  VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_DONE: peripheralFile,
  VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_NOT_DONE: peripheralFile,

  VEXA_ANALYZER_EMULATOR_SPI_INFO_RETRIEVED: 'SPI tunnel',
  VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STARTED: 'SPI recording',
  VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STOPPED: 'SPI recording',
  VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_NOT_STOPPED: 'SPI recording',
  VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_FINISHED: 'SPI recording',
  VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_TRANSACTION: (_receiving, id) => [id, 'SPI reception'],
  VEXA_ANALYZER_EMULATOR_SPI_OWNER_STARTED: 'SPI transfer',
  /** What is read back as text is nowhere else: each piece counts. */
  VEXA_ANALYZER_EMULATOR_SPI_OWNER_TRANSACTION: ({ id, received, outputType, progress }) => {
    const isText = received !== '' && outputType === InOutType.TEXT;
    return [id, isText ? `${SPI_BYTES} up to ${progress.transferred}` : 'SPI transfer'];
  },
  VEXA_ANALYZER_EMULATOR_SPI_OWNER_STOPPED: 'SPI transfer',
  VEXA_ANALYZER_EMULATOR_SPI_OWNER_NOT_STOPPED: 'SPI transfer',
  VEXA_ANALYZER_EMULATOR_SPI_OWNER_FINISHED: 'SPI transfer',

  VEXA_ANALYZER_EMULATOR_ENET_PROPS_RETRIEVED: 'Ethernet tunnel',
  VEXA_ANALYZER_EMULATOR_ENET_PROPS_NOT_RETRIEVED: 'Ethernet tunnel',
  VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ_SUCCESS: 'address filter',
  VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ_FAILURE: 'address filter',
  VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_WRITE_SUCCESS: ({ id, data }) => {
    return [id, `address filter, rows ${data.addressFilterTableRow.map(({ filterIdx }) => filterIdx)}`];
  },
  VEXA_ANALYZER_EMULATOR_ENET_MAC_STATS_REFRESH_SUCCESS: 'MAC statistics',
  VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING_SUCCESS: 'bridging',
  VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING_SUCCESS: 'bridging',
  VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING: (_pm, id) => [id, 'bridging'],

  VEXA_ANALYZER_AUDIO_INTERFACE_APPLIED: ({ id, audioFunctionId }) => [id, `audio interface ${audioFunctionId}`],
  VEXA_ANALYZER_AUDIO_INTERFACE_STOPPED: ({ id, audioFunctionId }) => [id, `audio interface ${audioFunctionId}`],
  VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED: 'recording',
  VEXA_ANALYZER_FILE_OUT_STATUS_STOPPED: (id) => [id, 'recording'],
  VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_STARTED: 'playback',
};

const mattersByEvent = new Map(
  Object.entries(MATTERS).map(([key, matter]) => {
    const find = typeof matter === 'string' ? ({ id }: { id: FunctionId }): Matter => [id, matter] : matter;
    return [hubMessages[key as keyof typeof MATTERS] as string, find as (...args: unknown[]) => Matter];
  }),
);

/** Undefined for news of the moment, and for what comes again by itself. */
export function findMatter([event, ...args]: LastReport): Matter | undefined {
  return mattersByEvent.get(event)?.(...args);
}

/** Whether the message brings a piece of something longer. All others can be taken twice. */
export function isPiece(report: LastReport) {
  return findMatter(report)?.[1].startsWith(SPI_BYTES) ?? false;
}

/** What begins anew with a message: all matters of a function, or those whose names begin so. */
const BEGINNINGS: Record<string, (answer: { id: FunctionId }) => [id: FunctionId, names?: string]> = {
  [hubMessages.VEXA_ANALYZER_DEVICE_CONNECTED]: () => [FunctionId.AllFunction],
  [hubMessages.VEXA_ANALYZER_MONITOR_FULL_STARTED]: () => [FunctionId.BusMonitor],
  [hubMessages.VEXA_ANALYZER_BMSA_SESSION_CONNECTED]: () => [FunctionId.BusMonitor],
  [hubMessages.VEXA_ANALYZER_EMULATOR_CONNECTED]: ({ id }) => [id],
  [hubMessages.VEXA_ANALYZER_EMULATOR_SPI_OWNER_STARTED]: ({ id }) => [id, SPI_BYTES],
};

/** The last message on each matter, which the hub keeps of those that it has sent, and a client of those that it has heard. */
export class LastReports {
  /** By function and matter; the newest stands last. */
  readonly #kept = new Map<string, { matter: Matter; report: LastReport }>();

  keep(report: LastReport) {
    const begun = BEGINNINGS[report[0]]?.(report[1] as { id: FunctionId });
    if (begun) this.forget(...begun);

    const matter = findMatter(report);
    if (!matter) return;
    this.#kept.delete(matter.join());
    this.#kept.set(matter.join(), { matter, report });
    if (matter[2] !== undefined) this.#forgetOldAskers(matter);
  }

  #forgetOldAskers([id, name]: Matter) {
    const alike = [...this.#kept].filter(([, { matter }]) => matter[0] === id && matter[1] === name);
    for (const [key] of alike.slice(0, -MOST_ASKERS)) this.#kept.delete(key);
  }

  /** The next run may say the same of itself. */
  forget(id: FunctionId, names = '') {
    for (const [key, { matter }] of this.#kept) {
      if (matter[0] === id && matter[1].startsWith(names)) this.#kept.delete(key);
    }
  }

  has(report: LastReport) {
    return areArraysEqual(this.#kept.get(String(findMatter(report)))?.report ?? [], report);
  }

  list(isWanted: (...matter: Matter) => boolean) {
    return [...this.#kept.values()].filter(({ matter }) => isWanted(...matter)).map(({ report }) => report);
  }
}
