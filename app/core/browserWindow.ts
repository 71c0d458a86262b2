import { isWeb } from 'app/core/edition';

function isInPhoneFrame(): boolean {
  try {
    return isWeb && window.parent.location.origin === window.location.origin;
  } catch {
    // Reading the origin throws if another site embeds the app.
    return false;
  }
}

/**
 * The window whose URL, history and title the visitor sees. In wide browser windows the app runs in a phone-sized
 * iframe, which is recreated on every page load and keeps no history, so use its parent.
 */
export const browserWindow: Window = isInPhoneFrame() ? window.parent : window;
