const isAtHome = () => ['/', '/home'].includes(window.location.pathname);

/**
 * Takes the place of a page that has moved to the first tab. It leaves the history: back would lead to it, and from
 * there here again.
 */
export function loadHome() {
  if (!isAtHome()) window.location.replace('/home');
}
