import * as v from 'valibot';
import { readUserText, replaceFile } from '~/node/user-files';
import { getJsonSchema, isValidJsonSchema } from '~/shared/json-schemas';
import { SDKCodes } from '~/shared/sdk-codes';
import type { AudioInterface, SinkInterface, SourceInterface } from '~/shared/sdk-records';
import { Failed } from './failures';

/** One file can hold both sides of an emulator. */
export interface InterfaceFileParts {
  'Output/Sink'?: SinkInterface;
  'Input/Source'?: SourceInterface;
}

const kind = getJsonSchema('AudioInterface');
const id = `${kind.id}${kind.currVersion}`;

const stream = v.nullish(v.looseObject({ StreamId: v.number() }));
const port = v.nullish(
  v.looseObject({
    Streams: v.nullish(v.array(v.looseObject({ StreamInfo: stream, ChannelList: v.nullish(v.array(v.number())) }))),
    Volume: v.nullish(v.number()),
  }),
);
const audioFile = v.nullish(
  v.looseObject({
    Streams: v.nullish(v.array(v.looseObject({ StreamId: v.number(), Channel: v.nullish(v.number()) }))),
    Location: v.nullish(v.string()),
  }),
);
const tone = v.looseObject({
  Gain: v.optional(v.number()),
  Freq: v.optional(v.number()),
  StreamInfo: v.optional(v.array(stream)),
});

/** Any part may be missing. */
const side = v.nullish(
  v.looseObject({
    Line: port,
    SPDIF: port,
    USB: port,
    FileSave: audioFile,
    FileStream: audioFile,
    Tone: v.nullish(v.array(tone)),
    Loopback: v.nullish(v.array(v.looseObject({ From: stream, To: stream }))),
  }),
);
const sides = v.looseObject({ 'Output/Sink': side, 'Input/Source': side });

/** Writes the given sides; those that only the input file has are kept. */
export async function writeInterfaceFile(path: string, parts: InterfaceFileParts, inputFile = '') {
  const kept = inputFile ? await readInterfaceFile(inputFile).catch(() => ({})) : {};
  const file = { $id: id, schema: { name: id, version: [Number(kind.currVersion)] }, ...kept, ...parts };
  await replaceFile(path, `${JSON.stringify(file, undefined, 2)}\n`);
}

/**
 * Fails with the SDK's code where the file is no interface file, or damaged. Who applies one first ends all that runs, so
 * nothing of it may turn out wrong later.
 */
export async function readInterfaceFile(path: string): Promise<{ [Part in keyof InterfaceFileParts]: AudioInterface }> {
  const text = await readUserText(path).catch(() => {
    throw new Failed(SDKCodes.QEL_SDK_INVALID_FILE);
  });
  if (!isValidJsonSchema('interface.json', kind.type, () => text)) throw new Failed(SDKCodes.QEL_SDK_WRONG_JSON_FORMAT);
  const content: unknown = JSON.parse(text);
  if (!v.is(sides, content)) throw new Failed(SDKCodes.QEL_SDK_WRONG_JSON_FORMAT);
  const { 'Output/Sink': sink, 'Input/Source': source } = content as InterfaceFileParts;
  return { ...(sink && { 'Output/Sink': sink }), ...(source && { 'Input/Source': source }) };
}
