import { spawn } from 'node:child_process';
import { setTimeout as sleep } from 'node:timers/promises';
import { findFreePort, openInBrowser, port, portTakenMessage } from './localServer';
import { offline } from './steps';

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
    env: { ...process.env, ...offline, EXPO_PUBLIC_MALL: '', ...env },
    stdio: ['ignore', 'inherit', 'inherit'],
  });

/** The bundler and, before it, the mall: both follow every save. */
async function startDevelopment() {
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
