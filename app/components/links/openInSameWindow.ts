import { browserWindow } from 'app/core/browserWindow';
import { canSaveFiles } from 'app/core/edition';
import { resolveUrl } from 'app/core/http/mallHost';
import { showOpenInBrowserHint } from './showOpenInBrowserHint';

const isPackage = ({ pathname }: URL) => /\.(apk|zip)$/i.test(pathname);

/** Opens a file beside the mall: some browsers show it in place of the page, and what was typed there is gone. */
export const openInNewWindow = (url: string) => window.open(url) !== null || openInSameWindow(url);

/** Opens an address in this window. WeChat's browser loads no packages: there it says who does. */
export function openInSameWindow(url: string): boolean {
  const target = resolveUrl(url);
  if (!target || target.protocol === 'javascript:') return false;
  if (!canSaveFiles && isPackage(target)) showOpenInBrowserHint();
  else browserWindow.location.assign(target);
  return true;
}
