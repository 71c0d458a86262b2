import type { FormState } from 'app/components/form/FormState';
import { useFieldValue } from 'app/components/form/useForm';
import { ControlledTextInput } from 'app/components/kit/ControlledTextInput';
import { Iconfont } from 'app/components/kit/Iconfont';
import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

interface PasswordBoxProps {
  control: FormState<{ paymentPassword: string }>;
  onForgotPassword: () => void;
}

const PLACEHOLDER = '请输入支付密码';

/** Input for the payment password, with a link for users who have forgotten it. */
export function PasswordBox({ control, onForgotPassword }: PasswordBoxProps) {
  const password = useFieldValue(control, 'paymentPassword') ?? '';
  const [isShown, setShown] = useState(false);
  return (
    <View>
      <View style={styles.box}>
        <Text style={[styles.typed, !password && styles.placeholder]}>
          {(isShown ? password : '*'.repeat(password.length)) || PLACEHOLDER}
        </Text>
        <ControlledTextInput
          value={password}
          onChange={(text) => control.setFieldValue('paymentPassword', text)}
          keyboardType="number-pad"
          autoComplete="off"
          autoFocus
          caretHidden
          accessibilityLabel={PLACEHOLDER}
          style={styles.input}
        />
      </View>
      <View style={styles.links}>
        <TouchableOpacity hitSlop={space.md} onPress={onForgotPassword}>
          <Text style={font.link}>忘记支付密码？</Text>
        </TouchableOpacity>
        <TouchableOpacity
          hitSlop={space.md}
          onPress={() => setShown(!isShown)}
          accessibilityLabel={isShown ? '隐藏密码' : '显示密码'}
        >
          {isShown ? (
            <Iconfont type="mimaxianshi" size={20} color={colors.accent} />
          ) : (
            <Svg type="passwordHide" width={20} height={20} />
          )}
        </TouchableOpacity>
      </View>
    </View>
  );
}

const styles = createStyles({
  box: {
    height: 44,
    justifyContent: 'center',
    borderRadius: theme.radius_sm,
    backgroundColor: colors.background,
  },
  typed: { ...font.title, textAlign: 'center' },
  placeholder: { ...font.body, color: colors.inkFaint },
  /** Invisible and on top of the text, so that tapping anywhere opens the keyboard. */
  input: { ...StyleSheet.absoluteFill, height: 44, opacity: 0 },
  links: {
    height: 20,
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    marginTop: space.md,
  },
});
