import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { generateOutputFileName } from './output-names';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2024, 0, 5, 9, 4, 7) });
});
afterEach(() => {
  vi.useRealTimers();
});

it.each([
  ['My  Bus\tTest', 'my-bus-test'],
  ['Untitled_Project', 'untitled_project'],
  [' edge ', '-edge-'],
  ['', ''],
  [undefined, ''],
  ['../../etc\\passwd', '..-..-etc-passwd'],
  ['Door: "left"? <A|B>*', 'door-left-a-b-'],
])('names the export of project %j', (project, part) => {
  const folder = join('exports', 'bus');
  expect(generateOutputFileName('mon-events', project, `${folder}/./`, '.csv')).toBe(
    join(folder, `mon-events-${part}-20240105-090407.csv`),
  );
});

it('gives the bare name without an export folder', () => {
  expect(generateOutputFileName('export-regs', 'a', '', '.json')).toBe('export-regs-a-20240105-090407.json');
});
