/** Returns the time at which tests and the local backend start: `CLOCK_START` (Beijing time), or by default now. */
export function clockStart(): number {
  const { CLOCK_START: selected } = process.env;
  if (!selected) return Date.now();
  const start = Date.parse(`${selected}+08:00`);
  if (Number.isNaN(start)) throw new Error(`CLOCK_START is "${selected}". Write it as 2028-02-29T23:50`);
  return start;
}

/** Returns a clock that starts at `CLOCK_START` and then runs at normal speed. */
export function createRunningClock(): () => number {
  const lead = clockStart() - Date.now();
  return () => Date.now() + lead;
}
