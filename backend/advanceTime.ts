/**
 * Moves the clock of the caller's page or process by so many milliseconds, relative to its current time. It also runs in
 * browser pages, so it can't use anything from outside.
 */
export function advanceTime(milliseconds: number) {
  const now = () => previous.now() + milliseconds;
  const previous = globalThis.Date;
  globalThis.Date = new Proxy(previous, {
    construct: (date, given) => (given.length ? Reflect.construct(date, given) : new date(now())),
    get: (date, key) => (key === 'now' ? now : Reflect.get(date, key)),
  });
}
