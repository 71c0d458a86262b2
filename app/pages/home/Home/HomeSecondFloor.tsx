import { useScrollSettled } from 'app/components/kit/useScrollSettled';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { DesignView } from 'cms/DesignView';
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';

const FLOOR_HEIGHT = 200;
const HALF_OPEN_MS = 500;

interface HomeSecondFloorProps {
  isPreview?: boolean;
  /** The home page, which is shown below the hidden page. */
  children: ReactNode;
}

/**
 * Hides a second CMS page above the home page. The user reveals it by pulling down. If it is only half open, it closes
 * again.
 */
export function HomeSecondFloor({ isPreview, children }: HomeSecondFloorProps) {
  const scroller = useRef<ScrollView>(null);
  const offset = useRef(0);
  const isLoading = useRef(true);
  const [height, setHeight] = useState(0);
  const [refreshCount, setRefreshCount] = useState(0);

  const close = () => scroller.current?.scrollTo({ y: height, animated: true });
  useLayoutEffect(() => {
    scroller.current?.scrollTo({ y: height, animated: false });
  }, [height]);

  const finishLoading = (next: number) => {
    isLoading.current = false;
    setHeight(next);
  };
  const reload = () => {
    if (isLoading.current || offset.current > FLOOR_HEIGHT) return;
    isLoading.current = true;
    setRefreshCount((count) => count + 1);
  };
  const { reportScroll, dragHandlers } = useScrollSettled(
    HALF_OPEN_MS,
    () => offset.current > 0 && offset.current < height && close(),
    (isHeld) => isHeld && reload(),
  );
  return (
    <ScrollView
      ref={scroller}
      style={styles.screen}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollsChildToFocus={false}
      onScroll={({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.y;
        reportScroll();
      }}
      {...dragHandlers}
    >
      <View style={[styles.floor, { height }]}>
        <DesignView
          path="/home/floor"
          showProgress={false}
          isPreview={isPreview}
          refreshCount={refreshCount}
          onLoad={(_, isEmpty) => finishLoading(isEmpty ? 0 : FLOOR_HEIGHT)}
          onLoadError={() => finishLoading(0)}
        />
      </View>
      {children}
    </ScrollView>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.white },
  floor: { overflow: 'hidden' },
});
