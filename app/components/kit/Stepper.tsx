import { createStyles } from 'app/components/style/createStyles';
import { colors, theme } from 'app/components/style/theme';
import { useState } from 'react';
import { View } from 'react-native';
import { ControlledTextInput } from './ControlledTextInput';
import { TouchableOpacity } from './TouchableOpacity';

interface StepperProps {
  value: number;
  min?: number;
  max?: number;
  /** May answer a promise; the buttons take no further tap until its end. */
  onChange: (value: number) => unknown;
  disabled?: boolean;
  /** Leaves the buttons alone. */
  showNumber?: boolean;
  /** The number changes by the buttons only. */
  readOnly?: boolean;
  /** Takes what is typed at once. Otherwise it counts when the field is left. */
  isLive?: boolean;
}

const wholeNumber = (text = '') => (/^\d+$/.test(text) ? Number(text) : undefined);

/** A whole number between two buttons. Anything else that is typed is forgotten. */
export function Stepper({
  value,
  min = -Infinity,
  max = Infinity,
  onChange,
  disabled = false,
  showNumber = true,
  readOnly = false,
  isLive = false,
}: StepperProps) {
  const [typed, setTyped] = useState<string>();
  const take = (next: number) => {
    const allowed = Math.max(min, Math.min(max, next));
    return allowed === value ? undefined : onChange(allowed);
  };
  // A tap on a button doesn't leave the field: it goes on from what is seen.
  const shown = wholeNumber(typed) ?? value;
  const takeTyped = (next = shown) => {
    setTyped(undefined);
    return take(next);
  };
  const type = (text: string) => {
    setTyped(text);
    const next = wholeNumber(text);
    if (isLive && next !== undefined) void take(next);
  };
  return (
    <View style={[styles.stepper, disabled && styles.disabled]}>
      <StepButton label="减少" disabled={disabled || shown <= min} onPress={() => takeTyped(shown - 1)} />
      {showNumber && (
        <ControlledTextInput
          value={typed ?? String(value)}
          onChange={type}
          onBlur={() => takeTyped()}
          editable={!disabled && !readOnly}
          selectTextOnFocus
          keyboardType="number-pad"
          returnKeyType="done"
          accessibilityLabel="数量"
          style={styles.number}
        />
      )}
      <StepButton label="增加" disabled={disabled || shown >= max} onPress={() => takeTyped(shown + 1)} />
    </View>
  );
}

interface StepButtonProps {
  label: '减少' | '增加';
  disabled: boolean;
  onPress: () => unknown;
}

const StepButton = ({ label, disabled, onPress }: StepButtonProps) => (
  <TouchableOpacity
    style={styles.button}
    hitSlop={TAP_SLOP}
    disabled={disabled}
    onPress={onPress}
    accessibilityLabel={label}
  >
    <View style={[styles.bar, disabled && styles.barDisabled]} />
    {label === '增加' && <View style={[styles.bar, styles.upright, disabled && styles.barDisabled]} />}
  </TouchableOpacity>
);

const TAP_SLOP = { top: 8, bottom: 8, left: 8, right: 8 };

const styles = createStyles({
  stepper: {
    height: 28,
    flexDirection: 'row',
    alignSelf: 'flex-start',
    borderWidth: 1,
    borderColor: colors.outline,
    borderRadius: theme.radius_sm,
  },
  disabled: { opacity: 0.5 },
  button: { width: 30, alignItems: 'center', justifyContent: 'center' },
  bar: { position: 'absolute', width: 10, height: 1.5, backgroundColor: colors.ink },
  upright: { transform: [{ rotate: '90deg' }] },
  barDisabled: { backgroundColor: colors.inkOff },
  number: {
    width: 40,
    minHeight: 26,
    paddingHorizontal: 0,
    textAlign: 'center',
    borderLeftWidth: 1,
    borderRightWidth: 1,
    borderColor: colors.outline,
  },
});
