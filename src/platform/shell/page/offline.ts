/**
 * When the computer loses its network, socket.io would leave the hub, which is on this machine and stays in reach. Imported
 * before socket.io, since the window calls its listeners in their order.
 */
addEventListener('offline', (event) => event.stopImmediatePropagation());
