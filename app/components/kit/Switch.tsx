import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useNativeDriver } from 'app/core/device/nativeDriver';
import { useEffect, useRef } from 'react';
import { Animated, View } from 'react-native';
import { TouchableOpacity } from './TouchableOpacity';

const SLIDE_MS = 150;
const TAP_SLOP = 10;
const KNOB_DISTANCE = 18;

interface SwitchProps {
  checked: boolean;
  /** Called with the new value. If it returns a promise, further taps are ignored until that settles. */
  onChange?: (checked: boolean) => unknown;
  disabled?: boolean;
  accessibilityLabel?: string;
}

export function Switch({ checked, onChange, disabled = false, accessibilityLabel }: SwitchProps) {
  const progress = useRef(new Animated.Value(checked ? 1 : 0)).current;
  useEffect(() => {
    const slide = Animated.timing(progress, {
      toValue: checked ? 1 : 0,
      duration: SLIDE_MS,
      useNativeDriver,
    });
    slide.start();
    return () => slide.stop();
  }, [progress, checked]);
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [0, KNOB_DISTANCE] });

  return (
    <TouchableOpacity
      disabled={disabled}
      hitSlop={TAP_SLOP}
      onPress={() => onChange?.(!checked)}
      accessibilityRole="switch"
      aria-checked={checked}
      accessibilityLabel={accessibilityLabel}
    >
      <View style={[styles.track, checked && styles.on, disabled && styles.disabled]}>
        <Animated.View style={[styles.knob, { transform: [{ translateX }] }]} />
      </View>
    </TouchableOpacity>
  );
}

const styles = createStyles({
  track: { width: 44, height: 26, padding: 2, borderRadius: 13, backgroundColor: colors.inkOff },
  on: { backgroundColor: colors.accent },
  disabled: { opacity: 0.4 },
  knob: { width: 22, height: 22, borderRadius: 11, backgroundColor: colors.white },
});
