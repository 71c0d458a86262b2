/** The mall's own time: it can run ahead of the machine's, so that a test sees an order expire or a month pass. */
export function createClock() {
  let ahead = 0;
  return {
    now: () => Date.now() + ahead,
    /** Time passes at once; it never goes back. */
    passTime(milliseconds: number) {
      ahead += milliseconds;
    },
  };
}
