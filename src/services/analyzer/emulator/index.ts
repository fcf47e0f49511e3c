import type { RequestHandlers } from '../requests';
import { emulatorControlHandlers, stopEmulatorPollers } from './control';
import { ethernetTunnelHandlers } from './ethernet-requests';
import { peripheralHandlers } from './peripherals';
import { registerHandlers } from './registers';
import { emulatorSpiOwner, spiOwnerHandlers } from './spi-owner';
import { emulatorSpiResponder, spiResponderHandlers } from './spi-responder';

/** Everything that clients ask of emulators, but for their audio. */
export const emulatorHandlers = {
  ...emulatorControlHandlers,
  ...registerHandlers,
  ...peripheralHandlers,
  ...ethernetTunnelHandlers,
  ...spiResponderHandlers,
  ...spiOwnerHandlers,
} satisfies Partial<RequestHandlers>;

/** The analyzer has gone: stops what runs for the emulators and forgets their status pollers. */
export function stopEmulatorJobs() {
  stopEmulatorPollers();
  emulatorSpiResponder.stopAll();
  emulatorSpiOwner.stopAll();
}
