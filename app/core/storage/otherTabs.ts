/** An app has its storage to itself. */
export const onOtherTabsChange = (_: (key: string, text: string) => unknown) => {};

/** Does nothing while another page of the same browser runs what has this name. */
export const unlessRunningInOtherTab = <Result>(
  _: string,
  run: () => Promise<Result>,
): Promise<Result | undefined> => run();
