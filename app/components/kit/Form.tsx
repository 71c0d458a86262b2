import type { FormState } from 'app/components/form/FormState';
import type { Rules } from 'app/components/form/rules';
import { useField } from 'app/components/form/useForm';
import { createContext, type ReactNode, useContext } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

type Texts = Record<string, string>;

const FormContext = createContext<FormState<Texts> | undefined>(undefined);

interface FormProps<Values extends object> {
  form: FormState<Values>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Lets the text inputs inside name their fields without being handed the form. */
export const Form = <Values extends object>({ form, style, children }: FormProps<Values>) => (
  <FormContext.Provider value={form as unknown as FormState<Texts>}>
    <View style={style}>{children}</View>
  </FormContext.Provider>
);

/** How a text input inside a `Form` is bound to its field. */
export interface FieldProps {
  name: string;
  rules?: Rules<Texts>;
  initialValue?: string;
}

export function useFormField({ name, rules, initialValue = '' }: FieldProps) {
  const form = useContext(FormContext);
  if (!form) throw new Error(`The field ${name} stands in no Form`);
  return useField(form, name, { rules, initialValue });
}
