/** Runs one at a time: asked for again meanwhile, it runs once more afterwards, and everybody gets that result. */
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
