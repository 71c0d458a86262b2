import { ControlledTextInput } from 'app/components/kit/ControlledTextInput';
import { Text } from 'app/components/kit/Text';
import { Toast } from 'app/components/overlay/Toast';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, theme } from 'app/components/style/theme';
import { maskPhoneNumber } from 'app/core/format/text';
import { useEffect, useState } from 'react';
import { Alert } from './Alert';

const MOBILE = /^1[34578]\d{9}$/;

interface RemindProps {
  visible?: boolean;
  title?: string;
  explain?: string;
  /** The number to suggest. It is shown masked, and disappears when the user taps the field. */
  defaultValue?: string | false;
  handleCancel?: () => unknown;
  handleConfirm?: (mobile: string) => unknown;
}

/** Asks for the mobile number to which a reminder will be sent. */
export function Remind({
  visible,
  title = '',
  explain = '',
  defaultValue = false,
  handleCancel,
  handleConfirm,
}: RemindProps) {
  const [mobile, setMobile] = useState('');
  const [masked, setMasked] = useState(false);
  useEffect(() => {
    if (!defaultValue) return;
    setMobile(defaultValue);
    setMasked(true);
  }, [defaultValue]);

  const clearMaskedNumber = () => {
    if (!defaultValue) return;
    setMobile('');
    setMasked(false);
  };
  const confirm = () => (MOBILE.test(mobile) ? handleConfirm?.(mobile) : Toast.info('请输入正确的手机号'));

  return (
    <Alert visible={visible} bodyStyle={styles.body} pressCancel={handleCancel} pressConfirm={confirm}>
      <Text style={styles.title}>{title}</Text>
      <Text numberOfLines={10} style={styles.explain}>
        {explain}
      </Text>
      <ControlledTextInput
        value={masked ? maskPhoneNumber(mobile) : mobile}
        onChange={setMobile}
        onFocus={clearMaskedNumber}
        keyboardType="phone-pad"
        maxLength={11}
        style={styles.field}
      />
    </Alert>
  );
}

const styles = createStyles({
  body: { paddingHorizontal: 16, paddingVertical: 16 },
  title: { height: 30, fontSize: 16, textAlign: 'center', color: colors.ink },
  explain: { ...font.note, marginVertical: 5 },
  field: {
    height: 44,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: theme.radius_xs,
    textAlign: 'center',
  },
});
