import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { twoDigits } from 'app/core/format/date';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { useEffect, useReducer, useRef } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

const SECOND = 1000;
/** A line of plain spaces has no height in a browser. */
const BLANK = '\u00A0';

interface OrderCountDownProps {
  /** Seconds left. */
  distance: number;
  preText?: string;
  backText?: string;
  /** Called once, when the time is over. Nothing is counted after that. */
  onCancel?: () => void;
  style?: StyleProp<TextStyle>;
}

/** "请在" 01时02分03秒 "内完成支付". It counts by the clock, since timers stand still while the app is in the background. */
export function OrderCountDown({
  distance,
  preText = '',
  backText = '',
  onCancel,
  style,
}: OrderCountDownProps) {
  const [ticks, redraw] = useReducer((count: number) => count + 1, 0);
  const counted = useRef({ seconds: 0, since: 0 });
  const isCovered = useIsCovered();
  const newest = useRef({ onCancel, isCovered });
  newest.current = { onCancel, isCovered };
  const ended = useRef(false);

  useEffect(() => {
    if (ended.current || !(distance > 0)) return;
    counted.current = { seconds: distance, since: Date.now() };
    const timer = setInterval(() => {
      ended.current = leftOf(counted.current) < 0;
      // Unseen it only waits for the end.
      if (ended.current || !newest.current.isCovered) redraw();
      if (!ended.current) return;
      clearInterval(timer);
      newest.current.onCancel?.();
    }, SECOND);
    return () => clearInterval(timer);
  }, [distance]);

  const hasBegun = ticks > 0;
  const left = hasBegun ? leftOf(counted.current) : distance;
  if (!(distance > 0 && left > 0)) return null;
  // Until then it keeps the room of its line.
  return <Text style={[styles.text, style]}>{hasBegun ? preText + inWords(left) + backText : BLANK}</Text>;
}

const leftOf = ({ seconds, since }: { seconds: number; since: number }) =>
  seconds - Math.round((Date.now() - since) / SECOND);

function inWords(left: number): string {
  const minutes = Math.floor(left / 60);
  const hours = Math.floor(minutes / 60);
  const days = Math.floor(hours / 24);
  const shown = [
    days > 0 && `${twoDigits(days)}天`,
    `${twoDigits(hours % 24)}时`,
    `${twoDigits(minutes % 60)}分`,
    `${twoDigits(Math.floor(left % 60))}秒`,
  ];
  return shown.filter(Boolean).join('');
}

const styles = createStyles({ text: { ...font.body, lineHeight: 18, color: colors.red } });
