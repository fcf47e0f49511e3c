import { APP_VERSION } from '~/shared/constants';
import type { Route } from './route';
import { routers } from './routes';
import type { Fields, Schema } from './schema';

const ERROR = { $ref: '#/components/schemas/Error' };

/** The API in the terms of the OpenAPI standard, for the documents that come with the application. */
export function describeApi() {
  const routes = routers.flatMap(({ title, routes }) =>
    routes.map((route) => [route.path, describeRoute(title, route)]),
  );
  return {
    openapi: '3.0.0',
    info: {
      title: 'Vexa Analyzer Studio REST API',
      version: APP_VERSION,
      description:
        'Drives the running application from scripts. Name files by their whole paths: relative ones count from the folder of the application, not of the script.',
    },
    servers: [{ url: 'http://localhost:1885', description: 'The port may be another one: see the user guide.' }],
    security: [], // it knows no login
    tags: routers.map(({ title, description }) => ({ name: title, description })),
    paths: Object.fromEntries(routes),
    components: {
      schemas: {
        Error: {
          type: 'object',
          required: ['error', 'message'],
          properties: {
            error: { type: 'number', description: 'HTTP status code' },
            message: { type: 'string', description: 'Human-readable error description' },
          },
        },
      },
      responses: {
        Refused: describeError('An argument is wrong, or the analyzer could not do it.'),
        TooManyRequests: describeError('Too many requests at once.'),
        Unavailable: describeError(
          'The analyzer service or the window of the application is out of reach or not done with an earlier request, and nothing was done; or no answer came in time, and the request may still be carried out.',
        ),
      },
    },
  };
}

function describeError(description: string) {
  return { description, content: { 'application/json': { schema: ERROR } } };
}

function describeRoute(tag: string, { operationId, summary, description, fields, required, reply, isRetired }: Route) {
  const done = describeRecord({ status: { type: 'string', enum: ['SUCCESS'] }, ...reply }, ['status']);
  return {
    post: {
      tags: [tag],
      operationId,
      summary,
      description,
      deprecated: isRetired,
      requestBody: fields && {
        required: required !== undefined,
        content: { 'application/json': { schema: describeRecord(fields, required) } },
      },
      responses: {
        ...(!isRetired && { 200: { description: 'Done.', content: { 'application/json': { schema: done } } } }),
        400: { $ref: '#/components/responses/Refused' },
        ...(!isRetired && {
          429: { $ref: '#/components/responses/TooManyRequests' },
          503: { $ref: '#/components/responses/Unavailable' },
        }),
      },
    },
  };
}

function describeRecord(properties: Fields, required?: readonly string[]): Schema {
  return { type: 'object', required, properties };
}
