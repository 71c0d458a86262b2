/**
 * Moves the clock of whoever runs it forward. It may run in a browser's page, so it uses nothing from outside; called
 * again it moves on from there.
 */
export function advanceTime(milliseconds: number) {
  const now = () => slower.now() + milliseconds;
  const slower = globalThis.Date;
  globalThis.Date = new Proxy(slower, {
    construct: (date, given) => (given.length ? Reflect.construct(date, given) : new date(now())),
    get: (date, key) => (key === 'now' ? now : Reflect.get(date, key)),
  });
}
