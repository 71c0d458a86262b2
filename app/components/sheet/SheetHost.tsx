import { KeyboardAvoider } from 'app/components/overlay/KeyboardAvoider';
import { LayerView } from 'app/components/overlay/LayerView';
import { OverlayErrorBoundary } from 'app/components/overlay/OverlayErrorBoundary';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useAtom } from 'app/core/atom';
import { useNativeDriver } from 'app/core/device/nativeDriver';
import { useEffect, useRef } from 'react';
import { Animated, Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import { type Sheet, topModal } from './topModal';

const SLIDE_MS = 300;

/** Renders the bottom sheets. Only the top one is visible; the others keep their state. */
export function SheetHost() {
  const { sheets, isVisible, leaving } = useAtom(topModal);
  return (leaving ? [leaving, ...sheets] : sheets).map((sheet) => (
    <SheetLayer
      key={sheet.id}
      sheet={sheet}
      isVisible={isVisible && sheet === sheets[0]}
      leaving={sheet === leaving}
    />
  ));
}

function SheetLayer({ sheet, isVisible, leaving }: { sheet: Sheet; isVisible: boolean; leaving: boolean }) {
  const { content, options, layer } = sheet;
  const { height } = useWindowDimensions();
  const progress = useRef(new Animated.Value(sheet.shouldSlideIn ? 0 : 1)).current;

  useEffect(() => {
    if (!isVisible && !leaving) return progress.setValue(0);
    const slide = Animated.timing(progress, {
      toValue: isVisible ? 1 : 0,
      duration: SLIDE_MS,
      useNativeDriver,
    });
    slide.start(({ finished }) => finished && leaving && topModal.finishClosing());
    return () => slide.stop();
  }, [progress, isVisible, leaving]);

  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <LayerView
      layer={layer}
      isVisible={isVisible || leaving}
      style={isVisible && styles.dimmed}
      pointerEvents={isVisible ? 'auto' : 'none'}
    >
      <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateY }] }]}>
        {!options.center && (
          <Pressable
            style={StyleSheet.absoluteFill}
            onPress={() => topModal.hide()}
            accessibilityLabel="关闭"
          />
        )}
        <KeyboardAvoider pointerEvents="box-none" style={[styles.wrapper, options.center && styles.centered]}>
          <OverlayErrorBoundary name="A sheet" close={() => topModal.close(sheet)}>
            {content}
          </OverlayErrorBoundary>
        </KeyboardAvoider>
      </Animated.View>
    </LayerView>
  );
}

const styles = createStyles({
  dimmed: { backgroundColor: colors.maskPale },
  wrapper: { flex: 1, justifyContent: 'flex-end' },
  centered: { justifyContent: 'center', alignItems: 'center' },
});
