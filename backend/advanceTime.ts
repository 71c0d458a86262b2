/**
 * Advances the clock of this browser page or process. It also runs inside browser pages, as source text, so it can't
 * use imports or anything else from outside the function.
 */
export function advanceTime(milliseconds: number) {
  const { now } = Date;
  Date.now = () => now() + milliseconds;
  globalThis.Date = new Proxy(Date, {
    construct: (date, given) => Reflect.construct(date, given.length ? given : [date.now()]),
  });
}
