import { afterEach, expect, it, vi } from 'vitest';
import { getLocalDate, getLocalTimestamp } from './local-time';

afterEach(() => vi.unstubAllEnvs());

it.each([
  { instant: '2025-03-05T08:05:03.042Z', leftover: 7, date: '2025-03-05', time: '09:05:03.042007' },
  { instant: '2025-03-05T08:05:03.042Z', leftover: undefined, date: '2025-03-05', time: '09:05:03.042000' },
  { instant: '2025-12-31T23:00:00.000Z', leftover: 250, date: '2026-01-01', time: '00:00:00.000250' },
  // Clocks go forward at one of these seconds, and back at the other
  { instant: '2025-03-30T00:59:59.999Z', leftover: 999, date: '2025-03-30', time: '01:59:59.999999' },
  { instant: '2025-03-30T01:00:00.000Z', leftover: 0, date: '2025-03-30', time: '03:00:00.000000' },
  { instant: '2025-10-26T00:59:59.000Z', leftover: 0, date: '2025-10-26', time: '02:59:59.000000' },
  { instant: '2025-10-26T01:00:00.000Z', leftover: 0, date: '2025-10-26', time: '02:00:00.000000' },
])('reads the local clock at $instant', ({ instant, leftover, date, time }) => {
  vi.stubEnv('TZ', 'Europe/Berlin');
  expect(getLocalDate(new Date(instant))).toBe(date);
  expect(getLocalTimestamp(new Date(instant), leftover)).toBe(time);
});
