import { FormState } from '../FormState';
import { isRequired, type Rules } from '../rules';

interface FormControlOptions<Data extends object> {
  /** The fields with their initial values. */
  formData: Data;
  rules?: { [Name in keyof Data]?: Rules<Data, Data[Name]> };
  /** Width of the labels, unless a row has its own `labelWidth`. */
  labelWidth?: number;
  /** Hides the red stars of required fields. */
  disableRequiredSign?: boolean;
  /** Shows errors below the fields while the user is typing. */
  inlineError?: boolean;
}

/**
 * The state of a form whose fields and rules are known in advance. Render its fields with `AntdFormItem`. In other
 * forms, use `useForm`.
 */
export class AntdFormControl<Data extends object> extends FormState<Data> {
  constructor(readonly options: FormControlOptions<Data>) {
    super(options.formData);
    for (const name of Object.keys(options.formData) as (keyof Data)[]) {
      this.addField(name, { rules: options.rules?.[name] ?? [] });
    }
  }

  get formData(): Data {
    return this.getFieldsValue();
  }

  /** Returns whether the label of the field has a red star. */
  isMarkedRequired(name: keyof Data): boolean {
    const { rules, disableRequiredSign } = this.options;
    return !disableRequiredSign && isRequired(rules?.[name]);
  }

  /**
   * Validates all fields, or those in `includes`, and returns whether they are valid. With `showErrorTip`, the first
   * error is shown as a toast.
   */
  validate({ includes, showErrorTip = false }: { includes?: (keyof Data)[]; showErrorTip?: boolean } = {}) {
    return showErrorTip ? this.validateFields(includes) : !this.checkFields(includes);
  }
}
