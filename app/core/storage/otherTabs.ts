/** Never calls the listener, because only browsers have tabs. */
export const onOtherTabsChange = (_: (key: string, text: string) => unknown) => {};

/** Always calls `run`, because only browsers have tabs. */
export const unlessRunningInOtherTab = <Result>(
  _: string,
  run: () => Promise<Result>,
): Promise<Result | undefined> => run();
