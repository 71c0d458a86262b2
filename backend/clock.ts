/**
 * The server's clock. It can run ahead of this machine's clock, so that tests can let an order expire or a month pass.
 */
export function createClock(machine: () => number) {
  let ahead = 0;
  return {
    now: () => machine() + ahead,
    /** Moves the clock forward. It can't be moved back. */
    passTime(milliseconds: number) {
      ahead += milliseconds;
    },
  };
}
