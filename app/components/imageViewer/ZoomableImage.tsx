import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useEffect, useState } from 'react';
import { ActivityIndicator, Animated, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { NOT_ZOOMED, useZoom } from './useZoom';

const DOUBLE_TAP_SCALE = 2;
/** The largest distance between the two taps of a double tap. Quick swipes are longer. */
const DOUBLE_TAP_DISTANCE = 30;

interface ZoomableImageProps {
  url: string;
  width: number;
  height: number;
  /** Whether the image is the visible one. If not, it returns to its normal size. */
  isActive: boolean;
  /** Whether the image is zoomed in. The finger then moves the image instead of changing the page. */
  isZoomed: boolean;
  onZoom: (isZoomed: boolean) => void;
  onLongPress?: () => void;
}

/** An image that the user can zoom with two fingers or a double tap. */
export function ZoomableImage(props: ZoomableImageProps) {
  const { url, width, height, isActive, isZoomed, onZoom, onLongPress } = props;
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const { transform, style, setTransform, animateTo } = useZoom(width, height);
  useEffect(() => {
    if (!isActive) setTransform(NOT_ZOOMED);
  }, [isActive, setTransform]);

  const pinch = Gesture.Pinch()
    // Disable swiping between pages as soon as there are two fingers. Browsers would start to scroll long before they
    // recognize a pinch.
    .onTouchesDown(({ numberOfTouches }) => numberOfTouches > 1 && onZoom(true))
    .onChange(({ scaleChange }) => setTransform({ scale: transform.current.scale * scaleChange }))
    .onFinalize(() => onZoom(transform.current.scale > 1));
  const pan = Gesture.Pan()
    // Android's scroll view takes touches that no gesture has claimed. So claim two fingers from their first move on.
    .minPointers(isZoomed ? 1 : 2)
    .minDistance(0)
    .averageTouches(true)
    .onChange(({ changeX, changeY }) =>
      setTransform({ x: transform.current.x + changeX, y: transform.current.y + changeY }),
    );
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .maxDistance(DOUBLE_TAP_DISTANCE)
    .onEnd(() => {
      const isLarger = transform.current.scale === 1;
      animateTo({ ...NOT_ZOOMED, scale: isLarger ? DOUBLE_TAP_SCALE : 1 });
      onZoom(isLarger);
    });
  const longPress = Gesture.LongPress()
    .enabled(onLongPress !== undefined)
    .onStart(() => onLongPress?.());

  return (
    <GestureDetector
      gesture={Gesture.Simultaneous(pinch, pan, Gesture.Exclusive(doubleTap, longPress))}
      touchAction={isZoomed ? 'none' : 'pan-x'}
    >
      <View style={[styles.page, { width, height }]}>
        <Animated.View style={[StyleSheet.absoluteFill, style]}>
          <Image
            source={{ uri: url, notCdn: true }}
            isNoDefault
            style={{ width, height }}
            onLoad={() => setState('loaded')}
            onError={() => setState('failed')}
          />
        </Animated.View>
        {state === 'loading' && <ActivityIndicator color={colors.inkSoft} />}
        {state === 'failed' && <Text style={styles.lost}>图片加载失败</Text>}
      </View>
    </GestureDetector>
  );
}

const styles = createStyles({
  page: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  lost: { color: colors.inkSoft },
});
