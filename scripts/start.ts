import { createMall } from 'backend/server';
import { openInBrowser, port, portTaken } from './address';
import { buildForBrowser } from './build';
import { createStartedClock } from './clockStart';

/** The app as it is, and its mall, for people. */
async function start() {
  console.log('Building the app ...');
  const mall = createMall({ appDir: await buildForBrowser(), machine: createStartedClock() });
  const address = await mall.listen({ port, host: '127.0.0.1' });
  console.log(`曜岑商城 is open at ${address}`);
  openInBrowser(address);
}

start().catch((failure: NodeJS.ErrnoException) => {
  console.error(failure.code === 'EADDRINUSE' ? portTaken : failure.message);
  process.exitCode = 1;
});
