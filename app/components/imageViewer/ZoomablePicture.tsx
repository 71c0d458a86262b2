import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useEffect, useState } from 'react';
import { ActivityIndicator, Animated, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { useZoom, WHOLE } from './useZoom';

const DOUBLE_TAP = 2;
/** Two fingertips that mean the same place; whoever moves a picture quickly goes further. */
const TAP_ROOM = 30;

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
  const { place, style, moveTo, glideTo } = useZoom(width, height);
  useEffect(() => {
    if (!isActive) moveTo(WHOLE);
  }, [isActive, moveTo]);

  const pinch = Gesture.Pinch()
    // A browser's pages take a touch long before it counts as a pinch.
    .onTouchesDown(({ numberOfTouches }) => numberOfTouches > 1 && onZoom(true))
    .onChange(({ scaleChange }) => moveTo({ scale: place.current.scale * scaleChange }))
    .onFinalize(() => onZoom(place.current.scale > 1));
  const pan = Gesture.Pan()
    // Android's pages take what no gesture has taken yet: two fingers are this one's from their first move on.
    .minPointers(isZoomed ? 1 : 2)
    .minDistance(0)
    .averageTouches(true)
    .onChange(({ changeX, changeY }) =>
      moveTo({ x: place.current.x + changeX, y: place.current.y + changeY }),
    );
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .maxDistance(TAP_ROOM)
    .onEnd(() => {
      const isLarger = place.current.scale === 1;
      glideTo({ ...WHOLE, scale: isLarger ? DOUBLE_TAP : 1 });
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
            source={{ uri: address, notCdn: true }}
            isNoDefault
            style={{ width, height }}
            onLoad={() => setState('shown')}
            onError={() => setState('lost')}
          />
        </Animated.View>
        {state === 'loading' && <ActivityIndicator color={colors.inkSoft} />}
        {state === 'lost' && <Text style={styles.lost}>图片加载失败</Text>}
      </View>
    </GestureDetector>
  );
}

const styles = createStyles({
  page: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  lost: { color: colors.inkSoft },
});
