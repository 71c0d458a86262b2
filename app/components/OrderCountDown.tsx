import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { twoDigits } from 'app/core/format/date';
import { useEffect, useRef, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

const SECOND = 1000;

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
  const [left, setLeft] = useState<number>();
  const cancel = useRef(onCancel);
  cancel.current = onCancel;
  const ended = useRef(false);

  useEffect(() => {
    if (ended.current || !(distance > 0)) return;
    const begun = Date.now();
    const timer = setInterval(() => {
      const now = distance - Math.round((Date.now() - begun) / SECOND);
      setLeft(now);
      if (now >= 0) return;
      ended.current = true;
      clearInterval(timer);
      cancel.current?.();
    }, SECOND);
    return () => clearInterval(timer);
  }, [distance]);

  if (left === undefined || left <= 0) return null;
  return <Text style={[styles.text, style]}>{preText + inWords(left) + backText}</Text>;
}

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
