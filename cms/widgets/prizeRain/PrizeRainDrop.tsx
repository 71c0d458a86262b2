import { Image } from 'app/components/kit/Image';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { useNativeDriver } from 'app/core/device/nativeDriver';
import { images } from 'app/images/index';
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, useWindowDimensions } from 'react-native';
import { createRandomFall, type DropSize } from './drop';

interface PrizeRainDropProps {
  img?: string;
  sizes: readonly DropSize[];
  /** Stops the image where it is. */
  stop: boolean;
  onPress: () => unknown;
}

/** A falling image. At the bottom, it starts again from the top with a new size, position and speed. */
export function PrizeRainDrop({ img, sizes, stop, onPress }: PrizeRainDropProps) {
  const { width, height } = useWindowDimensions();
  const [fall, setFall] = useState(() => createRandomFall(sizes, { width, height }));
  const y = useRef(new Animated.Value(fall.from)).current;
  useEffect(() => {
    if (stop) return undefined;
    y.setValue(fall.from);
    const falling = Animated.timing(y, {
      toValue: height,
      duration: fall.milliseconds,
      easing: Easing.linear,
      useNativeDriver,
    });
    falling.start(({ finished }) => finished && setFall(createRandomFall(sizes, { width, height })));
    return () => falling.stop();
  }, [fall, stop, sizes, width, height, y]);
  return (
    <Animated.View
      style={{
        position: 'absolute',
        left: fall.left,
        top: 0,
        transform: [{ translateY: y }, { rotate: `${fall.tilt}deg` }],
      }}
    >
      <TouchableOpacity
        onPress={() => void onPress()}
        // React Native measures the button where its animation started, so extend the press area over the whole fall.
        pressRetentionOffset={2 * height}
        accessibilityLabel="抽奖"
      >
        <Image
          source={img ? { uri: img } : images['design/prize']}
          resizeMode="stretch"
          style={{ width: fall.width, height: fall.height }}
        />
      </TouchableOpacity>
    </Animated.View>
  );
}
