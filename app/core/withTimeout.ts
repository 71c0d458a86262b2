/** Rejects if the work takes too long, and aborts it through the signal. `reportProgress` restarts the timeout. */
export async function withTimeout<Result>(
  timeoutMs: number,
  work: (signal: AbortSignal, reportProgress: () => void) => Promise<Result>,
): Promise<Result> {
  const controller = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let restartTimer = () => {};
  const timeout = new Promise<never>((_, reject) => {
    restartTimer = () => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        reject(new Error(`Timed out after ${timeoutMs / 1000} s`));
        controller.abort();
      }, timeoutMs);
    };
  });
  restartTimer();
  return Promise.race([work(controller.signal, restartTimer), timeout]).finally(() => clearTimeout(timer));
}
