import { spawn } from 'node:child_process';

export const port = Number(process.env.PORT ?? 4010);
export const portTaken = `Port ${port} is taken: choose another with PORT=${port + 1}`;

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
