let isTap = false;

/** Runs the handler of a tap. What it asks for at once counts as the tap's own: a second tap's may be dropped. */
export function asTap<Result>(handler: () => Result): Result {
  isTap = true;
  try {
    return handler();
  } finally {
    isTap = false;
  }
}

export const isTapping = () => isTap;
