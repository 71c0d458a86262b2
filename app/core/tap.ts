let isTap = false;
let touchCount = 0;
/** The touch count when the user dismissed the login. */
let loginDeclinedAt: number | undefined;

/**
 * Runs a tap handler, and marks its navigation as caused by a tap. Such navigation is ignored right after another one,
 * because the second tap of a double tap wasn't meant for the new screen.
 *
 * Note: works only up to the handler's first `await`.
 */
export function runAsTap<Result>(handler: () => Result): Result {
  isTap = true;
  // Keyboards and screen readers press buttons without touching the screen.
  recordTouch();
  try {
    return handler();
  } finally {
    isTap = false;
  }
}

export const isHandlingTap = () => isTap;

/** Call this on every touch, anywhere in the app. */
export const recordTouch = () => {
  touchCount += 1;
};

/** Compare two results to find out whether the user has touched the screen in between. */
export const getTouchCount = () => touchCount;

/** How long to wait for the content above a row to reach its final height. */
const LAYOUT_MS = 5000;

/**
 * For scrolling to a row while the content above it is still growing. Returns a function that tells whether to keep
 * following the row: true until the user touches the screen or `LAYOUT_MS` have passed.
 */
export function createUntouchedCheck(): () => boolean {
  const countAtStart = touchCount;
  const end = Date.now() + LAYOUT_MS;
  return () => touchCount === countAtStart && Date.now() <= end;
}

/** Whether the user has touched the screen since the app started. */
export const hasTouched = () => touchCount > 0;

/** Call this when the user dismisses the login and stays a guest. */
export const declineLogin = () => {
  loginDeclinedAt = touchCount;
};

/**
 * Whether the user has dismissed the login and not touched the screen since. If so, don't show it again automatically.
 */
export const hasDeclinedLogin = () => loginDeclinedAt === touchCount;
