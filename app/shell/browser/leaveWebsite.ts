import { browserWindow } from 'app/core/browserWindow';
import { getEntryNumber } from './historyEntry';

/**
 * Goes back to the website that the visitor came from. There may be none, and a page can't close itself. So this
 * returns 'stays', and the dialog that called it stays open.
 */
export function leaveWebsite(): 'stays' {
  browserWindow.history.go(-1 - getEntryNumber());
  return 'stays';
}
