let isTap = false;
let touches = 0;
/** How many there had been when the login was declined. */
let declinedAt: number | undefined;

/** Runs the handler of a tap. What it asks for at once counts as the tap's own: a second tap's may be dropped. */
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
 * For whoever is led to a place that still moves: answers from then on whether they are to be kept there. A touch leads
 * them elsewhere.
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
