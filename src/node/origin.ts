/** The services answer programs, which send no `Origin`, and the application's own page: no other site open in a browser. */

/** Set by the host before it starts the services. */
export const PAGE_ORIGIN_VARIABLE = 'VEXA_PAGE_ORIGIN';

export function isOriginAllowed(origin: string | undefined) {
  return origin === undefined || origin === process.env[PAGE_ORIGIN_VARIABLE];
}
