import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { createPull } from './createPull';

const BACK_MS = 300;
/** A failure is read before the content closes over it. */
const READ_MS = 1000;

/** Makes content that reports its scrolling to `onScroll` and stands in a `PullView` reload when it is pulled down. */
export function usePullToRefresh(onRefresh: () => Promise<unknown>) {
  const latest = useRef(onRefresh);
  useEffect(() => {
    latest.current = onRefresh;
  });
  const [control] = useState(() => {
    const translateY = new Animated.Value(0);
    let distance = 0;
    translateY.addListener(({ value }) => {
      distance = value;
    });
    const pull = createPull({
      refresh: () => latest.current(),
      getDistance: () => distance,
      show: (next) => translateY.setValue(next),
      animateBack: (state, whenBack) =>
        Animated.timing(translateY, {
          toValue: 0,
          duration: BACK_MS,
          delay: state === 'failed' ? READ_MS : 0,
          easing: Easing.linear,
          // What a native driver has moved once takes taps where it would lie without.
          useNativeDriver: false,
        }).start(({ finished }) => finished && whenBack()),
    });
    const onScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) =>
      pull.scrolledTo(event.nativeEvent.contentOffset.y);
    return { pull, translateY, onScroll };
  });
  return control;
}

export type PullControl = ReturnType<typeof usePullToRefresh>;
