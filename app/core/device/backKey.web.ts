import { isWeb } from 'app/core/edition';

/**
 * Treats the browser's back button as Android's back key. Pushes an extra history entry each time, so that going back
 * never leaves the page. Does nothing in the web edition, which manages the browser's history itself.
 */
export function onBackKey(callback: () => void): () => void {
  if (isWeb) return () => {};
  const pushExtraEntry = () => window.history.pushState(null, '');
  const onPopState = () => {
    pushExtraEntry();
    callback();
  };
  pushExtraEntry();
  window.addEventListener('popstate', onPopState);
  return () => window.removeEventListener('popstate', onPopState);
}

export const exitApp = () => window.close();
