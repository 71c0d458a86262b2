import { spawn } from 'node:child_process';
import { createServer } from 'node:net';

export const port = Number(process.env.PORT ?? 4010);
export const portTaken = `Port ${port} is taken: choose another with PORT=${port + 1}`;

export const freePort = () =>
  new Promise<number>((resolve) => {
    const server = createServer().listen(0, '127.0.0.1', () => {
      const address = server.address();
      server.close(() => resolve(typeof address === 'object' && address ? address.port : 0));
    });
  });

/** What others would see of a page's address; its host and its place in the history aside. */
export const shownAddress = (url: string) => url.replace(/^https?:\/\/[^/]+|#.*$/g, '');

const openers: Partial<Record<NodeJS.Platform, string[]>> = {
  darwin: ['open'],
  win32: ['cmd', '/c', 'start'],
  linux: ['xdg-open'],
};

/** Shows the address where there is a display. */
export function openInBrowser(address: string) {
  const { DISPLAY, WAYLAND_DISPLAY } = process.env;
  const opener = openers[process.platform];
  if (!opener || (process.platform === 'linux' && !DISPLAY && !WAYLAND_DISPLAY)) return;
  const [command, ...args] = opener;
  spawn(command, [...args, address], { stdio: 'ignore', detached: true })
    .on('error', () => {})
    .unref();
}
