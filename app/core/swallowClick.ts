const swallow = (event: Event) => event.stopPropagation();

/**
 * Call this when the user releases the mouse after a drag. Otherwise the browser would click the element under the
 * mouse.
 */
export function swallowClick() {
  window.addEventListener('click', swallow, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', swallow, { capture: true }));
}
