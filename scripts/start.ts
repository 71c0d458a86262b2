import { createBackend } from 'backend/server';
import { buildForBrowser } from './build';
import { createStartedClock } from './clockStart';
import { openInBrowser, port, portTakenMessage } from './localServer';

/** The app as it is, and its mall, for people. */
async function start() {
  console.log('Building the app ...');
  const backend = createBackend({ appDir: await buildForBrowser(), machine: createStartedClock() });
  const url = await backend.listen({ port, host: '127.0.0.1' });
  console.log(`曜岑商城 is open at ${url}`);
  openInBrowser(url);
}

start().catch((failure: NodeJS.ErrnoException) => {
  console.error(failure.code === 'EADDRINUSE' ? portTakenMessage : failure.message);
  process.exitCode = 1;
});
