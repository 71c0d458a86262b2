import { createStyles } from 'app/components/style/createStyles';
import { colors, theme } from 'app/components/style/theme';
import { View } from 'react-native';
import { ControlledTextInput } from './ControlledTextInput';
import { TouchableOpacity } from './TouchableOpacity';

interface StepperFrameProps {
  /** The number. If omitted, only the buttons are shown. */
  text?: string;
  onChangeText: (text: string) => void;
  onBlur?: () => unknown;
  onStep: (by: 1 | -1) => unknown;
  /** Disables the button that decreases the number. */
  isAtMin?: boolean;
  /** Disables the button that increases the number. */
  isAtMax?: boolean;
  disabled?: boolean;
  readOnly?: boolean;
}

/**
 * The buttons and the number field of a `Stepper`, without its logic. The parent decides what taps and typing change.
 */
export const StepperFrame = ({
  text,
  onChangeText,
  onBlur,
  onStep,
  isAtMin = false,
  isAtMax = false,
  disabled = false,
  readOnly = false,
}: StepperFrameProps) => (
  <View style={[styles.stepper, disabled && styles.disabled]}>
    <StepButton label="减少" disabled={disabled || isAtMin} onPress={() => onStep(-1)} />
    {text !== undefined && (
      <ControlledTextInput
        value={text}
        onChange={onChangeText}
        onBlur={onBlur}
        editable={!disabled && !readOnly}
        aria-disabled={disabled}
        selectTextOnFocus
        keyboardType="number-pad"
        returnKeyType="done"
        accessibilityLabel="数量"
        style={styles.number}
      />
    )}
    <StepButton label="增加" disabled={disabled || isAtMax} onPress={() => onStep(1)} />
  </View>
);

interface StepButtonProps {
  label: '减少' | '增加';
  disabled: boolean;
  onPress: () => unknown;
}

const StepButton = ({ label, disabled, onPress }: StepButtonProps) => (
  <TouchableOpacity
    style={styles.button}
    hitSlop={tapSlops[label]}
    disabled={disabled}
    onPress={onPress}
    accessibilityLabel={label}
  >
    <View style={[styles.bar, disabled && styles.barDisabled]} />
    {label === '增加' && <View style={[styles.bar, styles.upright, disabled && styles.barDisabled]} />}
  </TouchableOpacity>
);

/** Makes the buttons easier to tap, except on the side of the number field, which takes taps itself. */
const tapSlops = {
  减少: { top: 8, bottom: 8, left: 8 },
  增加: { top: 8, bottom: 8, right: 8 },
};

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
