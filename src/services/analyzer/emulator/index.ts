import type { RequestHandlers } from '~/services/analyzer/requests';
import { emulatorControlHandlers } from './control';
import { ethernetTunnelHandlers } from './ethernet-requests';
import { peripheralHandlers } from './peripherals';
import { registerHandlers } from './registers';
import { spiOwnerHandlers } from './spi-owner';
import { spiResponderHandlers } from './spi-responder';

/** Everything that clients ask of emulators, but for their audio. */
export const emulatorHandlers = {
  ...emulatorControlHandlers,
  ...registerHandlers,
  ...peripheralHandlers,
  ...ethernetTunnelHandlers,
  ...spiResponderHandlers,
  ...spiOwnerHandlers,
} satisfies Partial<RequestHandlers>;
