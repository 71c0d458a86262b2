import { getWindowHeight } from 'app/components/style/windowSize';
import { type RefObject, useContext, useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';
import { PageScrollContext } from './usePageScroll';

/**
 * Unmounts the contents of a widget that is far from the visible area, to save memory. Returns the height that its box
 * must keep in the meantime, or undefined while the contents should be rendered.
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
        // A height of 0 means that the widget is in a hidden tab, so its position is unknown.
        if (boxHeight > 0) setHeight(isFar ? boxHeight : undefined);
      });
    // When a tab is shown again, the page may not scroll, so check the distance now instead of waiting for a scroll
    // event.
    if (isUnmounted.current) checkDistance();
    return watch(checkDistance);
  }, [box, canUnmount, watch]);
  return height;
}
