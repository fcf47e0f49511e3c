import type { StorageMessage } from '~/shared/event-storage';
import type { Hub } from './requests';

/**
 * Takes clients out of those who get a message to everybody. `except` is called once for each message, right before that
 * goes out, and answers their ids, or rooms that they have joined.
 */
export function leaveOut(hub: Hub, except: (message: StorageMessage) => string[]) {
  const { adapter } = hub.sockets;
  const broadcast = adapter.broadcast.bind(adapter);
  adapter.broadcast = (packet, options) =>
    broadcast(packet, { ...options, except: new Set([...(options.except ?? []), ...except(packet.data)]) });
}
