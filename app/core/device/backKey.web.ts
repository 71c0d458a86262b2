import { isWeb } from 'app/core/edition';

/**
 * The browser's back button is the back key: one spare history entry is kept, used up and put back. The web edition has
 * a history of its own, and no such key.
 */
export function onBackKey(handler: () => void): () => void {
  if (isWeb) return () => {};
  const keepSpareEntry = () => window.history.pushState(null, '');
  const onPopState = () => {
    keepSpareEntry();
    handler();
  };
  keepSpareEntry();
  window.addEventListener('popstate', onPopState);
  return () => window.removeEventListener('popstate', onPopState);
}

export const exitApp = () => window.close();
