import type { IncomingHttpHeaders } from 'node:http';

/** The services answer programs, and the application's own page: no other site open in a browser. */

/** Set by the host before it starts the services. */
export const PAGE_ORIGIN_VARIABLE = 'VEXA_PAGE_ORIGIN';

/** Like a program, a foreign page names no origin when it only loads something, but then the browser tells. */
export function isSenderAllowed({ origin, 'sec-fetch-site': site }: IncomingHttpHeaders) {
  return origin === undefined ? site !== 'cross-site' : origin === process.env[PAGE_ORIGIN_VARIABLE];
}
