import { browserWindow } from 'app/core/browserWindow';
import { canSaveFiles } from 'app/core/edition';
import { resolveUrl } from 'app/core/http/baseUrl';
import { showOpenInBrowserHint } from './showOpenInBrowserHint';

const isPackage = ({ pathname }: URL) => /\.(apk|zip)$/i.test(pathname);

/**
 * Opens a file in a new window, because in the same window some browsers replace the page, and the user's input is
 * lost. If the browser blocks new windows, uses the same one.
 */
export const openInNewWindow = (url: string) => window.open(url) !== null || openInSameWindow(url);

/**
 * Opens a URL in this window. WeChat's browser can't download files, so there the user is told to open another browser.
 */
export function openInSameWindow(url: string): boolean {
  const target = resolveUrl(url);
  if (!target || target.protocol === 'javascript:') return false;
  if (!canSaveFiles && isPackage(target)) showOpenInBrowserHint();
  else browserWindow.location.assign(target);
  return true;
}
