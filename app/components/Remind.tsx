import { ControlledTextInput } from 'app/components/kit/ControlledTextInput';
import { Text } from 'app/components/kit/Text';
import { Toast } from 'app/components/kit/Toast';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, theme } from 'app/components/style/theme';
import { maskPhoneNumber } from 'app/core/format/text';
import { type RefObject, useRef, useState } from 'react';
import { Alert } from './Alert';

const MOBILE = /^1[34578]\d{9}$/;

interface RemindProps {
  visible?: boolean;
  title?: string;
  explain?: string;
  /** The number to begin with; it is shown masked. */
  defaultValue?: string | false;
  handleCancel?: () => unknown;
  handleConfirm?: (mobile: string) => unknown;
}

/** Asks for the mobile number to which a reminder goes. */
export function Remind({
  visible,
  title = '',
  explain = '',
  defaultValue = false,
  handleCancel,
  handleConfirm,
}: RemindProps) {
  const mobile = useRef('');
  const confirm = () =>
    MOBILE.test(mobile.current) ? handleConfirm?.(mobile.current) : Toast.info('请输入正确的手机号');

  return (
    <Alert visible={visible} bodyStyle={styles.body} pressCancel={handleCancel} pressConfirm={confirm}>
      <Text style={styles.title}>{title}</Text>
      <Text numberOfLines={10} style={styles.explain}>
        {explain}
      </Text>
      <MobileField key={String(defaultValue)} known={defaultValue || ''} mobile={mobile} />
    </Alert>
  );
}

/** Keeps the number itself: from outside of the dialog it would reach the field late. */
function MobileField({ known, mobile }: { known: string; mobile: RefObject<string> }) {
  const [typed, type] = useState(known);
  const [isMasked, setMasked] = useState(known !== '');
  mobile.current = typed;
  const typeAnew = () => {
    if (!known) return;
    type('');
    setMasked(false);
  };
  return (
    <ControlledTextInput
      value={isMasked ? maskPhoneNumber(typed) : typed}
      onChange={type}
      onFocus={typeAnew}
      keyboardType="phone-pad"
      maxLength={11}
      style={styles.field}
    />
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
