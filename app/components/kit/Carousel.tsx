import { createStyles } from 'app/components/style/createStyles';
import { useIsCovered } from 'app/core/navigation/useIsCovered';
import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, ScrollView, View } from 'react-native';

/** The pages beside the first one wait until the screen stands. */
const NEIGHBOURS_AFTER_MS = 800;
/** In pages: nearer than this a page has come to rest. */
const AT_REST = 0.01;

interface CarouselProps<Page> {
  pages: readonly Page[];
  renderPage: (page: Page, index: number) => ReactNode;
  /** Of every page. */
  width: number;
  height: number;
  /** Milliseconds until the next page comes by itself; without it only the finger turns the pages. */
  interval?: number;
  dotColor?: string;
  activeDotColor?: string;
}

/** Pages that follow the finger and turn by themselves, round and round. They rest while nobody sees them. */
export function Carousel<Page>({
  pages,
  renderPage,
  width,
  height,
  interval = 0,
  dotColor = 'rgba(255, 255, 255, 0.5)',
  activeDotColor = '#fff',
}: CarouselProps<Page>) {
  const count = pages.length;
  const isLoop = count > 1;
  const [index, setIndex] = useState(0);
  const hasNeighbours = useLater(NEIGHBOURS_AFTER_MS);
  const isCovered = useIsCovered();

  // Behind the last page stands the first again, and before the first the last.
  const strip = isLoop ? [count - 1, ...pages.keys(), 0] : [...pages.keys()];
  const first = isLoop ? 1 : 0;
  const scroller = useRef<ScrollView>(null);
  const place = useRef(first);
  const touchedAt = useRef(0);

  useLayoutEffect(() => {
    scroller.current?.scrollTo({ x: Math.round(place.current) * width, animated: false });
  }, [width]);

  useEffect(() => {
    if (!interval || !isLoop || isCovered) return;
    const turn = () => {
      if (Date.now() - touchedAt.current < interval) return;
      scroller.current?.scrollTo({ x: (Math.round(place.current) + 1) * width, animated: true });
    };
    const timer = setInterval(turn, interval);
    return () => clearInterval(timer);
  }, [interval, isLoop, isCovered, width]);

  const follow = ({ contentOffset }: NativeScrollEvent) => {
    place.current = contentOffset.x / width;
    const nearest = Math.min(Math.max(Math.round(place.current), 0), strip.length - 1);
    setIndex(strip[nearest]);
    const twin = strip[nearest] + first;
    if (nearest === twin || Math.abs(place.current - nearest) > AT_REST) return;
    place.current = twin;
    scroller.current?.scrollTo({ x: twin * width, animated: false });
  };
  const touched = () => {
    touchedAt.current = Date.now();
  };

  return (
    <View style={{ width, height }} onTouchStart={touched} onTouchEnd={touched}>
      <ScrollView
        ref={scroller}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEnabled={isLoop}
        scrollEventThrottle={16}
        contentOffset={{ x: first * width, y: 0 }}
        onScroll={({ nativeEvent }) => follow(nativeEvent)}
      >
        {strip.map((page, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a page has no other name than its place
          <View key={position} style={{ width, height }}>
            {(hasNeighbours || position === first) && renderPage(pages[page], page)}
          </View>
        ))}
      </ScrollView>
      {isLoop && (
        <View style={styles.dots} pointerEvents="none">
          {[...pages.keys()].map((page) => (
            <View
              key={page}
              style={[styles.dot, { backgroundColor: page === index ? activeDotColor : dotColor }]}
            />
          ))}
        </View>
      )}
    </View>
  );
}

function useLater(milliseconds: number): boolean {
  const [isLater, setLater] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLater(true), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds]);
  return isLater;
}

const styles = createStyles({
  dots: {
    position: 'absolute',
    right: 8,
    bottom: 8,
    left: 8,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 6,
  },
  dot: { width: 5, height: 5, borderRadius: 2.5 },
});
