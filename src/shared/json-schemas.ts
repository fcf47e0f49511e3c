import { REGISTER_SEQUENCE_JSON_VERSION, REGISTER_SEQUENCE_SCHEMA } from './constants';
import { isRecord } from './is-record';

/** One kind of JSON file: how its files name themselves and which versions are read and written. */
export interface JsonSchema {
  type: string;
  id: string;
  /** Only files whose identifier contains `id` are accepted. */
  idMandatory: boolean;
  minVersion?: readonly number[];
  maxVersion?: readonly number[];
  /** Written into new files. */
  currVersion?: string;
}

export const jsonSchemaNames = [
  // Monitor and emulators read the same network files.
  {
    type: 'MonNetworkDefinition',
    id: 'com.quellon.vexa.analyzer.networkDefinition',
    idMandatory: true,
    minVersion: [0, 4],
  },
  {
    type: 'EmuNetworkDefinition',
    id: 'com.quellon.vexa.analyzer.networkDefinition',
    idMandatory: true,
    minVersion: [0, 4],
  },
  {
    type: 'MonitorTrace',
    id: 'com.quellon.vexa.analyzer.monitorEventTrace',
    idMandatory: false,
    currVersion: '1.0.0',
  },
  {
    type: 'MonitorSpiEventLog',
    id: 'com.quellon.vexa.analyzer.monitorSpiEventLog',
    idMandatory: false,
    currVersion: '1.0.0',
  },
  {
    type: 'EmulatorLog',
    id: 'com.quellon.vexa.analyzer.emulatorLog',
    idMandatory: false,
    currVersion: '1.0.0',
  },
  {
    type: 'RegSequence',
    id: 'com.quellon.vexa.analyzer.registerSequence',
    idMandatory: false,
    maxVersion: [REGISTER_SEQUENCE_SCHEMA],
    currVersion: REGISTER_SEQUENCE_JSON_VERSION,
  },
  {
    type: 'PeriSequence',
    id: 'com.quellon.vexa.analyzer.periSequence',
    idMandatory: false,
    maxVersion: [2, 0, 0],
    currVersion: '2.0.0',
  },
  // The files' own identifiers go on with the number of their version.
  {
    type: 'AudioInterface',
    id: 'com.quellon.vexa.analyzer.audioInterface_v',
    idMandatory: true,
    minVersion: [1],
    maxVersion: [2],
    currVersion: '2',
  },
] as const satisfies readonly JsonSchema[];

type JsonSchemaType = (typeof jsonSchemaNames)[number]['type'];

export function getJsonSchema(type: JsonSchemaType): JsonSchema {
  return jsonSchemaNames.find((schema) => schema.type === type)!;
}

/**
 * Whether a file may be used as a file of this kind; any trouble with it means no.
 * Files without the extension ".json" pass unread: other formats are checked by the analyzer.
 */
export function isValidJsonSchema(fileName: string, feature: string, readTextFile: (path: string) => string): boolean {
  if (!fileName.endsWith('.json')) return true;
  const kind = jsonSchemaNames.find(({ type }) => type === feature);
  if (!kind) return false;
  try {
    return isOfKind(kind, JSON.parse(readTextFile(fileName)));
  } catch {
    return false;
  }
}

function isOfKind(kind: JsonSchema, file: unknown): boolean {
  if (!isRecord(file)) return false;
  const schema = file.schema || file.Schema;
  if (schema === undefined || schema === null) return false;

  const id = (isRecord(schema) && schema.name) || file.name || file.$id;
  if (kind.idMandatory && !((typeof id === 'string' || Array.isArray(id)) && id.includes(kind.id))) return false;

  const version = versionOf(schema);
  if (version.length === 0) return false;
  return compare(version, kind.minVersion ?? []) >= 0 && compare(version, kind.maxVersion ?? []) <= 0;
}

/** The elements of a version. Files write it in several ways, and those in use must go on being read. */
function versionOf(schema: unknown): unknown[] {
  if (typeof schema === 'number') return [schema];
  if (typeof schema === 'string') return schema.split('.');
  if (!isRecord(schema) || !('version' in schema) || schema.version === null) return [];
  if (Array.isArray(schema.version)) return schema.version;
  if (typeof schema.version === 'string') return [...schema.version];
  // A version that can't be taken apart reaches no minimum and breaks no maximum.
  return [undefined];
}

/**
 * Above 0 when the version lies above the bound, below 0 when it lies below or ends too early.
 * Elements that are no numbers count as equal to the bound's.
 */
function compare(version: unknown[], bound: readonly number[]): number {
  for (const [position, limit] of bound.entries()) {
    if (version[position] === undefined) return -1;
    const element = Number(version[position]);
    if (element > limit) return 1;
    if (element < limit) return -1;
  }
  return 0;
}
