import { readUserText, replaceFile } from '~/node/user-files';
import { isValidJsonSchema, jsonSchemaNames } from '~/shared/file-kinds';
import { SDKCodes } from '~/shared/sdk-codes';
import type { AudioInterface, SinkInterface, SourceInterface } from '~/shared/sdk-records';
import { Failed } from './failures';

/** One file can hold both directions of an emulator. */
export interface InterfaceFileParts {
  'Output/Sink'?: SinkInterface;
  'Input/Source'?: SourceInterface;
}

const kind = jsonSchemaNames.find(({ type }) => type === 'AudioInterface')!;
const id = `${kind.id}${kind.currVersion}`;

/** Writes the given directions; those that only the input file has are kept. */
export async function writeInterfaceFile(path: string, parts: InterfaceFileParts, inputFile = '') {
  const kept = inputFile ? await readInterfaceFile(inputFile).catch(() => ({})) : {};
  const file = { $id: id, schema: { name: id, version: [Number(kind.currVersion)] }, ...kept, ...parts };
  await replaceFile(path, `${JSON.stringify(file, undefined, 2)}\n`);
}

/** Fails with the SDK's code where the file is no interface file. */
export async function readInterfaceFile(path: string): Promise<{ [Part in keyof InterfaceFileParts]: AudioInterface }> {
  const text = await readUserText(path).catch(() => {
    throw new Failed(SDKCodes.QEL_SDK_INVALID_FILE);
  });
  if (!isValidJsonSchema('interface.json', kind.type, () => text)) throw new Failed(SDKCodes.QEL_SDK_WRONG_JSON_FORMAT);
  const { 'Output/Sink': sink, 'Input/Source': source } = JSON.parse(text);
  return { ...(sink && { 'Output/Sink': sink }), ...(source && { 'Input/Source': source }) };
}
