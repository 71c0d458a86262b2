import { Switch } from 'app/components/kit/Switch';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space, theme } from 'app/components/style/theme';
import { View } from 'react-native';
import type { FormState } from '../FormState';
import { useField } from '../useForm';
import { FormInput } from './FormInput';
import { FormOptions } from './FormOptions';
import type { Field, FormGroup, FormList, OptionField } from './fields';

interface FormPartProps<Values extends object> {
  form: FormState<Values>;
  onChange?: (name: keyof Values, value: unknown) => void;
  /** Called when the user presses the return key in a text field. */
  onEnter?: () => unknown;
}

/** Renders the fields of a `FormHoc`, with a box for each group. */
export const FormGroups = <Values extends object>({
  formList,
  ...props
}: FormPartProps<Values> & { formList: FormList<Values> }) =>
  formList.map((group) => (
    <View key={group.list[0]?.name} style={[styles.group, group.groupStyle]}>
      {group.title !== undefined && <Text style={styles.title}>{group.title}</Text>}
      {group.list.map(({ name }, position) => (
        <View key={name} style={group.hasLine !== false && styles.line}>
          <GroupField {...props} group={group} position={position} />
        </View>
      ))}
    </View>
  ));

function GroupField<Values extends object>({
  group,
  position,
  ...props
}: FormPartProps<Values> & { group: FormGroup<Values>; position: number }) {
  switch (group.type) {
    case 'input': {
      const previousFields = group.list.slice(0, position).map(({ name }) => name);
      return <FormInput {...props} field={group.list[position]} previousFields={previousFields} />;
    }
    case 'switch':
      return <FormSwitch {...props} field={group.list[position]} />;
    default:
      return <FormChoice {...props} kind={group.type} field={group.list[position]} />;
  }
}

function FormChoice<Values extends object>({
  kind,
  field,
  form,
  onChange,
}: FormPartProps<Values> & { kind: 'tab' | 'select' | 'checkbox'; field: OptionField<Values> }) {
  const first = field.data.find((option) => option.default) ?? field.data[0];
  const { value, setValue } = useField(form, field.name, {
    initialValue: first?.value as Values[typeof field.name],
  });
  const selectedOption = field.data.find((option) => option.value === value);
  const choose = (next: unknown) => {
    setValue(next as Values[typeof field.name]);
    onChange?.(field.name, next);
  };
  return (
    <>
      <FormOptions kind={kind} field={field} value={value} onChange={choose} />
      {selectedOption?.children && (
        <FormGroups form={form} onChange={onChange} formList={selectedOption.children} />
      )}
    </>
  );
}

function FormSwitch<Values extends object>({
  field: { name, text },
  form,
  onChange,
}: FormPartProps<Values> & { field: Field<Values> }) {
  const { value, setValue } = useField(form, name);
  const change = (isOn: boolean) => {
    setValue(isOn as Values[typeof name]);
    onChange?.(name, isOn);
  };
  return (
    <View style={styles.switch}>
      <Text>{text}</Text>
      <Switch checked={Boolean(value)} onChange={change} accessibilityLabel={text} />
    </View>
  );
}

const styles = createStyles({
  group: { backgroundColor: colors.white, borderRadius: theme.radius_sm, marginBottom: space.md },
  title: { paddingTop: space.md, color: colors.ink },
  line: { borderBottomWidth: 1, borderBottomColor: colors.line },
  switch: { height: 56, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
