import { isRecord } from '~/shared/is-record';

/**
 * What was stored, as far as each value is of the same kind as in the sample; `instead` answers for the others, such as a
 * null where a text belongs. Whatever the sample doesn't know comes along as it is, also from later versions.
 */
export function fitTo<Sample>(sample: Sample, stored: unknown, instead = (part: unknown) => part): Sample {
  const take = (part: unknown, value: unknown): unknown => {
    if (part === undefined) return value;
    if (Array.isArray(part)) {
      return Array.isArray(value) ? value.map((each, index) => take(part[index] ?? part[0], each)) : instead(part);
    }
    if (isRecord(part)) return isRecord(value) ? mapFields(value, (each, key) => take(part[key], each)) : instead(part);
    return typeof value === typeof part && !Number.isNaN(value) ? value : instead(part);
  };
  return take(sample, stored) as Sample;
}

/** The same lists and records without a value in them. */
export function hollow(part: unknown): unknown {
  if (Array.isArray(part)) return part.map(hollow);
  return isRecord(part) ? mapFields(part, hollow) : undefined;
}

function mapFields(record: Record<string, unknown>, change: (value: unknown, key: string) => unknown) {
  return Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value, key)]));
}
