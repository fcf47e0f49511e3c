import { expect, it } from 'vitest';
import { FunctionId } from './enums';
import type { LastReport } from './hub-reports';
import { LastReports } from './last-reports';
import { hubMessages } from './messages';

it('keeps few answers of a program that comes as another client for each request', () => {
  const reports = new LastReports();
  const answers = Array.from({ length: 1_000 }, (_, client): LastReport => {
    const answer = { rc: 0, id: FunctionId.Emulator1, now: '', askedBy: `client ${client}` };
    return [hubMessages.VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS_NOT_DONE, answer];
  });
  for (const answer of answers) reports.keep(answer);
  const kept = reports.list(() => true);
  expect(kept.length).toBeLessThan(100);
  expect(kept).toEqual(answers.slice(-kept.length));
});
