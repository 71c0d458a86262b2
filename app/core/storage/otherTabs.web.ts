/** Calls `listener` when another tab changes a stored value. If the value was removed, `text` is empty. */
export function onOtherTabsChange(listener: (key: string, text: string) => unknown) {
  window.addEventListener('storage', ({ key, newValue }) => {
    if (key !== null) listener(key, newValue ?? '');
  });
}

/**
 * Calls `run`, unless another tab is already running a task with this name. Browsers without the Web Locks API always
 * call it.
 */
export const unlessRunningInOtherTab = async <Result>(name: string, run: () => Promise<Result>) =>
  navigator.locks
    ? navigator.locks.request(name, { ifAvailable: true }, (lock) => (lock ? run() : undefined))
    : run();
