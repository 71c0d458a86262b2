/**
 * Prevents `run` from running twice at the same time. If `start` is called during a run, there is one more run
 * afterwards, and all callers get its result.
 */
export function coalesceRuns<Result>(run: () => Promise<Result>) {
  let running: Promise<Result> | undefined;
  let isRequestedAgain = false;
  const repeat = async (): Promise<Result> => {
    isRequestedAgain = false;
    const result = await run();
    return isRequestedAgain ? repeat() : result;
  };
  return {
    running: () => running,
    start(): Promise<Result> {
      isRequestedAgain = true;
      running ??= repeat().finally(() => {
        running = undefined;
      });
      return running;
    },
  };
}
