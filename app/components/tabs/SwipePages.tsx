import { createStyles } from 'app/components/style/createStyles';
import { scrollDragHandlers } from 'app/core/device/scrollDragHandlers';
import { Children, type ReactNode, useEffect, useRef, useState } from 'react';
import { type Animated, type NativeScrollEvent, ScrollView, View } from 'react-native';

interface SwipePagesProps {
  page: number;
  /** The finger has brought another page in. */
  onPage: (page: number) => void;
  /** Follows where the pages stand. */
  position: Animated.Value;
  children: ReactNode;
}

/** Pages beside each other, changed with a swipe. */
export function SwipePages({ page, onPage, position, children }: SwipePagesProps) {
  const scroller = useRef<ScrollView>(null);
  const [width, setWidth] = useState(0);
  const place = useRef(0);
  /** The page that the strip is on its way to by itself; what it passes is nobody's choice. */
  const target = useRef<number>(undefined);

  useEffect(() => {
    if (width === 0 || place.current === page) return;
    target.current = page;
    scroller.current?.scrollTo({ x: page * width });
  }, [page, width]);

  const follow = ({ contentOffset }: NativeScrollEvent) => {
    place.current = contentOffset.x / width;
    position.setValue(place.current);
    const nearest = Math.round(place.current);
    if (Math.abs(place.current - nearest) > 0.01) return;
    place.current = nearest;
    if (target.current === undefined && nearest !== page) onPage(nearest);
    if (target.current === nearest) target.current = undefined;
  };

  return (
    <ScrollView
      ref={scroller}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onScroll={({ nativeEvent }) => width > 0 && follow(nativeEvent)}
      {...scrollDragHandlers((isHeld) => {
        // A finger that catches the strip on its way chooses anew.
        if (isHeld) target.current = undefined;
      })}
      style={styles.strip}
    >
      {Children.map(children, (child) => (
        <View style={[styles.page, { width }]}>{child}</View>
      ))}
    </ScrollView>
  );
}

const styles = createStyles({
  strip: { flex: 1 },
  page: { height: '100%' },
});
