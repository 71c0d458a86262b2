import { PopupInfo } from 'app/core/globals';

const SLIDE_CHECK_MS = 50;

/** Starts the timer only after the new screen has rendered. A busy phone delivers taps from before that only then. */
const waitAfterNextFrame = (milliseconds: number) =>
  new Promise<void>((resolve) => setTimeout(() => setTimeout(resolve, milliseconds)));

/** Waits for the given time, and until the transition of the screens is over. */
async function waitForTransition(milliseconds: number) {
  await waitAfterNextFrame(milliseconds);
  while (PopupInfo.get()) await waitAfterNextFrame(SLIDE_CHECK_MS);
}

/** A pause that follows each navigation. Callers can check whether it is active, and wait until it is over. */
export function createTransitionPause(milliseconds: number) {
  let end: Promise<void> | undefined;
  return {
    isActive: () => end !== undefined,
    untilOver: () => end,
    /**
     * Starts the pause, or starts it again. Resolves to true when it is over, or to false if it was started again in
     * the meantime.
     */
    async start(): Promise<boolean> {
      const ownEnd = waitForTransition(milliseconds);
      end = ownEnd;
      await ownEnd;
      if (end !== ownEnd) return false;
      end = undefined;
      return true;
    },
  };
}
