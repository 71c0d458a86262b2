import { browserWindow } from 'app/core/browserWindow';

/** The ways to notify an app of our company that shows the website in a web view. */
declare global {
  interface Window {
    send_backSignal_dorvinka?: (code: number) => void;
    webkit?: { messageHandlers?: { JSCtrl?: { postMessage: (message: unknown) => void } } };
  }
}

const LEAVE_CODE = 666;

function findBridge(): ((code: number) => void) | undefined {
  const handler = browserWindow.webkit?.messageHandlers?.JSCtrl;
  return browserWindow.send_backSignal_dorvinka ?? (handler && ((code) => handler.postMessage(code)));
}

/**
 * Whether the website is open in another app's web view that wants to know when the user goes back from the first page.
 */
export const hasHostApp = () => findBridge() !== undefined;

export function notifyHostApp() {
  findBridge()?.(LEAVE_CODE);
  browserWindow.parent.postMessage('isFromSearch', '*');
}
