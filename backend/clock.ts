/** The mall's own time: it can run ahead of the machine's, so that a test sees an order expire or a month pass. */
export function createClock(machine: () => number) {
  let ahead = 0;
  return {
    now: () => machine() + ahead,
    /** Time passes at once; it never goes back. */
    passTime(milliseconds: number) {
      ahead += milliseconds;
    },
  };
}
