const TEXT = /"(?:[^"\\\p{Cc}]|\\(?:["\\/bfnrt]|u[\da-f]{4}))*"/iu;
const TOKEN = new RegExp(
  `${TEXT.source}|-?(?:0|[1-9]\\d*)(?:\\.\\d+)?(?:e[+-]?\\d+)?|true|false|null|[{}[\\],:]`,
  'iuy',
);
const BLANKS = /[ \t\r\n]*/y;

type Expected = 'value' | 'value or end' | 'name' | 'name or end' | 'colon' | 'next or end';

/** The line of a text from which on it is no JSON any more. The parser names a place only for some mistakes. */
export function findDamagedLine(text: string) {
  /** Lists and records that have begun. */
  const open: string[] = [];
  let expected: Expected = 'value';
  let position = 0;
  const read = (what: RegExp) => {
    what.lastIndex = position;
    return what.exec(text)?.[0] ?? '';
  };
  for (;;) {
    position += read(BLANKS).length;
    const token = read(TOKEN);
    const next = findNext(expected, token, open);
    if (!next) return text.slice(0, position).split('\n').length;
    expected = next;
    position += token.length;
  }
}

/** What may follow the token; undefined where it can't stand. */
function findNext(expected: Expected, token: string, open: string[]): Expected | undefined {
  const isRecord = open.at(-1) === '{';
  if (token === '') return undefined;
  if (token === ':') return expected === 'colon' ? 'value' : undefined;
  if (token === ',') return expected === 'next or end' && open.length > 0 ? (isRecord ? 'name' : 'value') : undefined;
  if (token === '}' || token === ']') {
    if (!expected.endsWith('or end') || open.pop() !== (token === '}' ? '{' : '[')) return undefined;
    return 'next or end';
  }
  if (expected.startsWith('name')) return token.startsWith('"') ? 'colon' : undefined;
  if (!expected.startsWith('value')) return undefined;
  if (token !== '{' && token !== '[') return 'next or end';
  open.push(token);
  return token === '{' ? 'name or end' : 'value or end';
}
