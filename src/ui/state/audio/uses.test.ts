import { expect, it } from 'vitest';
import { RouteTypes } from '~/shared/enums';
import { getRouteMaxChannels } from './uses';

it.each([
  { route: RouteTypes.LINE_IN_OUT, rate: 96_000, bits: 32, channels: 2 },
  { route: RouteTypes.USB, rate: 96_000, bits: 32, channels: 16 },
  { route: RouteTypes.USB, rate: 96_000, bits: 24, channels: 32 },
  { route: RouteTypes.FILE, rate: 96_000, bits: 32, channels: 16 },
])('route $route has $channels channels at $rate Hz and $bits bits', ({ route, rate, bits, channels }) => {
  expect(getRouteMaxChannels(route, rate, bits)).toBe(channels);
});
