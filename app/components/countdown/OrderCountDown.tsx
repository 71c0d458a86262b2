import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { padTwoDigits } from 'app/core/format/date';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { useEffect, useReducer, useRef } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

const SECOND = 1000;
/** A line with only normal spaces has no height in browsers. */
const NON_BREAKING_SPACE = '\u00A0';

interface OrderCountDownProps {
  /** The remaining seconds. */
  distance: number;
  preText?: string;
  backText?: string;
  /** Called once, when the time is over. A new `distance` has no effect after that. */
  onCancel?: () => void;
  style?: StyleProp<TextStyle>;
}

/**
 * The remaining time within a text, such as "请在01时02分03秒内完成支付". It follows the clock, because timers pause while the
 * app is in the background.
 */
export function OrderCountDown({
  distance,
  preText = '',
  backText = '',
  onCancel,
  style,
}: OrderCountDownProps) {
  const [ticks, rerender] = useReducer((count: number) => count + 1, 0);
  const start = useRef({ seconds: 0, since: 0 });
  const isCovered = useIsCovered();
  const latest = useRef({ onCancel, isCovered });
  latest.current = { onCancel, isCovered };
  const hasEnded = useRef(false);

  useEffect(() => {
    if (hasEnded.current || !(distance > 0)) return;
    start.current = { seconds: distance, since: Date.now() };
    const timer = setInterval(() => {
      hasEnded.current = getSecondsLeft(start.current) < 0;
      // While another screen covers this one, re-render only when the time is over.
      if (hasEnded.current || !latest.current.isCovered) rerender();
      if (!hasEnded.current) return;
      clearInterval(timer);
      latest.current.onCancel?.();
    }, SECOND);
    return () => clearInterval(timer);
  }, [distance]);

  const hasStarted = ticks > 0;
  const secondsLeft = hasStarted ? getSecondsLeft(start.current) : distance;
  if (!(distance > 0 && secondsLeft > 0)) return null;
  // During the first second, an empty line reserves the height.
  return (
    <Text style={[styles.text, style]}>
      {hasStarted ? preText + formatTimeLeft(secondsLeft) + backText : NON_BREAKING_SPACE}
    </Text>
  );
}

const getSecondsLeft = ({ seconds, since }: { seconds: number; since: number }) =>
  seconds - Math.round((Date.now() - since) / SECOND);

function formatTimeLeft(secondsLeft: number): string {
  const minutes = Math.floor(secondsLeft / 60);
  const hours = Math.floor(minutes / 60);
  const days = Math.floor(hours / 24);
  const parts = [
    days > 0 && `${padTwoDigits(days)}天`,
    `${padTwoDigits(hours % 24)}时`,
    `${padTwoDigits(minutes % 60)}分`,
    `${padTwoDigits(Math.floor(secondsLeft % 60))}秒`,
  ];
  return parts.filter(Boolean).join('');
}

const styles = createStyles({ text: { ...font.body, lineHeight: 18, color: colors.red } });
