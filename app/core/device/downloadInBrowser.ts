import { wait } from 'app/core/wait';

/** Safari forgets a file when the next one comes before it has taken it. */
const TAKING_MS = 1000;

let turn: Promise<unknown> = Promise.resolve();

/** Has the browser save what is at the address, one file after the other; goes on when it has taken this one. */
export function downloadInBrowser(address: string, fileName: string): Promise<unknown> {
  turn = turn.then(() => {
    const link = document.createElement('a');
    link.href = address;
    link.download = fileName;
    link.click();
    return wait(TAKING_MS);
  });
  return turn;
}
