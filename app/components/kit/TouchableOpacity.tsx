import type { Ref } from 'react';
import {
  type GestureResponderEvent,
  type TouchableOpacityProps as NativeProps,
  TouchableOpacity as NativeTouchable,
  type View,
} from 'react-native';
import { useTapGuard } from './useTapGuard';

const GUARD_MS = 300;

export interface TouchableOpacityProps extends Omit<NativeProps, 'onPress'> {
  /** May answer a promise; further presses wait for its end. */
  onPress?: (event: GestureResponderEvent) => unknown;
  ref?: Ref<View>;
}

/** The general tap target. */
export function TouchableOpacity({ onPress, ...props }: TouchableOpacityProps) {
  const press = useTapGuard(onPress, GUARD_MS);
  return <NativeTouchable activeOpacity={0.85} accessibilityRole="button" {...props} onPress={press} />;
}
