import { LabeledFieldInput } from 'app/components/form/LabeledFieldInput';
import { required } from 'app/components/form/rules';
import { SelectField } from 'app/components/form/SelectField';
import { useField, useForm } from 'app/components/form/useForm';
import { Button } from 'app/components/kit/Button';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { View } from 'react-native';

interface Choice {
  label: string;
  value: string;
}

interface Query {
  number: string;
  choice: Choice;
}

interface QueryFormProps {
  numberName: string;
  /** Label of the second field, which selects the carrier or the platform. */
  choiceName: string;
  choices: readonly Choice[];
  firstChoice: Choice;
  onSubmit: (number: string, choice: string) => unknown;
}

/** Search form for a parcel, with a tracking or order number and the carrier or platform that it is from. */
export function QueryForm({ numberName, choiceName, choices, firstChoice, onSubmit }: QueryFormProps) {
  const form = useForm<Query>();
  const { value, setValue } = useField(form, 'choice', { initialValue: firstChoice });
  const hint = `请输入${numberName}`;
  return (
    <>
      <View style={styles.rows}>
        <LabeledFieldInput form={form} id="number" rules={[required(hint)]} placeholder={hint}>
          {numberName}
        </LabeledFieldInput>
        <SelectField name={choiceName} list={choices} value={value} onChange={setValue} />
      </View>
      <Button
        type="primary"
        style={styles.button}
        onClick={() => form.submit(({ number, choice }) => onSubmit(number, choice.value))}
      >
        查询
      </Button>
    </>
  );
}

const styles = createStyles({
  rows: { marginTop: space.sm, backgroundColor: colors.white },
  button: { marginVertical: space.xl, marginHorizontal: space.md },
});
