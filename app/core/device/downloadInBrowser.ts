import { wait } from 'app/core/wait';

/** Pause after each download, because Safari drops a file if the next one follows too soon. */
const PAUSE_MS = 1000;

let queue: Promise<unknown> = Promise.resolve();

/** Makes the browser save the file at this URL, one file at a time. Resolves when the next download may start. */
export function downloadInBrowser(url: string, fileName: string): Promise<unknown> {
  queue = queue.then(() => {
    const link = document.createElement('a');
    link.href = url;
    link.download = fileName;
    link.click();
    return wait(PAUSE_MS);
  });
  return queue;
}
