import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useEffect, useState } from 'react';
import { ActivityIndicator, Animated, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { NOT_ZOOMED, useZoom } from './useZoom';

const DOUBLE_TAP_SCALE = 2;
/** Two fingertips that mean the same place; whoever moves a picture quickly goes further. */
const DOUBLE_TAP_DISTANCE = 30;

interface ZoomableImageProps {
  url: string;
  width: number;
  height: number;
  /** False puts the picture back to its size. */
  isActive: boolean;
  /** While a picture is zoomed a finger moves it, and not the pages. */
  isZoomed: boolean;
  onZoom: (isZoomed: boolean) => void;
  onLongPress?: () => void;
}

/** A picture as large as it fits, to be drawn apart with two fingers or by a double tap. */
export function ZoomableImage(props: ZoomableImageProps) {
  const { url, width, height, isActive, isZoomed, onZoom, onLongPress } = props;
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const { transform, style, setTransform, animateTo } = useZoom(width, height);
  useEffect(() => {
    if (!isActive) setTransform(NOT_ZOOMED);
  }, [isActive, setTransform]);

  const pinch = Gesture.Pinch()
    // A browser's pages take a touch long before it counts as a pinch.
    .onTouchesDown(({ numberOfTouches }) => numberOfTouches > 1 && onZoom(true))
    .onChange(({ scaleChange }) => setTransform({ scale: transform.current.scale * scaleChange }))
    .onFinalize(() => onZoom(transform.current.scale > 1));
  const pan = Gesture.Pan()
    // Android's pages take what no gesture has taken yet: two fingers are this one's from their first move on.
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
