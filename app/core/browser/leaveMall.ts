import { browserWindow } from './browserWindow';
import type { Entry } from './entry';

/** Goes back to where the visitor came from. A page can't close itself: whatever asks stays, for there may be nothing. */
export function leaveMall(): 'stays' {
  const entry = browserWindow.history.state as Entry | null;
  browserWindow.history.go(-1 - (entry?.number ?? 0));
  return 'stays';
}
