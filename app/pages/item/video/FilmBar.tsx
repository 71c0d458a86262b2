import { Iconfont, type IconfontType } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { twoDigits } from 'app/core/format/date';
import { useState } from 'react';
import { type GestureResponderEvent, View } from 'react-native';
import type { Film } from './useFilm';

/** Minutes and seconds; an hour is sixty minutes. */
export function getTime(time: number): string {
  const seconds = Math.round(time);
  return `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`;
}

interface FilmBarProps {
  film: Film;
  isFullScreen: boolean;
  onFullScreen: () => unknown;
}

/** Plays, pauses, shows how far a film is, and lets a finger take it elsewhere. */
export function FilmBar({ film, isFullScreen, onFullScreen }: FilmBarProps) {
  const { isPlaying, duration, currentTime, bufferedPosition } = film;
  const [width, setWidth] = useState(0);
  /** Where the finger is, as a part of the line. */
  const [dragged, setDragged] = useState<number>();

  const partAt = ({ nativeEvent }: GestureResponderEvent) =>
    Math.max(0, Math.min(1, nativeEvent.locationX / (width || 1)));
  const drag = (event: GestureResponderEvent) => setDragged(partAt(event));
  const release = (event: GestureResponderEvent) => {
    setDragged(undefined);
    film.seek(Math.round(duration * partAt(event)));
  };

  const played = dragged ?? (duration ? currentTime / duration : 0);
  const percent = (part: number) => `${Math.min(part, 1) * 100}%` as const;
  return (
    <View style={styles.bar}>
      <BarButton
        icon={isPlaying ? 'zanting1' : 'bofang'}
        label={isPlaying ? '暂停' : '播放'}
        onPress={film.toggle}
      />
      <Text style={styles.time}>{getTime(played * duration)}</Text>
      <View
        style={styles.seek}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={drag}
        onResponderMove={drag}
        onResponderRelease={release}
        accessibilityLabel="进度"
      >
        <View style={styles.line} pointerEvents="none">
          <View style={[styles.loaded, { width: percent(duration ? bufferedPosition / duration : 0) }]} />
          <View style={[styles.played, { width: percent(played) }]} />
          <View style={[styles.dot, { left: percent(played) }]} />
        </View>
      </View>
      <Text style={styles.time}>{getTime(duration)}</Text>
      <BarButton icon={isFullScreen ? 'shipinsuoxiao' : 'shipinfangda'} label="全屏" onPress={onFullScreen} />
    </View>
  );
}

interface BarButtonProps {
  icon: IconfontType;
  label: string;
  onPress: () => unknown;
}

const BarButton = ({ icon, label, onPress }: BarButtonProps) => (
  <TouchableOpacity style={styles.button} hitSlop={8} onPress={onPress} accessibilityLabel={label}>
    <Iconfont type={icon} size={18} color={colors.white} />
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
  time: { ...font.small, width: 50, textAlign: 'center', color: colors.white },
  seek: { flex: 1, height: 40, justifyContent: 'center' },
  line: { height: 2, borderRadius: 1, backgroundColor: 'rgba(255, 255, 255, 0.3)' },
  loaded: { ...line, backgroundColor: 'rgba(255, 255, 255, 0.5)' },
  played: { ...line, backgroundColor: colors.white },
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
