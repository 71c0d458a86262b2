/**
 * Calls `callback` when the browser restores the page from its back/forward cache. Some browsers then fire neither
 * `load` nor `visibilitychange`. Returns an unsubscribe function.
 */
export function onPageRestore(callback: () => void): () => void {
  const onPageShow = ({ persisted }: PageTransitionEvent) => persisted && callback();
  window.addEventListener('pageshow', onPageShow);
  return () => window.removeEventListener('pageshow', onPageShow);
}
