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

/** Connects the text inputs inside it to `form`, so that each only needs the name of its field. */
export const Form = <Values extends object>({ form, style, children }: FormProps<Values>) => (
  <FormContext.Provider value={form as unknown as FormState<Texts>}>
    <View style={style}>{children}</View>
  </FormContext.Provider>
);

/** The field of the enclosing `Form` that a text input belongs to. */
export interface FieldProps {
  name: string;
  rules?: Rules<Texts>;
  initialValue?: string;
}

export function useFormField({ name, rules, initialValue = '' }: FieldProps) {
  const form = useContext(FormContext);
  if (!form) throw new Error(`The field "${name}" needs a <Form> around it`);
  return useField(form, name, { rules, initialValue });
}
