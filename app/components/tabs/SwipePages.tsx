import { createStyles } from 'app/components/style/createStyles';
import { scrollDragHandlers } from 'app/core/device/scrollDragHandlers';
import { Children, type ReactNode, useEffect, useRef, useState } from 'react';
import { type Animated, type NativeScrollEvent, ScrollView, View } from 'react-native';

interface SwipePagesProps {
  page: number;
  /** Called when the user has swiped to another page. */
  onPageChange: (page: number) => void;
  /** Updated with the scroll position, where 1 is the second page. */
  position: Animated.Value;
  children: ReactNode;
}

/** Pages next to each other. The user can swipe between them. */
export function SwipePages({ page, onPageChange, position, children }: SwipePagesProps) {
  const scroller = useRef<ScrollView>(null);
  const [width, setWidth] = useState(0);
  const currentPage = useRef(0);
  /**
   * The page that an animation is scrolling to. Until it arrives, the pages in between aren't reported as the user's
   * choice.
   */
  const target = useRef<number>(undefined);

  useEffect(() => {
    if (width === 0 || currentPage.current === page) return;
    target.current = page;
    scroller.current?.scrollTo({ x: page * width });
  }, [page, width]);

  const trackScroll = ({ contentOffset }: NativeScrollEvent) => {
    currentPage.current = contentOffset.x / width;
    position.setValue(currentPage.current);
    const nearest = Math.round(currentPage.current);
    if (Math.abs(currentPage.current - nearest) > 0.01) return;
    currentPage.current = nearest;
    if (target.current === undefined && nearest !== page) onPageChange(nearest);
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
      onScroll={({ nativeEvent }) => width > 0 && trackScroll(nativeEvent)}
      {...scrollDragHandlers((isDragging) => {
        // If the user touches the pages during the animation, their swipe counts again.
        if (isDragging) target.current = undefined;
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
