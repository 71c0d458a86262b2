import { Iconfont, type IconfontType } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { useTouchPosition } from 'app/components/video/useTouchPosition';
import { padTwoDigits } from 'app/core/format/date';
import { useState } from 'react';
import { type GestureResponderEvent, View } from 'react-native';
import type { VideoPlayback } from './useVideoPlayback';

/** Formats a time in seconds as minutes and seconds, such as "75:00". */
export function getTime(time: number): string {
  const seconds = Math.round(time);
  return `${padTwoDigits(Math.floor(seconds / 60))}:${padTwoDigits(seconds % 60)}`;
}

type Controls = Pick<
  VideoPlayback,
  'isPlaying' | 'duration' | 'currentTime' | 'bufferedPosition' | 'toggle' | 'seek'
>;

export interface VideoControlsProps {
  video: Controls;
  isFullScreen: boolean;
  /** Uses colors for controls below the video. By default the controls are on top of it. */
  isBelowVideo?: boolean;
  onFullScreen: () => unknown;
}

/** Screen reader users seek with these actions, because they can't drag. */
const SEEK_ACTIONS = [{ name: 'increment' }, { name: 'decrement' }] as const;
/** In seconds. */
const SEEK_STEP = 10;

/** The controls of a video: play, pause, progress bar and full screen. */
export function VideoControls({
  video,
  isFullScreen,
  isBelowVideo = false,
  onFullScreen,
}: VideoControlsProps) {
  const { isPlaying, duration, currentTime, bufferedPosition } = video;
  const [width, setWidth] = useState(0);
  /** Position of the finger on the progress bar, from 0 to 1. Undefined if the user isn't dragging. */
  const [dragged, setDragged] = useState<number>();

  const { startTouch, getTouchPosition } = useTouchPosition();

  const getProgressAt = (event: GestureResponderEvent) =>
    Math.max(0, Math.min(1, getTouchPosition(event).x / (width || 1)));
  const drag = (event: GestureResponderEvent) => setDragged(getProgressAt(event));
  const startDrag = (event: GestureResponderEvent) => {
    startTouch(event);
    drag(event);
    // Prevents the page from scrolling during the drag.
    return true;
  };
  const release = (event: GestureResponderEvent) => {
    setDragged(undefined);
    video.seek(Math.round(duration * getProgressAt(event)));
  };

  const played = dragged ?? (duration ? currentTime / duration : 0);
  const color = isBelowVideo ? colors.inkSoft : colors.white;
  const percent = (part: number) => `${Math.min(part, 1) * 100}%` as const;
  return (
    <View style={[styles.bar, isBelowVideo && styles.onPage]}>
      <BarButton
        icon={isPlaying ? 'zanting1' : 'bofang'}
        label={isPlaying ? '暂停' : '播放'}
        color={color}
        onPress={video.toggle}
      />
      <Text style={[styles.time, { color }]}>{getTime(played * duration)}</Text>
      <View
        style={styles.seek}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={startDrag}
        onResponderMove={drag}
        onResponderRelease={release}
        onResponderTerminate={() => setDragged(undefined)}
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel="进度"
        aria-valuemin={0}
        aria-valuemax={Math.round(duration)}
        aria-valuenow={Math.round(played * duration)}
        aria-valuetext={getTime(played * duration)}
        accessibilityActions={SEEK_ACTIONS}
        onAccessibilityAction={({ nativeEvent: { actionName } }) => {
          const step = actionName === 'increment' ? SEEK_STEP : -SEEK_STEP;
          video.seek(Math.max(0, Math.min(duration, currentTime + step)));
        }}
      >
        <View style={[styles.line, isBelowVideo && styles.lineOnPage]} pointerEvents="none">
          <View
            style={[
              styles.loaded,
              isBelowVideo && styles.loadedOnPage,
              { width: percent(duration ? bufferedPosition / duration : 0) },
            ]}
          />
          <View style={[styles.played, isBelowVideo && styles.playedOnPage, { width: percent(played) }]} />
          <View style={[styles.dot, isBelowVideo && styles.playedOnPage, { left: percent(played) }]} />
        </View>
      </View>
      <Text style={[styles.time, { color }]}>{getTime(duration)}</Text>
      <BarButton
        icon={isFullScreen ? 'shipinsuoxiao' : 'shipinfangda'}
        label="全屏"
        color={color}
        onPress={onFullScreen}
      />
    </View>
  );
}

interface BarButtonProps {
  icon: IconfontType;
  label: string;
  color: string;
  onPress: () => unknown;
}

const BarButton = ({ icon, label, color, onPress }: BarButtonProps) => (
  <TouchableOpacity style={styles.button} hitSlop={8} onPress={onPress} accessibilityLabel={label}>
    <Iconfont type={icon} size={18} color={color} />
  </TouchableOpacity>
);

const line = { position: 'absolute', height: 2, borderRadius: 1 } as const;

const styles = createStyles({
  bar: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 10,
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  button: { width: 30, height: 40, alignItems: 'center', justifyContent: 'center' },
  onPage: { paddingHorizontal: 0, backgroundColor: 'transparent' },
  time: { ...font.small, width: 50, textAlign: 'center' },
  seek: { flex: 1, height: 40, justifyContent: 'center' },
  line: { height: 2, borderRadius: 1, backgroundColor: 'rgba(255, 255, 255, 0.3)' },
  loaded: { ...line, backgroundColor: 'rgba(255, 255, 255, 0.5)' },
  played: { ...line, backgroundColor: colors.white },
  lineOnPage: { backgroundColor: colors.outline },
  loadedOnPage: { backgroundColor: colors.inkOff },
  playedOnPage: { backgroundColor: colors.accent },
  dot: {
    position: 'absolute',
    top: -4,
    width: 10,
    height: 10,
    marginLeft: -5,
    borderRadius: 5,
    backgroundColor: colors.white,
  },
});
