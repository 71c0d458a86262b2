export interface RefreshControlProps {
  /** Called when the user pulls down. The spinner is shown until `done` is called or the returned promise settles. */
  onRefresh: (done: () => void) => unknown;
  /** Color of the spinner. Set it if the background is dark. */
  color?: string;
}

/** Adds pull-to-refresh to a `ScrollView`: pass it as the prop `refreshControl`. It renders nothing itself. */
export const RefreshControl = (_: RefreshControlProps) => null;

/** Calls `onRefresh` and resolves once the refresh has finished. */
export const runRefresh = ({ onRefresh }: RefreshControlProps) =>
  new Promise<void>((resolve, reject) => {
    const result = onRefresh(resolve);
    if (result instanceof Promise) result.then(() => resolve(), reject);
  });
