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
