import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { createPull } from './createPull';

const BACK_MS = 300;
/** How long an error stays visible. */
const READ_MS = 1000;

/**
 * Adds pull-to-refresh to a scroll view: pass the returned `onScroll` to it, and wrap it in a `PullView` with the
 * result as `control`. The app's `ScrollView` and lists do this for you.
 */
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
          // After an animation with the native driver, taps would be handled as if the content hadn't moved.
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
