import { LabeledFieldInput } from 'app/components/form/LabeledFieldInput';
import { normalizeTaxNumber } from 'app/components/kit/normalizeInput';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { FieldProps } from './FormSection';
import type { TextRow } from './formRows';

export const TextField = ({ form, editable, row }: FieldProps<TextRow>) => {
  const { id, label, placeholder, rules, isNumber = false, copyTo, isReadOnlyCopy = false } = row;
  return (
    <LabeledFieldInput
      form={form}
      id={id}
      rules={rules}
      placeholder={placeholder}
      placeholderTextColor={colors.inkOff}
      staticItem={!editable || isReadOnlyCopy}
      keyboardType={isNumber ? 'number-pad' : 'default'}
      normalize={id === 'taxCode' ? normalizeTaxNumber : undefined}
      onChange={copyTo && ((text) => form.setFieldValue(copyTo, text))}
      inputStyle={!editable || isReadOnlyCopy ? styles.fixed : undefined}
    >
      {label}
    </LabeledFieldInput>
  );
};

const styles = createStyles({
  fixed: { color: colors.inkSoft },
});
