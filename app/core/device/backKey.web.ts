/** The browser's back button is the back key: one spare history entry is kept, used up and put back. */
export function onBackKey(handler: () => void): () => void {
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
