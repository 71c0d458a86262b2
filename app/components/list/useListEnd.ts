import { useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

interface ListEndOptions {
  /** How close to the end `onEndReached` is called, in multiples of the list's visible height. By default 0.5. */
  threshold?: number;
  horizontal?: boolean;
  /** Called when the user gets close to the end, possibly several times. */
  onEndReached?: () => void;
  /** Called each time the user scrolls to the very end. */
  onScrolledToEnd?: () => void;
}

/** Detects when the user gets close to the end of a list. Hidden lists have no height and are ignored. */
export function useListEnd(options: ListEndOptions) {
  const latest = useRef(options);
  latest.current = options;
  const lengths = useRef({ offset: 0, visible: 0, content: 0 }).current;
  const isAtEnd = useRef(false);

  const check = () => {
    const { threshold = 0.5, onEndReached } = latest.current;
    const distanceToEnd = lengths.content - lengths.offset - lengths.visible;
    if (lengths.visible > 0 && lengths.content > 0 && distanceToEnd <= threshold * lengths.visible)
      onEndReached?.();
    return distanceToEnd <= 1;
  };
  return {
    /**
     * FlashList's own event. It is needed if the rows don't fill the list, because a new row then doesn't change the
     * height of the content.
     */
    onEndReached: () => lengths.visible > 0 && latest.current.onEndReached?.(),
    onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
      lengths.visible = latest.current.horizontal ? layout.width : layout.height;
      check();
    },
    onContentSizeChange(width: number, height: number) {
      lengths.content = latest.current.horizontal ? width : height;
      check();
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      const isHorizontal = latest.current.horizontal;
      lengths.offset = isHorizontal ? contentOffset.x : contentOffset.y;
      lengths.content = isHorizontal ? contentSize.width : contentSize.height;
      lengths.visible = isHorizontal ? layoutMeasurement.width : layoutMeasurement.height;
      const wasAtEnd = isAtEnd.current;
      isAtEnd.current = check();
      if (isAtEnd.current && !wasAtEnd) latest.current.onScrolledToEnd?.();
    },
  };
}
