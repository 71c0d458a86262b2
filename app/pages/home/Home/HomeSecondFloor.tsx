import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { onHold } from 'app/core/device/onHold';
import { DesignView } from 'design/DesignView';
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';

const FLOOR = 200;
const HALF_OPEN_MS = 500;

interface HomeSecondFloorProps {
  isPreview?: boolean;
  /** The home page. */
  children: ReactNode;
}

/** A designed page above the home page, which is pulled down into sight. Half open, it closes again. */
export function HomeSecondFloor({ isPreview, children }: HomeSecondFloorProps) {
  const scroller = useRef<ScrollView>(null);
  const offset = useRef(0);
  const isHeld = useRef(false);
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isLoading = useRef(true);
  const [height, setHeight] = useState(0);
  const [refreshCount, setRefreshCount] = useState(0);

  const close = () => scroller.current?.scrollTo({ y: height, animated: true });
  useLayoutEffect(() => {
    scroller.current?.scrollTo({ y: height, animated: false });
    return () => clearTimeout(closing.current);
  }, [height]);

  const settle = (next: number) => {
    isLoading.current = false;
    setHeight(next);
  };
  const reload = () => {
    if (isLoading.current || offset.current > FLOOR) return;
    isLoading.current = true;
    setRefreshCount((count) => count + 1);
  };
  /** Closes the floor once it stands half open and nobody holds it. */
  const settleLater = () => {
    clearTimeout(closing.current);
    const isHalfOpen = offset.current > 0 && offset.current < height;
    if (isHalfOpen && !isHeld.current) closing.current = setTimeout(close, HALF_OPEN_MS);
  };
  const hold = (isNowHeld: boolean) => {
    isHeld.current = isNowHeld;
    if (isNowHeld) reload();
    settleLater();
  };
  return (
    <ScrollView
      ref={scroller}
      style={styles.house}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      onScroll={({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.y;
        settleLater();
      }}
      {...onHold(hold)}
    >
      <View style={[styles.floor, { height }]}>
        <DesignView
          path="/home/floor"
          tellsProgress={false}
          isPreview={isPreview}
          refreshCount={refreshCount}
          onLoad={(_, isEmpty) => settle(isEmpty ? 0 : FLOOR)}
          onLoadError={() => settle(0)}
        />
      </View>
      {children}
    </ScrollView>
  );
}

const styles = createStyles({
  house: { flex: 1, backgroundColor: colors.white },
  floor: { overflow: 'hidden' },
});
