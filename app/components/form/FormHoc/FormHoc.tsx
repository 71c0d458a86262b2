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
  /** Called when a value has changed. You don't need to store it, because `form` does. */
  onChange?: (name: keyof Values, value: unknown) => void;
  /** Called when the user presses the return key in a text field. */
  onEnter?: () => unknown;
  /** Adds a submit button. Called with the values if all of them are valid. */
  onSubmit?: (values: Values) => unknown;
  /** Text of the submit button. By default "保存". */
  btnText?: string;
  /** Renders content below the fields. */
  renderPrompt?: () => ReactNode;
}

/**
 * A form that is rendered from a list of fields. Create its state with `useForm`. To submit it with a button of your
 * own, call `form.submit`.
 */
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
