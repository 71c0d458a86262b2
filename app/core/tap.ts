let isTap = false;
let hasBegun = false;

/** Runs the handler of a tap. What it asks for at once counts as the tap's own: a second tap's may be dropped. */
export function asTap<Result>(handler: () => Result): Result {
  isTap = true;
  hasBegun = true;
  try {
    return handler();
  } finally {
    isTap = false;
  }
}

export const isTapping = () => isTap;

/** Whether somebody has tapped anything since the app's start. */
export const hasTapped = () => hasBegun;
