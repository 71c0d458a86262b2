let isTap = false;
let touches = 0;
/** How many there had been when the login was declined. */
let declinedAt: number | undefined;

/**
 * Runs the handler of a tap. A change of screen that it asks for before its first `await` is dropped right after another
 * one: of two quick taps the second wasn't meant.
 */
export function asTap<Result>(handler: () => Result): Result {
  isTap = true;
  // A keyboard or a screen reader taps without touching the screen.
  noteTouch();
  try {
    return handler();
  } finally {
    isTap = false;
  }
}

export const isTapping = () => isTap;

/** Called at each touch of the screen, whatever it hits. */
export const noteTouch = () => {
  touches += 1;
};

/** It has grown when somebody has touched the screen since. */
export const countTouches = () => touches;

/** So long what stands above a place may take to find its height. */
const MOVING_MS = 5000;

/**
 * For a screen that scrolls by itself to a row while the rows above it still grow. The function that it answers says
 * whether to scroll after the row: no longer once somebody has touched the screen, or after `MOVING_MS`.
 */
export function untilTouched(): () => boolean {
  const before = touches;
  const end = Date.now() + MOVING_MS;
  return () => touches === before && Date.now() <= end;
}

/** Whether somebody has touched the screen since the app's start. */
export const hasTouched = () => touches > 0;

/** Called when somebody leaves the login as a guest. */
export const declineLogin = () => {
  declinedAt = touches;
};

/** Whether somebody has said no to the login and asked for nothing since: it doesn't come again by itself. */
export const hasDeclinedLogin = () => declinedAt === touches;
