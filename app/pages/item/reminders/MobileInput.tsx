import type { FormState } from 'app/components/form/FormState';
import { required } from 'app/components/form/rules';
import { useField } from 'app/components/form/useForm';
import { ControlledTextInput } from 'app/components/kit/ControlledTextInput';
import { Text } from 'app/components/kit/Text';
import { checkPhone } from 'app/core/validators';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import type { ReminderValues } from './reminderForms';
import { reminderStyles } from './reminderStyles';

const RULES = [required('请输入手机号码'), { validator: checkPhone }];

const maskMobile = (mobile: string) => `${mobile.slice(0, 4)}****${mobile.slice(-4)}`;

interface MobileInputProps {
  form: FormState<ReminderValues>;
  /** The account's phone number. It is masked until the user presses the field, which then becomes empty. */
  savedMobile: string;
}

export function MobileInput({ form, savedMobile }: MobileInputProps) {
  const { value, setValue } = useField(form, 'mobile', { rules: RULES, initialValue: savedMobile });
  const [isMasked, setMasked] = useState(savedMobile !== '');
  const startEditing = () => {
    setMasked(false);
    setValue('');
  };
  return (
    <View style={reminderStyles.box}>
      {isMasked ? (
        <Pressable style={reminderStyles.masked} onPress={startEditing} accessibilityLabel="手机号码">
          <Text>{maskMobile(savedMobile)}</Text>
        </Pressable>
      ) : (
        <ControlledTextInput
          value={value}
          onChange={setValue}
          focused={savedMobile !== ''}
          keyboardType="phone-pad"
          maxLength={16}
          placeholder="请输入手机号码"
          accessibilityLabel="手机号码"
          style={reminderStyles.input}
        />
      )}
    </View>
  );
}
