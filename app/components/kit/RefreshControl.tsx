export interface RefreshControlProps {
  /** Reloads; the indicator stays until `done` is called or the promise it answers is settled. */
  onRefresh: (done: () => void) => unknown;
  /** Of the indicator, where the page behind it is no light one. */
  color?: string;
}

/** Given to a `ScrollView`, makes it one that is pulled down to refresh. It draws nothing itself. */
export const RefreshControl = (_: RefreshControlProps) => null;

/** Runs a reload; settles when it is over. */
export const runRefresh = ({ onRefresh }: RefreshControlProps) =>
  new Promise<void>((resolve, reject) => {
    const result = onRefresh(resolve);
    if (result instanceof Promise) result.then(() => resolve(), reject);
  });
