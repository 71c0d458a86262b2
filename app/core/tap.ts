let isTap = false;
let taps = 0;
let isTouched = false;

/** Runs the handler of a tap. What it asks for at once counts as the tap's own: a second tap's may be dropped. */
export function asTap<Result>(handler: () => Result): Result {
  isTap = true;
  taps += 1;
  try {
    return handler();
  } finally {
    isTap = false;
  }
}

export const isTapping = () => isTap;

/** How many there were: whoever remembers it knows whether somebody has tapped since. */
export const countTaps = () => taps;

/** Called at each touch of the screen, whatever it hits. */
export const noteTouch = () => {
  isTouched = true;
};

/** Whether somebody has touched the screen since the app's start. */
export const hasTouched = () => isTouched;
