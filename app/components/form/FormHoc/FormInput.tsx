import { AnimatedInputItem } from 'app/components/kit/AnimatedInputItem';
import type { FieldProps } from 'app/components/kit/Form';
import { Toast } from 'app/components/overlay/Toast';
import type { FormState } from '../FormState';
import { VerificationCodeButton } from '../VerificationCodeButton';
import type { InputField } from './fields';

interface FormInputProps<Values extends object> {
  form: FormState<Values>;
  field: InputField<Values>;
  /** The names of the fields above this one. They must be valid before an SMS code is sent. */
  previousFields: readonly (keyof Values)[];
  onChange?: (name: keyof Values, value: string) => void;
  onEnter?: () => unknown;
}

export function FormInput<Values extends object>({
  form,
  field,
  previousFields,
  onChange,
  onEnter,
}: FormInputProps<Values>) {
  const { name, text, rules, initialValue, renderRightComponent, fetchCode, ...input } = field;
  const sendCode = async () => {
    if (!fetchCode || !form.validateFields(previousFields)) return false;
    await fetchCode(form.getFieldsValue());
    Toast.info('验证码获取成功');
    return true;
  };
  return (
    <AnimatedInputItem
      {...input}
      fieldProps={{ name, rules, initialValue } as FieldProps}
      holderText={text}
      onSubmitEditing={onEnter}
      onChange={(value) => {
        field.onChange?.(value);
        onChange?.(name, value);
      }}
      extra={renderRightComponent?.() ?? (fetchCode && <VerificationCodeButton onSend={sendCode} />)}
    />
  );
}
