import { spawn } from 'node:child_process';
import { createServer } from 'node:net';

export const port = Number(process.env.PORT ?? 4010);
export const portTakenMessage = `Port ${port} is taken: choose another with PORT=${port + 1}`;

export const findFreePort = () =>
  new Promise<number>((resolve) => {
    const server = createServer().listen(0, '127.0.0.1', () => {
      const url = server.address();
      server.close(() => resolve(typeof url === 'object' && url ? url.port : 0));
    });
  });

/** What others would see of a page's address; its host and its place in the history aside. */
export const getVisibleUrl = (url: string) => url.replace(/^https?:\/\/[^/]+|#.*$/g, '');

const openers: Partial<Record<NodeJS.Platform, string[]>> = {
  darwin: ['open'],
  win32: ['cmd', '/c', 'start'],
  linux: ['xdg-open'],
};

/** Shows the address where there is a display. */
export function openInBrowser(url: string) {
  const { DISPLAY, WAYLAND_DISPLAY } = process.env;
  const opener = openers[process.platform];
  if (!opener || (process.platform === 'linux' && !DISPLAY && !WAYLAND_DISPLAY)) return;
  const [command, ...args] = opener;
  spawn(command, [...args, url], { stdio: 'ignore', detached: true })
    .on('error', () => {})
    .unref();
}
