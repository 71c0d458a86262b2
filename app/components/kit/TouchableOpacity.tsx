import { createStyles } from 'app/components/style/createStyles';
import type { GestureResponderEvent } from 'react-native';
import { NativeTouchable, type NativeTouchableProps } from './NativeTouchable';
import { renderWebHitSlop } from './renderWebHitSlop';
import { useBusyHandler } from './useBusyHandler';
import { useTapGuard } from './useTapGuard';

const GUARD_MS = 300;

export interface TouchableOpacityProps extends Omit<NativeTouchableProps, 'onPress'> {
  /** If it returns a promise, further presses are ignored until that settles. After 300 ms the touchable fades. */
  onPress?: (event: GestureResponderEvent) => unknown;
}

/**
 * Makes anything tappable that isn't a `Button`. If you show a spinner yourself while `onPress` is running, set
 * `aria-busy`: the touchable then doesn't fade.
 */
export function TouchableOpacity({ onPress, style, children, ...props }: TouchableOpacityProps) {
  const [run, isSlow] = useBusyHandler(onPress);
  const press = useTapGuard(run, GUARD_MS);
  const fades = isSlow && !props['aria-busy'];
  return (
    <NativeTouchable
      activeOpacity={0.85}
      accessibilityRole="button"
      {...props}
      style={fades ? [style, styles.slow] : style}
      onPress={press}
    >
      {renderWebHitSlop(props.hitSlop)}
      {children}
    </NativeTouchable>
  );
}

const styles = createStyles({ slow: { opacity: 0.5 } });
