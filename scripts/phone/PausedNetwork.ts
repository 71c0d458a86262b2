import type { NetworkDelivery } from './device';

/** A line on which the answers to one call wait: the mall has done its work, and the phone doesn't know. */
export class PausedNetwork {
  /** How often the mall has done it. */
  executedCount = 0;
  private call?: string;
  private answers: (() => void)[] = [];

  readonly deliver: NetworkDelivery = async ({ method, path, status }) => {
    if (method === 'GET' || !this.call || !path.split('?')[0].endsWith(this.call)) return 'whole';
    if (status < 300) this.executedCount += 1;
    await new Promise<void>((arrive) => this.answers.push(arrive));
    return 'whole';
  };

  pause(call: string) {
    this.call = call;
    this.executedCount = 0;
  }

  /** What is called from here on is answered at once. */
  stopPausing() {
    this.call = undefined;
  }

  release() {
    this.stopPausing();
    for (const arrive of this.answers.splice(0)) arrive();
  }
}
