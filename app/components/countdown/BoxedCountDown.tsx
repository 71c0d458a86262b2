import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { padTwoDigits } from 'app/core/format/date';
import { memo, useEffect, useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

const SECOND = 1000;

/** A number of the countdown in its box, and the separator after it. */
export const Time = memo(({ time, pre = ':' }: { time: string | number; pre?: string }) => (
  <View style={styles.field}>
    <View style={styles.box}>
      <Text allowFontScaling={false} style={styles.digits}>
        {time}
      </Text>
    </View>
    {pre !== '' && <Text style={styles.separator}>{pre}</Text>}
  </View>
));

interface BoxedCountDownProps {
  /** Shown before the countdown. If there are two texts, the second one is shown when the time is over. */
  text: string | [running: string, over: string];
  /** When the countdown ends, in epoch milliseconds. */
  countFrom: number;
  /** The current time according to the server. By default that of the device. */
  countTo?: number;
  /** Called once, when the countdown ends. */
  onCountOff?: (times: { countFrom: number; countTo?: number }) => void;
  /** Shows the days separately. By default they are included in the hours. */
  hasDays?: boolean;
  separator?: string[];
  style?: StyleProp<ViewStyle>;
  /** Stops the countdown without calling `onCountOff`. */
  stop?: boolean;
}

/** A countdown with each number in a box. */
export function BoxedCountDown({
  text,
  countFrom,
  countTo,
  onCountOff,
  hasDays = false,
  separator = [':', ':', ''],
  style,
  stop = false,
}: BoxedCountDownProps) {
  const timeLeft = useTimeLeft(countFrom, countTo, stop, () => onCountOff?.({ countFrom, countTo }));
  const isRunning = timeLeft !== undefined;
  const [runningText, overText = runningText] = [text].flat();
  return (
    <View style={[styles.row, !isRunning && styles.over, style]}>
      <Text style={styles.label}>{isRunning ? runningText : overText}</Text>
      {isRunning &&
        getTimeParts(timeLeft, hasDays).map((field, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a number is identified by its position
          <Time key={index} time={padTwoDigits(field)} pre={separator[index]} />
        ))}
    </View>
  );
}

/** Returns the remaining milliseconds, or undefined when the time is over. */
function useTimeLeft(countFrom: number, countTo: number | undefined, stop: boolean, onOver: () => void) {
  const [timeLeft, setTimeLeft] = useState<number>();
  const latestOnOver = useRef(onOver);
  latestOnOver.current = onOver;
  useEffect(() => {
    if (!countFrom) return setTimeLeft(undefined);
    const startedAt = Date.now();
    const end = startedAt + countFrom - (countTo ?? startedAt);
    const finish = () => {
      clearInterval(timer);
      setTimeLeft(undefined);
      latestOnOver.current();
    };
    /** Ends a second early, so that users never see a sale that is already over. */
    const tick = () => {
      const remaining = end - Date.now() - SECOND;
      if (remaining < SECOND) finish();
      else setTimeLeft(remaining);
    };
    const timer = stop ? undefined : setInterval(tick, SECOND);
    if (end < startedAt) finish();
    else setTimeLeft(Math.max(0, end - startedAt - SECOND));
    return () => clearInterval(timer);
  }, [countFrom, countTo, stop]);
  return timeLeft;
}

function getTimeParts(timeLeft: number, hasDays: boolean): number[] {
  const seconds = Math.floor(timeLeft / SECOND);
  const hours = Math.floor(seconds / 3600);
  const remaining = [Math.floor(seconds / 60) % 60, seconds % 60];
  return hasDays ? [Math.floor(hours / 24), hours % 24, ...remaining] : [hours, ...remaining];
}

const styles = createStyles({
  row: { flexDirection: 'row', alignItems: 'center' },
  over: { paddingRight: space.md },
  label: { ...font.note, marginRight: space.xs, lineHeight: 18 },
  field: { flexDirection: 'row', alignItems: 'center' },
  box: {
    minWidth: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius_xs,
    backgroundColor: colors.ink,
  },
  digits: { fontSize: 12, fontWeight: '500', color: colors.white },
  separator: { paddingHorizontal: 2, fontSize: 12, fontWeight: '500' },
});
