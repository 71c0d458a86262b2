/**
 * Moves the clock of the caller's page or process by so many milliseconds, relative to its current time. It also runs in
 * browser pages, so it can't use anything from outside.
 */
export function advanceTime(milliseconds: number) {
  const { now } = Date;
  Date.now = () => now() + milliseconds;
  globalThis.Date = new Proxy(Date, {
    construct: (date, given) => Reflect.construct(date, given.length ? given : [date.now()]),
  });
}
