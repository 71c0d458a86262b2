import { spawn } from 'node:child_process';
import { setTimeout as sleep } from 'node:timers/promises';
import { freePort, openInBrowser, port, portTaken } from './address';
import { offline } from './steps';

const isUp = (address: string) =>
  fetch(address).then(
    () => true,
    () => false,
  );

async function untilUp(address: string) {
  while (!(await isUp(address))) await sleep(200);
}

const begin = (command: string, args: string[], env: Record<string, string>) =>
  spawn(command, args, {
    env: { ...process.env, ...offline, EXPO_PUBLIC_MALL: '', ...env },
    stdio: ['ignore', 'inherit', 'inherit'],
  });

/** The bundler and, before it, the mall: both follow every save. */
async function develop() {
  const address = `http://127.0.0.1:${port}`;
  if (await isUp(address)) throw new Error(portTaken);
  const bundlerPort = await freePort();
  const bundler = `http://127.0.0.1:${bundlerPort}`;
  const children = [
    begin('expo', ['start', '--localhost', '--port', String(bundlerPort)], {}),
    begin('tsx', ['watch', '--clear-screen=false', 'backend/main.ts'], {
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

  await Promise.all([untilUp(bundler), untilUp(address)]);
  console.log(`\n曜岑商城 follows your changes at ${address}\n`);
  openInBrowser(address);
}

develop().catch((failure: Error) => {
  console.error(failure.message);
  process.exitCode = 1;
});
