import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { twoDigits } from 'app/core/format/date';
import { memo, useEffect, useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

const SECOND = 1000;

/** One field of a countdown in its box, and what stands between it and the next. */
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
  /** Before the fields; a second text for when the time is over. */
  text: string | [running: string, over: string];
  /** The point in time that it counts down to, in epoch milliseconds. */
  countFrom: number;
  /** What time it is at the start; the device's clock when absent. */
  countTo?: number;
  onCountOff?: (times: { countFrom: number; countTo?: number }) => void;
  hasDays?: boolean;
  separator?: string[];
  style?: StyleProp<ViewStyle>;
  /** Stops without telling. */
  stop?: boolean;
}

/** Counts down to a point in time, each field in a box. */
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
  const left = useTimeLeft(countFrom, countTo, stop, () => onCountOff?.({ countFrom, countTo }));
  const isRunning = left !== undefined;
  const [running, over] = [text].flat();
  return (
    <View style={[styles.row, !isRunning && styles.over, style]}>
      <Text style={styles.label}>{isRunning ? running : (over ?? running)}</Text>
      {isRunning &&
        fieldsOf(left, hasDays).map((field, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a field has no other name than its place
          <Time key={place} time={twoDigits(field)} pre={separator[place]} />
        ))}
    </View>
  );
}

/** Nothing once the time is over. */
function useTimeLeft(countFrom: number, countTo: number | undefined, stop: boolean, onOver: () => void) {
  const [left, setLeft] = useState<number>();
  const over = useRef(onOver);
  over.current = onOver;
  useEffect(() => {
    if (!countFrom) return setLeft(undefined);
    const startedAt = Date.now();
    const end = startedAt + countFrom - (countTo ?? startedAt);
    const finish = () => {
      clearInterval(timer);
      setLeft(undefined);
      over.current();
    };
    /** A second early: nobody should see a sale that is over. */
    const look = () => {
      const rest = end - Date.now() - SECOND;
      if (rest < SECOND) finish();
      else setLeft(rest);
    };
    const timer = stop ? undefined : setInterval(look, SECOND);
    if (end < startedAt) finish();
    else setLeft(Math.max(0, end - startedAt - SECOND));
    return () => clearInterval(timer);
  }, [countFrom, countTo, stop]);
  return left;
}

function fieldsOf(left: number, hasDays: boolean): number[] {
  const seconds = Math.floor(left / SECOND);
  const hours = Math.floor(seconds / 3600);
  const rest = [Math.floor(seconds / 60) % 60, seconds % 60];
  return hasDays ? [Math.floor(hours / 24), hours % 24, ...rest] : [hours, ...rest];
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
