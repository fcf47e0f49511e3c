import { Validator } from '@seriousme/openapi-schema-validator';
import { expect, it } from 'vitest';
import { describeApi } from './description';

/** Shipped with the application. After a change of the routes, `-u` writes it anew. */
const DOCUMENT = '../../../extras/docs/Vexa_Analyzer_Studio_REST_API.json';

it('ships a description of the routes as they are, which other tools can read', async () => {
  const text = `${JSON.stringify(describeApi(), null, 2)}\n`;
  expect(await new Validator().validate(JSON.parse(text))).toEqual({ valid: true });
  await expect(text).toMatchFileSnapshot(DOCUMENT);
});
