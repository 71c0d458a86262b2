import { PopupInfo } from 'app/core/valueHolders';

const SLIDE_CHECK_MS = 50;

/** Begins when the change is drawn: until then a busy phone keeps the taps, which it hears first. */
const waitAfterNextFrame = (milliseconds: number) =>
  new Promise<void>((resolve) => setTimeout(() => setTimeout(resolve, milliseconds)));

/** So long after a change of screen, and longer where the screens still slide. */
async function waitForTransition(milliseconds: number) {
  await waitAfterNextFrame(milliseconds);
  while (PopupInfo.get()) await waitAfterNextFrame(SLIDE_CHECK_MS);
}

/** A while after each change of screen that others can wait for. */
export function createTransitionPause(milliseconds: number) {
  let end: Promise<void> | undefined;
  return {
    isActive: () => end !== undefined,
    untilOver: () => end,
    /** Answers at its end whether it is over; a newer one may have begun. */
    async start(): Promise<boolean> {
      const own = waitForTransition(milliseconds);
      end = own;
      await own;
      if (end !== own) return false;
      end = undefined;
      return true;
    },
  };
}
