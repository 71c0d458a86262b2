import { createStyles } from 'app/components/style/createStyles';
import type { GestureResponderEvent } from 'react-native';
import { NativeTouchable, type NativeTouchableProps } from './NativeTouchable';
import { renderWebHitSlop } from './renderWebHitSlop';
import { useBusyHandler } from './useBusyHandler';
import { useTapGuard } from './useTapGuard';

const GUARD_MS = 300;

export interface TouchableOpacityProps extends Omit<NativeTouchableProps, 'onPress'> {
  /** May answer a promise; further presses wait for its end, and one that takes its time is shown. */
  onPress?: (event: GestureResponderEvent) => unknown;
}

/** The general tap target. It fades while it waits, unless it is a button that shows this in its own way. */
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
