import { createHttpApplication } from '../../node/http-service';
import type { HubClient } from '../../node/hub-client';
import { createRateLimiters, createRateLimitMiddleware } from './rate-limits';
import { serve } from './route';
import { routers } from './routes';

/** The HTTP application that carries out on the hub what scripts ask for. */
export function createApi(hub: HubClient) {
  const limiters = createRateLimiters();
  return createHttpApplication((application) => {
    for (const { name, routes } of routers) {
      const limit = createRateLimitMiddleware(limiters[`${name}RateLimiter`], `${name} service`);
      for (const route of routes) application.post(route.path, ...(route.isRetired ? [] : [limit]), serve(hub, route));
    }
  });
}
