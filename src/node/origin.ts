import type { IncomingHttpHeaders } from 'node:http';

/** The services answer programs, and the application's own page: no other site open in a browser. */

/** Set by the host before it starts the services. */
export const PAGE_ORIGIN_VARIABLE = 'VEXA_PAGE_ORIGIN';

/** Like a program, a foreign page names no origin when it only loads something, but then the browser tells. */
export function isSenderAllowed({ origin, 'sec-fetch-site': site }: IncomingHttpHeaders) {
  return origin === undefined ? site !== 'cross-site' : origin === process.env[PAGE_ORIGIN_VARIABLE];
}

/**
 * A page can have its own name point to this machine, and then it asks as one of the machine's own would. A program that
 * names no host is old and no browser.
 */
export function isMeantForThisMachine({ host = 'localhost' }: IncomingHttpHeaders) {
  return /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/i.test(host);
}
