import { isRecord } from '~/shared/is-record';

/** A field that the script left out is undefined; null counts as a value. */
export type Body = Record<string, unknown>;

/** By name, in the order of the log. */
export type Fields = Record<string, Schema>;

/** What a value may be, in the terms of the OpenAPI standard. */
export interface Schema {
  type?: 'string' | 'integer' | 'number' | 'boolean' | 'array' | 'object';
  /** The path of a file. */
  format?: 'path';
  description?: string;
  enum?: readonly unknown[];
  minimum?: number;
  maximum?: number;
  minItems?: number;
  default?: unknown;
  example?: unknown;
  items?: Schema;
  properties?: Fields;
  required?: readonly string[];
}

/** The fields of a body that holds only texts, as XML does, with the values that a JSON body would have. */
export function readTexts(body: Body, fields: Fields): Body {
  return Object.fromEntries(Object.entries(body).map(([name, value]) => [name, readText(value, fields[name] ?? {})]));
}

/** What can't be the value that is wanted stays as it is, for the route's own check to refuse. */
function readText(value: unknown, { type, items = {}, properties = {} }: Schema): unknown {
  if (type === 'array') {
    const elements = Array.isArray(value) ? value : value === '' ? [] : [value]; // a list of one looks like no list
    return elements.map((element) => readText(element, items));
  }
  if (Array.isArray(value)) return value.map((element) => readText(element, {}));
  if (isRecord(value)) return readTexts(value, properties);
  if (typeof value !== 'string' || type === 'string') return value;
  if (/^-?\d+(\.\d+)?$/.test(value)) return Number(value);
  return value === 'true' || value === 'false' ? value === 'true' : value;
}
