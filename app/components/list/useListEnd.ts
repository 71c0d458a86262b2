import { useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

interface ListEndOptions {
  /** How near the end counts as near, in visible lengths. */
  threshold?: number;
  horizontal?: boolean;
  /** The end is near; told whenever something moves there. */
  onEndReached?: () => void;
  /** Somebody has scrolled to the very end; told at each arrival. */
  onScrolledToEnd?: () => void;
}

/** Watches the end of a list. One that isn't shown has no length, and no end that could be near. */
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
    /** The list's own word: rows that leave room under them don't change the length of its content. */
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
