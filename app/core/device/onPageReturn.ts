/**
 * Some browsers bring a page back as it was left: they neither load it again nor say that it is seen again. Answers a
 * function that stops listening.
 */
export function onPageReturn(listen: () => void): () => void {
  const hear = ({ persisted }: PageTransitionEvent) => persisted && listen();
  window.addEventListener('pageshow', hear);
  return () => window.removeEventListener('pageshow', hear);
}
