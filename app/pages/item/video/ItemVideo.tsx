import { Iconfont } from 'app/components/kit/Iconfont';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { ReplayButton } from 'app/components/video/ReplayButton';
import { useVideoPlayback } from 'app/components/video/useVideoPlayback';
import { VideoControls } from 'app/components/video/VideoControls';
import { VideoSurface } from 'app/components/video/VideoSurface';
import { AppStatusBar } from 'app/core/device/AppStatusBar';
import { useNativeDriver } from 'app/core/device/nativeDriver';
import { lockLandscape, lockPortrait } from 'app/core/device/orientation';
import { useBackHandler } from 'app/core/navigation/backHandlers';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export interface Params {
  uri: string;
  /** Whether to open the video in landscape. Leaving landscape then closes it. */
  isFullscreen?: boolean;
  /** The position to start at, in seconds. */
  startAt?: number;
  /** Called when the video closes, with its position in seconds and whether it was playing. */
  onLeave?: (time: number, wasPlaying: boolean) => void;
}

const SLIDE_MS = 200;
/** How long the rotation to portrait takes. The screen closes after that. */
const ROTATION_MS = 300;

/** Full-screen video player. */
export default function ItemVideo({ params, navigation }: ScreenProps<Params>) {
  const { width, height } = useWindowDimensions();
  // In landscape, the camera and the navigation bar are on the left and right, so the controls need padding there.
  const { top, bottom, left, right } = useSafeAreaInsets();
  const opensInLandscape = params.isFullscreen;
  const isLandscape = width > height;
  const isClosing = useRef(false);

  const close = () => {
    if (isClosing.current) return;
    isClosing.current = true;
    params.onLeave?.(player.currentTime, player.playing);
    player.pause();
    lockPortrait();
    if (isLandscape) setTimeout(navigation.goBack, ROTATION_MS);
    else navigation.goBack();
  };
  useBackHandler(close);
  // Return to portrait if another screen covers the video, for example after a press on a notification.
  const isCovered = useIsCovered();
  useEffect(() => {
    if (opensInLandscape && !isCovered) lockLandscape();
    return lockPortrait;
  }, [opensInLandscape, isCovered]);

  const video = useVideoPlayback(params.uri, close, params.startAt);
  const { player } = video;
  const [areBarsShown, setBarsShown] = useState(true);
  const bars = useRef(new Animated.Value(1)).current;
  useEffect(() => {
    const toValue = areBarsShown ? 1 : 0;
    Animated.timing(bars, { toValue, duration: SLIDE_MS, useNativeDriver }).start();
  }, [bars, areBarsShown]);

  const toggleOrientation = () => {
    if (opensInLandscape) return close();
    return isLandscape ? lockPortrait() : lockLandscape();
  };
  const slide = bars.interpolate({ inputRange: [0, 1], outputRange: [40 + bottom, 0] });
  return (
    <View style={styles.screen}>
      {!isCovered && <AppStatusBar isOnBlack />}
      <VideoSurface video={video} onTap={() => setBarsShown((shown) => !shown)} />
      {video.isEnd && (
        <View style={styles.middle} pointerEvents="box-none">
          <ReplayButton onPress={video.play} />
        </View>
      )}
      <Animated.View
        style={[styles.top, { top, left, opacity: bars }]}
        pointerEvents={areBarsShown ? 'auto' : 'none'}
      >
        <TouchableOpacity hitSlop={12} onPress={close} accessibilityLabel="关闭">
          <Iconfont type="dankuangguanbi" size={22} color={colors.white} />
        </TouchableOpacity>
      </Animated.View>
      <Animated.View
        style={[
          styles.bottom,
          {
            paddingBottom: bottom,
            paddingLeft: left,
            paddingRight: right,
            transform: [{ translateY: slide }],
          },
        ]}
      >
        <VideoControls video={video} isFullScreen={isLandscape} onFullScreen={toggleOrientation} />
      </Animated.View>
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: colors.black },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  top: { position: 'absolute', padding: 12 },
  bottom: { position: 'absolute', right: 0, bottom: 0, left: 0 },
});
