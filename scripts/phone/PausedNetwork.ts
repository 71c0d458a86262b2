import type { Line } from './device';

/** A line on which the answers to one call wait: the mall has done its work, and the phone doesn't know. */
export class PausedNetwork {
  /** How often the mall has done it. */
  done = 0;
  private call?: string;
  private answers: (() => void)[] = [];

  readonly carry: Line = async ({ method, path, status }) => {
    if (method === 'GET' || !this.call || !path.split('?')[0].endsWith(this.call)) return 'whole';
    if (status < 300) this.done += 1;
    await new Promise<void>((arrive) => this.answers.push(arrive));
    return 'whole';
  };

  hold(call: string) {
    this.call = call;
    this.done = 0;
  }

  /** What is called from here on is answered at once. */
  holdNoMore() {
    this.call = undefined;
  }

  letGo() {
    this.holdNoMore();
    for (const arrive of this.answers.splice(0)) arrive();
  }
}
