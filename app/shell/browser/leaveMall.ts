import { browserWindow } from 'app/core/browserWindow';
import { numberHere } from './entry';

/** Goes back to where the visitor came from. A page can't close itself: whatever asks stays, for there may be nothing. */
export function leaveMall(): 'stays' {
  browserWindow.history.go(-1 - numberHere());
  return 'stays';
}
