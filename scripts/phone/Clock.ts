import { setImmediate } from 'node:timers/promises';

interface Task {
  at: number;
  every?: number;
  run: () => void;
}

/**
 * Simulated clock. It stands still while code is running, and jumps to the next timer when there is nothing left to do.
 * So no test waits for a delay, and a slow machine gets the same results.
 */
export class Clock {
  onFailure: (failure: unknown) => void = () => {};
  private lastId = 0;
  private readonly tasks = new Map<number, Task>();
  private readonly awaited = new Set<Promise<unknown>>();

  constructor(public now: number) {}

  /** Every delay takes at least a millisecond, so that a task which schedules itself again doesn't stop the clock. */
  after(ms: number, run: () => void, every?: number): number {
    this.lastId += 1;
    this.tasks.set(this.lastId, { at: this.now + Math.max(ms || 0, 1), run, every });
    return this.lastId;
  }

  cancel = (id: number) => void this.tasks.delete(id);
  stop = () => this.tasks.clear();

  /** Stops the clock until work outside the app's code is done, for example a request to the local backend. */
  waitFor<Result>(work: Promise<Result>): Promise<Result> {
    this.awaited.add(work);
    const forget = () => this.awaited.delete(work);
    work.then(forget, forget);
    return work;
  }

  /** Simulates that the phone sleeps. Its timers pause, so they are delayed by this time. */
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
