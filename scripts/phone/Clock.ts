import { setImmediate } from 'node:timers/promises';

interface Task {
  at: number;
  every?: number;
  run: () => void;
}

/**
 * The phone's time. It stands still while there is something to do, and goes on at once when nothing is: no check waits
 * for a delay, and a slow machine changes nothing.
 */
export class Clock {
  onFailure: (failure: unknown) => void = () => {};
  private lastId = 0;
  private readonly tasks = new Map<number, Task>();
  private readonly awaited = new Set<Promise<unknown>>();

  constructor(public now: number) {}

  /** Every wait takes some time: a task that calls itself for ever doesn't stop the clock. */
  after(ms: number, run: () => void, every?: number): number {
    this.lastId += 1;
    this.tasks.set(this.lastId, { at: this.now + Math.max(ms || 0, 1), run, every });
    return this.lastId;
  }

  cancel = (id: number) => void this.tasks.delete(id);
  stop = () => this.tasks.clear();

  /** Time stands still until this work outside the script is done. */
  waitFor<Result>(work: Promise<Result>): Promise<Result> {
    this.awaited.add(work);
    const forget = () => this.awaited.delete(work);
    work.then(forget, forget);
    return work;
  }

  /** The phone sleeps, and its timers with it: later none of them is nearer to its end. */
  sleep(ms: number) {
    this.now += ms;
    for (const task of this.tasks.values()) task.at += ms;
  }

  async pass(ms: number) {
    const end = this.now + ms;
    for (;;) {
      do {
        await Promise.allSettled(this.awaited);
        await setImmediate();
      } while (this.awaited.size > 0);
      const [id, next] = [...this.tasks].reduce(
        (first, one) => (one[1].at < first[1].at ? one : first),
        [0, { at: Number.POSITIVE_INFINITY, run() {} } as Task],
      );
      if (next.at > end) break;
      this.now = next.at;
      if (next.every === undefined) this.tasks.delete(id);
      else next.at += Math.max(next.every, 1);
      try {
        next.run();
      } catch (failure) {
        this.onFailure(failure);
      }
    }
    this.now = end;
  }
}
