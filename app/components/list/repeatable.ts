/** Runs one at a time: asked for again meanwhile, it runs once more afterwards, and everybody gets that result. */
export function repeatable<Result>(run: () => Promise<Result>) {
  let running: Promise<Result> | undefined;
  let isWanted = false;
  const repeat = async (): Promise<Result> => {
    isWanted = false;
    const result = await run();
    return isWanted ? repeat() : result;
  };
  return {
    running: () => running,
    start(): Promise<Result> {
      isWanted = true;
      running ??= repeat().finally(() => {
        running = undefined;
      });
      return running;
    },
  };
}
