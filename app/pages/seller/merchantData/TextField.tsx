import { LabeledFieldInput } from 'app/components/form/LabeledFieldInput';
import { plainTaxNumber } from 'app/components/kit/plainNumber';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { FieldProps } from './FormRows';
import type { TextRow } from './rows';

export const TextField = ({ form, editable, row }: FieldProps<TextRow>) => {
  const { id, label, placeholder, rules, isNumber = false, copy, isCopy = false } = row;
  return (
    <LabeledFieldInput
      form={form}
      id={id}
      rules={rules}
      placeholder={placeholder}
      staticItem={!editable || isCopy}
      keyboardType={isNumber ? 'number-pad' : 'default'}
      normalize={id === 'taxCode' ? plainTaxNumber : undefined}
      onChange={copy && ((text) => form.setFieldValue(copy, text))}
      inputStyle={!editable || isCopy ? styles.fixed : undefined}
    >
      {label}
    </LabeledFieldInput>
  );
};

const styles = createStyles({
  fixed: { color: colors.inkSoft },
});
