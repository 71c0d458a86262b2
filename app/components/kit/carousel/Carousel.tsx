import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { getWindowWidth } from 'app/components/style/windowSize';
import { useHasElapsed } from 'app/core/useHasElapsed';
import { Children, type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { usePaging } from './usePaging';

/** How long to wait before rendering the pages next to the first one, so that the screen appears sooner. */
const PRELOAD_DELAY_MS = 800;

interface CarouselProps {
  /** One child for each page. */
  children: ReactNode;
  vertical?: boolean;
  autoplay?: boolean;
  /** In milliseconds. By default 3000. */
  autoplayInterval?: number;
  /** Continues with the first page after the last one. */
  infinite?: boolean;
  /** Shows a dot for each page. By default true. */
  dots?: boolean;
  /** False prevents the user from swiping. By default true. */
  dragging?: boolean;
  /** Index of the page to show first. By default 0. */
  selectedIndex?: number;
  /** Called with the index of the page that is now visible. */
  afterChange?: (page: number) => void;
  style?: StyleProp<ViewStyle>;
  dotStyle?: StyleProp<ViewStyle>;
  dotActiveStyle?: StyleProp<ViewStyle>;
}

/**
 * Shows one of several pages, which the user can swipe through. If the number of pages changes, it starts again from
 * `selectedIndex`.
 */
export function Carousel({ children, ...props }: CarouselProps) {
  const pages = Children.toArray(children);
  return pages.length > 0 && <Track key={pages.length} {...props} pages={pages} />;
}

function Track({
  pages,
  vertical = false,
  autoplay = false,
  autoplayInterval = 3000,
  infinite = false,
  dots = true,
  dragging = true,
  selectedIndex = 0,
  afterChange,
  style,
  dotStyle,
  dotActiveStyle,
}: Omit<CarouselProps, 'children'> & { pages: ReactNode[] }) {
  const count = pages.length;
  const isLooping = infinite && count > 1;
  const [length, setLength] = useState(vertical ? 0 : getWindowWidth);
  const { position, page, pageAt, trackProps } = usePaging({
    count,
    length,
    vertical,
    isLooping,
    interval: autoplay ? autoplayInterval : undefined,
    firstPage: Math.min(selectedIndex, count - 1),
  });

  const reportedPage = useRef(page);
  useEffect(() => {
    if (reportedPage.current === page) return;
    reportedPage.current = page;
    afterChange?.(page);
  }, [page, afterChange]);

  const renderedPages = useRef(new Set<number>()).current;
  const shouldPreload = useHasElapsed(PRELOAD_DELAY_MS);
  for (const nearby of shouldPreload ? [position - 1, position, position + 1] : [position])
    renderedPages.add(pageAt(nearby));

  const side = vertical ? 'height' : 'width';
  const positions = Array.from({ length: isLooping ? count + 2 : count }, (_, position) => position);
  return (
    <View style={style} onLayout={({ nativeEvent }) => setLength(nativeEvent.layout[side])}>
      <ScrollView
        {...trackProps}
        horizontal={!vertical}
        pagingEnabled
        scrollEnabled={dragging && count > 1}
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={false}
        showsVerticalScrollIndicator={false}
        // Browsers round `length`. A wider track would show a hairline of the next page.
        style={{ [side]: length || undefined }}
      >
        {(length ? positions : [position]).map((position) => (
          <View key={position} style={{ [side]: length || undefined }}>
            {renderedPages.has(pageAt(position)) && pages[pageAt(position)]}
          </View>
        ))}
      </ScrollView>
      {dots && count > 1 && (
        <View style={[styles.dots, vertical && styles.dotsAtSide]} pointerEvents="none">
          {pages.map((_, position) => (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: a dot has no state, only a position
              key={position}
              style={[styles.dot, dotStyle, position === page && [styles.dotActive, dotActiveStyle]]}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = createStyles({
  dots: {
    position: 'absolute',
    right: 0,
    bottom: 10,
    left: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: space.sm,
  },
  dotsAtSide: { top: 0, bottom: 0, left: undefined, right: 10, flexDirection: 'column' },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: 'rgba(255, 255, 255, 0.6)' },
  dotActive: { width: 14, backgroundColor: colors.white },
});
