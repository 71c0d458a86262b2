/** Returns the date and time in Beijing that CLOCK_START sets, by default the current time. */
export function clockStart(): number {
  const { CLOCK_START: chosen } = process.env;
  if (!chosen) return Date.now();
  const start = Date.parse(`${chosen}+08:00`);
  if (Number.isNaN(start)) throw new Error(`CLOCK_START is "${chosen}". Write it as 2028-02-29T23:50`);
  return start;
}

/** Returns a clock that starts at CLOCK_START and runs on in real time. */
export function createStartedClock(): () => number {
  const lead = clockStart() - Date.now();
  return () => Date.now() + lead;
}
