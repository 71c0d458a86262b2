import { browserWindow } from 'app/core/browserWindow';

const isAtHome = () => ['/', '/home'].includes(browserWindow.location.pathname);

/**
 * Takes the place of a page that has moved to the first tab. It leaves the history: back would lead to it, and from
 * there here again.
 */
export function redirectToHome() {
  if (!isAtHome()) browserWindow.location.replace('/home');
}
