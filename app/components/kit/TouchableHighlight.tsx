import { type ComponentProps, memo } from 'react';
import { type GestureResponderEvent, TouchableHighlight as NativeTouchable } from 'react-native';
import { useTapGuard } from './useTapGuard';

const GUARD_MS = 300;

export interface TouchableHighlightProps extends Omit<ComponentProps<typeof NativeTouchable>, 'onPress'> {
  onPress?: (event: GestureResponderEvent) => unknown;
}

export const TouchableHighlight = memo(({ onPress, ...props }: TouchableHighlightProps) => {
  const press = useTapGuard(onPress, GUARD_MS);
  return (
    <NativeTouchable
      activeOpacity={0.85}
      underlayColor="transparent"
      accessibilityRole="button"
      {...props}
      onPress={press}
    />
  );
});
