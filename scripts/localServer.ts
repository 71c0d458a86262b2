import { spawn } from 'node:child_process';
import { createServer } from 'node:net';

export const port = Number(process.env.PORT ?? 4010);
export const portTakenMessage = `Port ${port} is in use. Choose another one, for example PORT=${port + 1}`;

export const findFreePort = () =>
  new Promise<number>((resolve) => {
    const server = createServer().listen(0, '127.0.0.1', () => {
      const url = server.address();
      server.close(() => resolve(typeof url === 'object' && url ? url.port : 0));
    });
  });

/** Returns the path and query of a URL, without the host and the hash. The hash is the number of the history entry. */
export const getVisibleUrl = (url: string) => url.replace(/^https?:\/\/[^/]+|#.*$/g, '');

const openers: Partial<Record<NodeJS.Platform, string[]>> = {
  darwin: ['open'],
  win32: ['cmd', '/c', 'start'],
  linux: ['xdg-open'],
};

/** Opens the URL in the default browser, if there is a display. */
export function openInBrowser(url: string) {
  const { DISPLAY, WAYLAND_DISPLAY } = process.env;
  const opener = openers[process.platform];
  if (!opener || (process.platform === 'linux' && !DISPLAY && !WAYLAND_DISPLAY)) return;
  const [command, ...args] = opener;
  spawn(command, [...args, url], { stdio: 'ignore', detached: true })
    .on('error', () => {})
    .unref();
}
