/** Tells what other pages of the same browser have stored, and what they have removed as an empty text. */
export function onOtherTabsChange(learn: (key: string, text: string) => unknown) {
  window.addEventListener('storage', ({ key, newValue }) => {
    if (key !== null) learn(key, newValue ?? '');
  });
}

/** Does nothing while another page of the same browser runs what has this name. Older browsers don't know. */
export const unlessRunningInOtherTab = async <Result>(name: string, run: () => Promise<Result>) =>
  navigator.locks
    ? navigator.locks.request(name, { ifAvailable: true }, (lock) => (lock ? run() : undefined))
    : run();
