import { browserWindow } from 'app/core/browserWindow';

const isAtHome = () => ['/', '/home'].includes(browserWindow.location.pathname);

/**
 * Replaces a page that no longer exists with the home tab. The page must not stay in the history, because going back
 * to it would redirect here again.
 */
export function redirectToHome() {
  if (!isAtHome()) browserWindow.location.replace('/home');
}
