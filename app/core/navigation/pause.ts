/** Begins when the change is drawn: until then a busy phone keeps the taps, which it hears first. */
export const timeToDrawAnd = (milliseconds: number) =>
  new Promise<void>((resolve) => setTimeout(() => setTimeout(resolve, milliseconds)));

/** A while after each change of screen that others can wait for. */
export function createPause(milliseconds: number) {
  let end: Promise<void> | undefined;
  return {
    isOn: () => end !== undefined,
    end: () => end,
    async begin() {
      const own = timeToDrawAnd(milliseconds);
      end = own;
      await own;
      if (end === own) end = undefined;
    },
  };
}
