import { getWindowHeight } from 'app/components/style/windowSize';
import { type RefObject, useContext, useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';
import { PageScrollContext } from './usePageScroll';

/**
 * A widget far from the window needn't be drawn: then this is the height that its box keeps. Nothing while the widget
 * is near, and for one that can't rest.
 */
export function useOffscreenHeight(box: RefObject<View | null>, canUnmount: boolean): number | undefined {
  const watch = useContext(PageScrollContext)?.onScrolled;
  const [height, setHeight] = useState<number>();
  const isUnmounted = useRef(false);
  isUnmounted.current = height !== undefined;
  useEffect(() => {
    if (!canUnmount || !watch) return;
    const checkDistance = () =>
      box.current?.measureInWindow((_x, top, _width, boxHeight) => {
        const window = getWindowHeight();
        const isFar = top + boxHeight < -window / 2 || top > 1.5 * window;
        // Without a height it stands in a tab that isn't shown.
        if (boxHeight > 0) setHeight(isFar ? boxHeight : undefined);
      });
    // A tab that is shown again starts at its top, wherever it was left, and the page may not move for it.
    if (isUnmounted.current) checkDistance();
    return watch(checkDistance);
  }, [box, canUnmount, watch]);
  return height;
}
