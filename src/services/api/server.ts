import { createServer } from 'node:http';
import { listen } from '~/node/http-service';
import { socket } from '~/node/hub-client';
import { createApi } from './application';

listen(createServer(createApi(socket)), {
  service: 'API',
  port: Number(process.env.VEXA_API_PORT || 1885),
  shownHost: 'localhost',
});
