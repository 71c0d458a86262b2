import type { FormState } from 'app/components/form/FormState';
import { LabeledFieldInput } from 'app/components/form/LabeledFieldInput';
import type { Rules } from 'app/components/form/rules';
import { FullButton } from 'app/components/kit/FullButton';
import { TipBar } from 'app/components/screen/TipBar';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import type { ReactNode } from 'react';

export interface AccountVerificationValues {
  code: string;
}

interface AccountVerificationFormProps {
  form: FormState<AccountVerificationValues>;
  notice: string;
  label: string;
  placeholder: string;
  rules: Rules<AccountVerificationValues>;
  isAmount?: boolean;
  /** Shown next to the field. */
  button?: ReactNode;
  onSubmit: (code: string) => Promise<unknown>;
}

/** A form with one field, in which users enter a code or an amount to prove that a bank account is theirs. */
export const AccountVerificationForm = ({
  form,
  notice,
  label,
  placeholder,
  rules,
  isAmount = false,
  button,
  onSubmit,
}: AccountVerificationFormProps) => (
  <>
    <TipBar noClose text={notice} />
    <LabeledFieldInput
      form={form}
      id="code"
      rules={rules}
      placeholder={placeholder}
      showRequiredFlag={false}
      keyboardType={isAmount ? 'decimal-pad' : 'number-pad'}
      autoComplete={isAmount ? 'off' : 'one-time-code'}
      inputStyle={styles.input}
      wrapStyle={styles.row}
      extra={button}
    >
      {label}
    </LabeledFieldInput>
    <FullButton isInset text="确认" onPress={() => form.submit(({ code }) => onSubmit(code.trim()))} />
  </>
);

const styles = createStyles({
  row: { gap: space.sm, backgroundColor: colors.white },
  input: { textAlign: 'left' },
});
