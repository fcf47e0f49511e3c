import { createServer, request, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { createHttpApplication, httpError } from './http-service';
import { PAGE_ORIGIN_VARIABLE } from './origin';

let server: Server;
let address: string;
beforeAll(async () => {
  vi.stubEnv(PAGE_ORIGIN_VARIABLE, 'http://127.0.0.1:9999');
  vi.spyOn(process.stdout, 'write').mockReturnValue(true);
  const application = createHttpApplication((routes) => {
    routes.post('/echo', ({ body }, response) => void response.json({ body }));
    routes.post('/fail', () => {
      throw new Error('Out of order');
    });
    routes.post('/busy', (_request, _response, next) => next(httpError(409, 'Busy')));
  });
  server = createServer(application);
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => {
  server.close();
  vi.unstubAllEnvs();
  vi.restoreAllMocks();
});

const json = 'application/json';
const xml = 'application/xml';
const form = 'application/x-www-form-urlencoded';
const noFields = { error: 400, message: 'The body holds no fields that can be read. Send a JSON object.' };

it.each([
  ['/echo', json, '{"id":"home"}', 200, { body: { id: 'home' } }],
  ['/echo', form, 'id=home&a[b]=1', 200, { body: { id: 'home', 'a[b]': '1' } }],
  ['/echo', xml, '<?xml version="1.0"?><request><id>home</id></request>', 200, { body: { id: 'home' } }],
  // Whatever a client calls it
  ['/echo', form, ' {"id":"a=b"}', 200, { body: { id: 'a=b' } }],
  ['/echo', xml, '{"id":"home"}', 200, { body: { id: 'home' } }],
  ['/echo', 'text/plain', '\ufeff\n{"id":"home"}', 200, { body: { id: 'home' } }],
  ['/echo', form, '', 200, { body: {} }],
  ['/echo', xml, '<?xml version="1.0"?><request xmlns="urn:bench"/>', 200, { body: {} }],
  ['/echo', 'text/plain', 'id=home', 400, noFields],
  ['/echo', form, '"id":"home"', 400, noFields],
  ['/echo', json, '[{"id":"home"}]', 400, noFields],
  ['/echo', xml, '<id>home</id>', 400, noFields],
  ['/echo', xml, '<request id="home"/>', 400, noFields],
  ['/echo', xml, '<request><id value="home"/></request>', 400, noFields],
  ['/echo', 'application/octet-stream', 'home', 400, noFields],
  ['/echo', 'application/octet-stream', 'x'.repeat(2 ** 21 + 1), 413, { error: 413, message: expect.any(String) }],
  [
    '/echo',
    json,
    `{"a":${'['.repeat(100_000)}${']'.repeat(100_000)}}`,
    400,
    { error: 400, message: expect.any(String) },
  ],
  ['/echo', xml, '<a><part>0x74</part><pm>1</pm></a>', 200, { body: { part: '0x74', pm: '1' } }],
  ['/echo', json, '{"id":', 400, { error: 400, message: expect.stringContaining('JSON') }],
  ['/echo', xml, '<request>', 400, { error: 400, message: expect.any(String) }],
  ['/none', json, '{}', 404, { error: 404, message: 'Not Found' }],
  ['/busy', json, '{}', 409, { error: 409, message: 'Busy' }],
  ['/fail', json, '{}', 500, { error: 500, message: 'Out of order' }],
])('answers %s with a body of %s', async (path, type, body, status, answer) => {
  const response = await fetch(address + path, { method: 'POST', headers: { 'content-type': type }, body });
  expect([response.status, await response.json()]).toEqual([status, answer]);
});

it.each<{ headers: Record<string, string>; status: number }>([
  { headers: { origin: 'http://127.0.0.1:9999' }, status: 200 },
  { headers: { origin: 'https://elsewhere.example' }, status: 403 },
  { headers: { origin: 'null' }, status: 403 },
  // A browser names no origin when a page loads a picture, or when the user types an address.
  { headers: { 'sec-fetch-site': 'cross-site' }, status: 403 },
  { headers: { 'sec-fetch-site': 'none' }, status: 200 },
])('answers a request with $headers with $status', async ({ headers, status }) => {
  expect(await statusFor('/echo', headers)).toBe(status);
});

/** `fetch` sets some of these headers by itself. */
function statusFor(path: string, headers: Record<string, string>) {
  return new Promise((resolve) => {
    request(address + path, { method: 'POST', headers }, (response) => resolve(response.resume().statusCode)).end();
  });
}
