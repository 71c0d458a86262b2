import { isWeb } from 'app/core/edition';

function isInPhoneFrame(): boolean {
  try {
    return isWeb && window.parent.location.origin === window.location.origin;
  } catch {
    // Another site's page shows the mall.
    return false;
  }
}

/**
 * The window whose address, history and title the visitor sees. A wide one shows the mall in a phone's frame, which is
 * made anew whenever the page is loaded, and remembers nothing.
 */
export const browserWindow: Window = isInPhoneFrame() ? window.parent : window;
