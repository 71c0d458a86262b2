import { spawn } from 'node:child_process';
import { setTimeout as sleep } from 'node:timers/promises';
import { readArguments } from './commandLine';
import { findFreePort, openInBrowser, port, portTakenMessage } from './localServer';
import { offline } from './steps';

const HELP = `npm run dev     like npm start, but the app and the local backend reload when you save a file

Environment variables:
  PORT=4010                 port of the local backend
  EXPO_PUBLIC_EDITION=web   runs the web edition instead of the Android app`;

const isUp = (url: string) =>
  fetch(url).then(
    () => true,
    () => false,
  );

async function waitUntilUp(url: string) {
  while (!(await isUp(url))) await sleep(200);
}

const startProcess = (command: string, args: string[], env: Record<string, string>) =>
  spawn(command, args, {
    env: { ...process.env, ...offline, EXPO_PUBLIC_BACKEND_URL: '', ...env },
    stdio: ['ignore', 'inherit', 'inherit'],
  });

/** Starts Metro, and the local backend as a proxy in front of it. Both reload when a file is saved. */
async function startDevelopment() {
  readArguments(HELP);
  const url = `http://127.0.0.1:${port}`;
  if (await isUp(url)) throw new Error(portTakenMessage);
  const bundlerPort = await findFreePort();
  const bundler = `http://127.0.0.1:${bundlerPort}`;
  const children = [
    startProcess('expo', ['start', '--localhost', '--port', String(bundlerPort)], {}),
    startProcess('tsx', ['watch', '--clear-screen=false', 'backend/main.ts'], {
      PORT: String(port),
      BUNDLER: bundler,
    }),
  ];
  const stop = () => {
    for (const child of children) child.kill();
    process.exit();
  };
  for (const child of children) child.on('exit', stop);
  process.on('SIGINT', stop);
  process.on('SIGTERM', stop);

  await Promise.all([waitUntilUp(bundler), waitUntilUp(url)]);
  console.log(`\n曜岑商城 follows your changes at ${url}\n`);
  openInBrowser(url);
}

startDevelopment().catch((failure: Error) => {
  console.error(failure.message);
  process.exitCode = 1;
});
