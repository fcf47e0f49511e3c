import { createServer } from 'node:http';
import { listen } from '~/node/http-service';
import { socket } from '~/node/hub-client';
import { DEFAULT_API_PORT } from '~/shared/constants';
import type { HubClientInfo } from '~/shared/hub-events';
import { createApi } from './application';

socket.auth = { role: 'rest-api' } satisfies HubClientInfo;

listen(createServer(createApi(socket)), {
  service: 'API',
  port: Number(process.env.VEXA_API_PORT || DEFAULT_API_PORT),
  shownHost: 'localhost',
});
