import type { Body, Fields } from './schema';

const IS_TESTED = process.env.TEST_MODE === 'true' || process.env.NODE_ENV === 'test';

/** Shows what a script has sent, while tests are run against the service. */
export function testLog(endpoint: string, body: unknown) {
  if (IS_TESTED) console.log(`[TEST API] ${endpoint}: ${JSON.stringify(body, null, 2)}`);
}

/** What a request says in these fields, in their order. */
export function describeFields(body: Body, fields: Fields) {
  return Object.entries(fields).map(([name, { format, items }]) => {
    const value = body[name] === undefined ? 'not specified' : body[name];
    const isListOfRecords = Array.isArray(value) && items?.type === 'object';
    return sanitizeLog(name, isListOfRecords ? JSON.stringify(value) : value, format === 'path');
  });
}

const UNSAFE = /[^\w .-]/g;
const UNSAFE_IN_PATH = process.platform === 'win32' ? /[^\w .\-/:\\]/g : /[^\w .\-/]/g;

/** A value of megabytes would push everything else out of the log. */
const LONGEST_VALUE = 10_000;

/** `key="value"`, with nothing inside that could pass for another part of the log. */
export function sanitizeLog(key: string, value: unknown, isFilePath = false) {
  const text = asText(value)
    .slice(0, LONGEST_VALUE)
    .replace(/[\r\n]/g, '')
    .replace(isFilePath ? UNSAFE_IN_PATH : UNSAFE, escapeCharacter);
  return `${key.replace(/[^\w.-]/g, '_')}="${text}"`;
}

function escapeCharacter(character: string) {
  return `\\x${character.charCodeAt(0).toString(16).padStart(2, '0')}`;
}

/** Not `String`, which calls the `toString` that a script's record may have as a member. */
function asText(value: unknown): string {
  if (Array.isArray(value)) return value.map((element) => (element === null ? '' : asText(element))).join(',');
  return typeof value === 'object' && value !== null ? '[object Object]' : String(value);
}
