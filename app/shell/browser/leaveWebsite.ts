import { browserWindow } from 'app/core/browserWindow';
import { getEntryNumber } from './historyEntry';

/** Goes back to where the visitor came from. A page can't close itself: whatever asks stays, for there may be nothing. */
export function leaveWebsite(): 'stays' {
  browserWindow.history.go(-1 - getEntryNumber());
  return 'stays';
}
