import { useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

interface ListEnd {
  /** How near the end counts as near, in visible lengths. */
  threshold?: number;
  horizontal?: boolean;
  /** The end is near; told whenever something moves there. */
  onNearEnd?: () => void;
  /** Somebody has scrolled to the very end; told at each arrival. */
  onEnd?: () => void;
}

/** Watches the end of a list. One that isn't shown has no length, and no end that could be near. */
export function useListEnd(options: ListEnd) {
  const newest = useRef(options);
  newest.current = options;
  const lengths = useRef({ offset: 0, visible: 0, content: 0 }).current;
  const isAtEnd = useRef(false);

  const check = () => {
    const { threshold = 0.5, onNearEnd } = newest.current;
    const rest = lengths.content - lengths.offset - lengths.visible;
    if (lengths.visible > 0 && lengths.content > 0 && rest <= threshold * lengths.visible) onNearEnd?.();
    return rest <= 1;
  };
  return {
    /** The list's own word: rows that leave room under them don't change the length of its content. */
    onEndReached: () => lengths.visible > 0 && newest.current.onNearEnd?.(),
    onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
      lengths.visible = newest.current.horizontal ? layout.width : layout.height;
      check();
    },
    onContentSizeChange(width: number, height: number) {
      lengths.content = newest.current.horizontal ? width : height;
      check();
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      const isHorizontal = newest.current.horizontal;
      lengths.offset = isHorizontal ? contentOffset.x : contentOffset.y;
      lengths.content = isHorizontal ? contentSize.width : contentSize.height;
      lengths.visible = isHorizontal ? layoutMeasurement.width : layoutMeasurement.height;
      const wasAtEnd = isAtEnd.current;
      isAtEnd.current = check();
      if (isAtEnd.current && !wasAtEnd) newest.current.onEnd?.();
    },
  };
}
