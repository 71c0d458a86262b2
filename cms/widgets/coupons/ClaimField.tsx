import type { FormState } from 'app/components/form/FormState';
import { required } from 'app/components/form/rules';
import { useField } from 'app/components/form/useForm';
import { ControlledTextInput } from 'app/components/kit/ControlledTextInput';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, theme } from 'app/components/style/theme';
import { mobileRule } from 'app/core/regexRules';
import { useEffect } from 'react';

export type ClaimMethod = 'code' | 'phone';

export interface ClaimValues {
  code: string;
}

const hints = { code: '请输入口令', phone: '请输入手机号' };

interface ClaimFieldProps {
  form: FormState<ClaimValues>;
  kind: ClaimMethod;
  /** The phone number of the logged-in user, or an empty string. */
  ownMobile: string;
}

/** Input for the coupon's code word or for a phone number. If the user's number is known, it can't be changed. */
export function ClaimField({ form, kind, ownMobile }: ClaimFieldProps) {
  const { value, setValue } = useField(form, 'code', {
    rules: [
      required(hints[kind]),
      ...(kind === 'phone' ? [{ pattern: mobileRule, message: '请输入正确的手机号' }] : []),
    ],
  });
  const isPrefilled = kind === 'phone' && ownMobile !== '';
  useEffect(() => {
    if (isPrefilled) form.setFieldValue('code', ownMobile);
  }, [form, isPrefilled, ownMobile]);
  if (isPrefilled) return <Text style={[styles.field, font.aside]}>{ownMobile}</Text>;
  return (
    <ControlledTextInput
      value={value}
      onChange={setValue}
      placeholder={hints[kind]}
      keyboardType={kind === 'phone' ? 'phone-pad' : 'default'}
      style={styles.field}
    />
  );
}

const styles = createStyles({
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: 28,
    lineHeight: 28,
    paddingHorizontal: 8,
    borderRadius: theme.radius_sm,
    backgroundColor: colors.white,
  },
});
