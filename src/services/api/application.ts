import { createHttpApplication } from '~/node/http-service';
import type { HubClient } from '~/node/hub-client';
import { createRateLimiters, createRateLimitMiddleware } from './rate-limits';
import { serve } from './route';
import { routers } from './routes';

/** The hub answers a moment after this service has started. Who asks at once need not hear that it is out of reach. */
const LONGEST_START_MS = 10_000;

/** The HTTP application that carries out on the hub what scripts ask for. */
export function createApi(hub: HubClient) {
  const limiters = createRateLimiters();
  const isStarted = new Promise<void>((resolve) => {
    if (hub.connected) return resolve();
    hub.once('connect', resolve);
    setTimeout(resolve, LONGEST_START_MS);
  });
  return createHttpApplication((application) => {
    application.use((_request, _response, next) => void isStarted.then(() => next()));
    for (const { name, routes } of routers) {
      const limit = createRateLimitMiddleware(limiters[`${name}RateLimiter`], `${name} service`);
      for (const route of routes) application.post(route.path, ...(route.isRetired ? [] : [limit]), serve(hub, route));
    }
  });
}
