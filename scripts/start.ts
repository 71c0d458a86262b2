import { createBackend } from 'backend/server';
import { buildForBrowser } from './build';
import { createRunningClock } from './clockStart';
import { readArguments } from './commandLine';
import { openInBrowser, port, portTakenMessage } from './localServer';

const HELP = `npm start     builds the app and opens it in the browser, with a local backend

Environment variables:
  PORT=4010                      port of the local backend
  EXPO_PUBLIC_EDITION=web        builds the web edition instead of the Android app
  CLOCK_START=2028-02-29T23:50   date and time at which the backend starts, in Beijing time`;

/** Builds the app, and serves it with a local backend. */
async function start() {
  readArguments(HELP);
  console.log('Building the app ...');
  const backend = createBackend({ appDir: await buildForBrowser(), machine: createRunningClock() });
  const url = await backend.listen({ port, host: '127.0.0.1' });
  console.log(`曜岑商城 is open at ${url}`);
  openInBrowser(url);
}

start().catch((failure: NodeJS.ErrnoException) => {
  console.error(failure.code === 'EADDRINUSE' ? portTakenMessage : failure.message);
  process.exitCode = 1;
});
