import { FormState } from '../FormState';
import { isRequired, type Rules } from '../rules';

interface FormControlOptions<Data extends object> {
  /** The fields, each with what it holds at the start. */
  formData: Data;
  rules?: { [Name in keyof Data]?: Rules<Data, Data[Name]> };
  /** The width of the labels of rows that give none. */
  labelWidth?: number;
  /** Leaves out the stars of the fields that have to be filled. */
  disableRequiredSign?: boolean;
  /** Shows what is wrong under each field as it is typed. */
  inlineError?: boolean;
}

/** The state of a form whose fields and rules are known from the start. Its rows are `AntdFormItem`s. */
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

  /** Whether the field's label has the star of those that have to be filled. */
  isMarkedRequired(name: keyof Data): boolean {
    const { rules, disableRequiredSign } = this.options;
    return !disableRequiredSign && isRequired(rules?.[name]);
  }

  /** Whether the fields are right. What is wrong stands under them, and the first of it over the screen if asked for. */
  validate({ includes, showErrorTip = false }: { includes?: (keyof Data)[]; showErrorTip?: boolean } = {}) {
    return showErrorTip ? this.validateFields(includes) : !this.checkFields(includes);
  }
}
