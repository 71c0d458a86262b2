import { Button } from 'app/components/kit/Button';
import { Form } from 'app/components/kit/Form';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import type { FormState } from '../FormState';
import { FormGroups } from './FormGroups';
import type { FormList } from './fields';

interface FormHocProps<Values extends object> {
  form: FormState<Values>;
  formList: FormList<Values>;
  /** Hears of every change; the form keeps the values itself. */
  onChange?: (name: keyof Values, value: unknown) => void;
  /** Called when the user presses Enter in a text field, or the keyboard's return key. */
  onEnter?: () => unknown;
  /** Gives the form a button of its own, which sends the values when they are right. */
  onSubmit?: (values: Values) => unknown;
  btnText?: string;
  /** What follows the fields. */
  renderPrompt?: () => ReactNode;
}

/** A form drawn from the list of its fields. Its state is made by `useForm` and sent by `form.submit`. */
export function FormHoc<Values extends object>({
  form,
  formList,
  onChange,
  onEnter,
  onSubmit,
  btnText = '保存',
  renderPrompt,
}: FormHocProps<Values>) {
  return (
    <Form form={form}>
      <FormGroups form={form} formList={formList} onChange={onChange} onEnter={onEnter} />
      {renderPrompt?.()}
      {onSubmit && (
        <Button type="primary" style={styles.button} onClick={() => form.submit(onSubmit)}>
          {btnText}
        </Button>
      )}
    </Form>
  );
}

const styles = createStyles({
  button: { marginHorizontal: space.md, marginBottom: space.md },
});
