import { extname } from 'node:path';
import { XMLBuilder, XMLParser } from 'fast-xml-parser';
import { readUserText, replaceFile, SHORT_WAIT_MS } from '~/node/user-files';
import { EmulatorType } from '~/shared/enums';
import { getJsonSchema, isValidJsonSchema } from '~/shared/json-schemas';
import { getRegisterGroup } from '~/shared/registers/model';
import { SDKCodes } from '~/shared/sdk-codes';
import { Failed } from './failures';
import type { BusNetwork } from './network';
import { fitsIn, writeRegister } from './node-registers';

/** Lists of steps, under their keys in the files. */
type Sequence = 'regSequence' | 'periSequence';
type Format = 'xml' | 'json';

/**
 * One step of a sequence file. JSON files hold a list of such records, XML files elements named "step" with the same
 * attributes. All numbers are hexadecimal texts.
 */
export interface Step {
  /** "read", "delay", or a word that begins with "write". */
  instr?: string;
  /** Register. */
  name?: string;
  /** I2C address of a peripheral. */
  address?: string;
  data?: string;
  /** Bytes to read. */
  length?: string;
}

/** What became of a step. */
export type StepResult = Step & { read?: string; status: number };

export async function readSteps(path: string, sequence: Sequence, format: Format): Promise<Step[]> {
  const text = await readUserText(path, { longestWaitMs: SHORT_WAIT_MS }).catch(() => {
    throw new Failed(SDKCodes.QEL_SDK_INVALID_FILE);
  });
  const steps = format === 'json' ? stepsInJson(text, sequence) : stepsInXml(text, sequence);
  if (!Array.isArray(steps)) throw new Failed(SDKCodes.QEL_SDK_INVALID_FILE);
  return steps;
}

export async function writeSteps(path: string, sequence: Sequence, format: Format, steps: readonly StepResult[]) {
  const { id, currVersion } = kindOf(sequence);
  const attributes = steps.map((step) =>
    Object.fromEntries(Object.entries(step).map(([key, value]) => [`@${key}`, value])),
  );
  const text =
    format === 'json'
      ? JSON.stringify({ $id: id, schema: currVersion, [sequence]: steps }, undefined, 2)
      : new XMLBuilder({
          ignoreAttributes: false,
          attributeNamePrefix: '@',
          format: true,
          suppressEmptyNode: true,
        }).build({
          [sequence]: { step: attributes },
        });
  await replaceFile(path, `${text.trimEnd()}\n`);
}

/** Bytes written as "0x12 0x34", "12,34" or "1234". */
export function bytesIn(text: string | undefined): number[] {
  const digits = (String(text ?? '').match(/[^\s,]+/g) ?? []).map((word) => word.replace(/^0x/i, ''));
  const pairs = digits.flatMap((word) => (word.length % 2 ? `0${word}` : word).match(/../g) ?? []);
  const bytes = pairs.map((pair) => (/^[\da-f]{2}$/i.test(pair) ? Number.parseInt(pair, 16) : Number.NaN));
  if (bytes.some(Number.isNaN)) throw new Failed(SDKCodes.QEL_SDK_INVALID_FILE);
  return bytes;
}

export function numberIn(text: string | undefined): number {
  return bytesIn(text).reduce((sum, byte) => sum * 256 + byte, 0);
}

/** Writes the registers that a file sets before a sub node can be discovered. */
export async function applyRegisterFile(path: string, network: BusNetwork, subNode: number) {
  const node = network.subs[subNode]!;
  const registers = getRegisterGroup(node.part, EmulatorType.SUB).flatMap((group) => group.registers);
  const steps = await readSteps(path, 'regSequence', extname(path).toLowerCase() === '.json' ? 'json' : 'xml');
  const writes = steps
    .filter(({ instr = '' }) => /^write/i.test(instr.trim()))
    .map(({ name, data }) => ({ register: registers.find((one) => one.name === name), value: numberIn(data) }));
  for (const { register, value } of writes) {
    if (!register) throw new Failed(SDKCodes.QEL_SDK_INVALID_REGISTER_NAME);
    if (!fitsIn(register.width, value)) throw new Failed(SDKCodes.QEL_SDK_INVALID_ARGUMENTS);
    writeRegister(network, node, register.address, value);
  }
}

function kindOf(sequence: Sequence) {
  return getJsonSchema(sequence === 'regSequence' ? 'RegSequence' : 'PeriSequence');
}

function stepsInJson(text: string, sequence: Sequence): unknown {
  if (!isValidJsonSchema('sequence.json', kindOf(sequence).type, () => text)) {
    throw new Failed(SDKCodes.QEL_SDK_WRONG_JSON_FORMAT);
  }
  return JSON.parse(text)[sequence];
}

function stepsInXml(text: string, sequence: Sequence): unknown {
  const parser = new XMLParser({
    ignoreAttributes: false,
    attributeNamePrefix: '',
    parseAttributeValue: false,
    isArray: (name) => name === 'step',
  });
  try {
    return parser.parse(text, true)[sequence]?.step;
  } catch {
    return undefined;
  }
}
