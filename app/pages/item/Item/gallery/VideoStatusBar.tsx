import { createAtom, useAtom } from 'app/core/atom';
import { AppStatusBar } from 'app/core/device/AppStatusBar';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { createContext, useContext } from 'react';

/** Whether the item's pictures, and with them its film, lie under the phone's status bar. */
export const UnderStatusBarContext = createContext(createAtom(true));

/** The status bar for as long as a film among the pictures is in sight. */
export function VideoStatusBar() {
  const isUnder = useAtom(useContext(UnderStatusBarContext));
  const isCovered = useIsCovered();
  return isUnder && !isCovered && <AppStatusBar isOnBlack />;
}
