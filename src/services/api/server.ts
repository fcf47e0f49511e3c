import { createServer } from 'node:http';
import type { Router } from 'express';
import { createHttpApplication, listen } from '../../node/http-service';

/** Mounted in this order. */
const routers: [path: string, router: Router][] = [];

const application = createHttpApplication((application) => {
  for (const [path, router] of routers) application.use(path, router);
});

listen(createServer(application), {
  service: 'API',
  port: Number(process.env.VEXA_API_PORT || 1885),
  shownHost: 'localhost',
});
