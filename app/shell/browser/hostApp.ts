import { browserWindow } from 'app/core/browserWindow';

/** What the maker's other apps give the pages that they show. */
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

/** Whether the mall is shown by an app that wants to know when its visitor goes back past the first page. */
export const hasHostApp = () => findBridge() !== undefined;

export function notifyHostApp() {
  findBridge()?.(LEAVE_CODE);
  browserWindow.parent.postMessage('isFromSearch', '*');
}
