import { PopupInfo } from 'app/core/valueHolders';

const SLIDE_CHECK_MS = 50;

/** Begins when the change is drawn: until then a busy phone keeps the taps, which it hears first. */
const timeToDrawAnd = (milliseconds: number) =>
  new Promise<void>((resolve) => setTimeout(() => setTimeout(resolve, milliseconds)));

/** So long after a change of screen, and longer where the screens still slide. */
async function timeAfterChange(milliseconds: number) {
  await timeToDrawAnd(milliseconds);
  while (PopupInfo.get()) await timeToDrawAnd(SLIDE_CHECK_MS);
}

/** A while after each change of screen that others can wait for. */
export function createPause(milliseconds: number) {
  let end: Promise<void> | undefined;
  return {
    isOn: () => end !== undefined,
    end: () => end,
    /** Answers at its end whether it is over; a newer one may have begun. */
    async begin(): Promise<boolean> {
      const own = timeAfterChange(milliseconds);
      end = own;
      await own;
      if (end !== own) return false;
      end = undefined;
      return true;
    },
  };
}
