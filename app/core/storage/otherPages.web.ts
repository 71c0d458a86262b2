/** Tells what other pages of the same browser have stored, and what they have removed as an empty text. */
export function onOtherPages(learn: (key: string, text: string) => unknown) {
  window.addEventListener('storage', ({ key, newValue }) => {
    if (key !== null) learn(key, newValue ?? '');
  });
}
