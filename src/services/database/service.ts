import { ENDPOINT } from '../../node/hub-client';

let isCleanedUp = false;

// The host opens the window on this line.
console.log(`Database server is listening on port ${ENDPOINT}`);

process.on('exit', cleanUp);
for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.on(signal, () => {
    cleanUp();
    process.exit(0);
  });
}

/** Also the last thing that runs when the supervisor has gone, so nothing in here may need a later turn. */
function cleanUp() {
  if (isCleanedUp) {
    console.log('Database cleanup already performed, skipping...');
    return;
  }
  isCleanedUp = true;
  console.log('Database cleanup completed successfully');
}
