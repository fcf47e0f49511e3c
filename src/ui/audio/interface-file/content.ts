import type { AudioFunctionType } from '~/shared/enums';
import { isValidJsonSchema } from '~/shared/json-schemas';
import { listSides } from '~/shared/names';
import type { AudioInterface } from '~/shared/sdk-records';
import { fs } from '~/ui/bridge/bridge';

/** What an audio interface file sets up on each side. Others write `null` for what they leave out. */
export interface InterfaceContent {
  'Output/Sink'?: AudioInterface | null;
  'Input/Source'?: AudioInterface | null;
}

const PARTS = ['Output/Sink', 'Input/Source'] as const;

/** Undefined for a file of another kind. */
export function readInterfaceFile(file: string): InterfaceContent | undefined {
  const read = (each: string) => fs.readFileContent(each, 'utf8');
  return isValidJsonSchema(file, 'AudioInterface', read) ? JSON.parse(read(file)) : undefined;
}

/** Applying nothing takes everything off the routes. */
export function hasSettings(content: InterfaceContent, side: AudioFunctionType) {
  const settings = listSides(side).flatMap((each) => Object.values(content[PARTS[each as 0 | 1]] ?? {}));
  return settings.some((setting) => Object.keys(setting ?? {}).length > 0);
}

/** For a panel of both sides: a file about one of them leaves the other as it is. */
export function getAppliedSide(content: InterfaceContent, side: AudioFunctionType) {
  const sides = listSides(side).filter((each) => content[PARTS[each as 0 | 1]]);
  return sides.length === 1 ? sides[0]! : side;
}
