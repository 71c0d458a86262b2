import type { FormState } from 'app/components/form/FormState';
import { useField } from 'app/components/form/useForm';
import { ControlledTextInput } from 'app/components/kit/ControlledTextInput';
import { Text } from 'app/components/kit/Text';
import { colors } from 'app/components/style/theme';
import { useAppState } from 'app/core/store/hooks';
import { useMemo } from 'react';
import { View } from 'react-native';
import { MobileInput } from './MobileInput';
import type { ReminderKind } from './reminder';
import { type ReminderValues, reminderForms, validateTargetPrice } from './reminderForms';
import { reminderStyles as styles } from './reminderStyles';

interface ReminderFormProps {
  form: FormState<ReminderValues>;
  kind: ReminderKind;
  /** The current price as it is displayed, such as "¥1299.00". */
  price?: string;
}

/** Asks for the phone number and, for a price alert, the target price. */
export function ReminderForm({ form, kind, price }: ReminderFormProps) {
  const savedMobile = useAppState(({ user }) => user.userInfo.mobile) ?? '';
  const { title, about } = reminderForms[kind];
  const isForPrice = kind === 'CutPrice';
  return (
    <View style={styles.form}>
      <Text style={styles.title}>{title}</Text>
      <Text numberOfLines={2} style={styles.about}>
        {about}
      </Text>
      {isForPrice && (
        <>
          <View style={styles.row}>
            <Text style={styles.label}>当前价格</Text>
            <Text style={styles.price}>{price}</Text>
          </View>
          <TargetPriceRow form={form} currentPrice={price} />
        </>
      )}
      <View style={styles.row}>
        {isForPrice && <Text style={styles.label}>手机号码</Text>}
        <MobileInput form={form} savedMobile={savedMobile} />
      </View>
    </View>
  );
}

function TargetPriceRow({ form, currentPrice }: { form: FormState<ReminderValues>; currentPrice?: string }) {
  const rules = useMemo(() => [{ validator: validateTargetPrice(currentPrice) }], [currentPrice]);
  const { value, setValue } = useField(form, 'price', { rules, initialValue: '' });
  return (
    <View style={styles.row}>
      <Text style={styles.label}>期望价格</Text>
      <View style={styles.box}>
        <Text>¥</Text>
        <ControlledTextInput
          value={value}
          onChange={setValue}
          keyboardType="decimal-pad"
          placeholder="低于此价格会通知您"
          placeholderTextColor={colors.inkOff}
          accessibilityLabel="期望价格"
          style={styles.input}
        />
      </View>
    </View>
  );
}
