import { createAtom, useAtom } from 'app/core/atom';
import { AppStatusBar } from 'app/core/device/AppStatusBar';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { createContext, useContext } from 'react';

/** Whether the item's images, which may include a playing video, are behind the status bar. */
export const UnderStatusBarContext = createContext(createAtom(true));

/** Makes the status bar readable while a playing video is behind it. */
export function VideoStatusBar() {
  const isUnder = useAtom(useContext(UnderStatusBarContext));
  const isCovered = useIsCovered();
  return isUnder && !isCovered && <AppStatusBar isOnBlack />;
}
