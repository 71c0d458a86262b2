import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { theme } from 'app/components/style/theme';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { runOnJS, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

const MOST = 4;
const DOUBLE_TAP = 2;

interface ZoomablePictureProps {
  address: string;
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
export function ZoomablePicture(props: ZoomablePictureProps) {
  const { address, width, height, isActive, isZoomed, onZoom, onLongPress } = props;
  const [state, setState] = useState<'loading' | 'shown' | 'lost'>('loading');
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const begun = useSharedValue({ scale: 1, x: 0, y: 0 });

  useEffect(() => {
    if (isActive) return;
    scale.value = 1;
    x.value = 0;
    y.value = 0;
  }, [isActive, scale, x, y]);

  const begin = () => {
    'worklet';
    begun.value = { scale: scale.value, x: x.value, y: y.value };
  };
  const moveTo = (nextX: number, nextY: number) => {
    'worklet';
    const room = (scale.value - 1) / 2;
    x.value = Math.min(Math.max(nextX, -room * width), room * width);
    y.value = Math.min(Math.max(nextY, -room * height), room * height);
  };
  const pinch = Gesture.Pinch()
    .onStart(begin)
    .onUpdate((event) => {
      scale.value = Math.min(Math.max(begun.value.scale * event.scale, 1), MOST);
      moveTo(x.value, y.value);
    })
    .onEnd(() => runOnJS(onZoom)(scale.value > 1));
  const pan = Gesture.Pan()
    .enabled(isZoomed)
    .onStart(begin)
    .onUpdate((event) => moveTo(begun.value.x + event.translationX, begun.value.y + event.translationY));
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(() => {
      const next = scale.value > 1 ? 1 : DOUBLE_TAP;
      scale.value = withTiming(next);
      x.value = withTiming(0);
      y.value = withTiming(0);
      runOnJS(onZoom)(next > 1);
    });
  const longPress = Gesture.LongPress()
    .enabled(onLongPress !== undefined)
    .onStart(() => {
      if (onLongPress) runOnJS(onLongPress)();
    });

  const zoomed = useAnimatedStyle(() => ({
    transform: [{ translateX: x.value }, { translateY: y.value }, { scale: scale.value }],
  }));
  return (
    <GestureDetector
      gesture={Gesture.Simultaneous(pinch, pan, Gesture.Exclusive(doubleTap, longPress))}
      touchAction={isZoomed ? 'none' : 'pan-x'}
    >
      <View style={[styles.page, { width, height }]}>
        <Animated.View style={[StyleSheet.absoluteFill, zoomed]}>
          <Image
            source={{ uri: address, notCdn: true }}
            isNoDefault
            style={{ width, height }}
            onLoad={() => setState('shown')}
            onError={() => setState('lost')}
          />
        </Animated.View>
        {state === 'loading' && <ActivityIndicator color={theme.white} />}
        {state === 'lost' && <Text style={styles.lost}>图片加载失败</Text>}
      </View>
    </GestureDetector>
  );
}

const styles = createStyles({
  page: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  lost: { color: theme.white },
});
