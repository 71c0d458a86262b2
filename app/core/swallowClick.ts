const swallow = (event: Event) => event.stopPropagation();

/** Call when the user releases the mouse after a drag, otherwise the browser clicks what lies under it. */
export function swallowClick() {
  window.addEventListener('click', swallow, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', swallow, { capture: true }));
}
