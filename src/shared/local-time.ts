/** The calendar date in the computer's time zone, as YYYY-MM-DD. */
export function getLocalDate(instant: Date): string {
  return `${instant.getFullYear()}-${digits(instant.getMonth() + 1, 2)}-${digits(instant.getDate(), 2)}`;
}

/** The time of day in the computer's time zone, as HH:MM:SS.mmmuuu: a `Date` knows no microseconds, so they come apart. */
export function getLocalTimestamp(instant: Date, leftoverUsecs = 0): string {
  return timeOfDay(
    instant.getHours(),
    instant.getMinutes(),
    instant.getSeconds(),
    instant.getMilliseconds(),
    leftoverUsecs,
  );
}

export function timeOfDay(hours: number, minutes: number, seconds: number, ms: number, us: number): string {
  return `${digits(hours, 2)}:${digits(minutes, 2)}:${digits(seconds, 2)}.${digits(ms, 3)}${digits(Math.round(us), 3)}`;
}

function digits(value: number, count: number) {
  return String(value).padStart(count, '0');
}
