import { Toast } from 'app/components/overlay/Toast';
import { keyboardDismiss } from 'app/core/device/keyboard';
import { findError, type Rules } from './rules';

/** What a field on the screen tells its form. */
export interface Field<Values> {
  rules: Rules<Values, never>;
}

export type FormErrors<Values> = { [Name in keyof Values]?: string };

/**
 * The state of a form: its values by the fields' names, and the rules of the fields that are on the screen. What was typed
 * stays until the form closes or is reset.
 */
export class FormState<Values extends object> {
  private readonly fields = new Map<keyof Values, Field<Values>>();
  private readonly listeners = new Set<() => void>();
  private values: Readonly<Partial<Values>>;
  private errors: FormErrors<Values> = {};
  private fieldOrder = 0;
  private isSending = false;

  private initialValues: Readonly<Partial<Values>>;

  constructor(initialValues?: Partial<Values>) {
    this.initialValues = initialValues ?? ({} as Partial<Values>);
    this.values = this.initialValues;
  }

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  getFieldValue<Name extends keyof Values>(name: Name): Values[Name] | undefined {
    return this.values[name];
  }

  /** What the field's last check found wrong. */
  getFieldError(name: keyof Values): string | undefined {
    return this.errors[name];
  }

  /** The values of the fields that are on the screen. */
  getFieldsValue(): Values {
    return Object.fromEntries([...this.fields.keys()].map((name) => [name, this.values[name]])) as Values;
  }

  setFieldValue<Name extends keyof Values>(name: Name, value: Values[Name]) {
    this.values = { ...this.values, [name]: value };
    this.notify();
  }

  setFieldsValue(changes: Partial<Values>) {
    this.values = { ...this.values, ...changes };
    this.notify();
  }

  /** Puts back the values with which the form and its fields began. */
  resetFields() {
    this.values = this.initialValues;
    this.errors = {};
    this.notify();
  }

  /** Whether all fields, or the named ones, are right; nothing is shown. */
  isValid(names?: readonly (keyof Values)[]): boolean {
    return this.fields.size > 0 && Object.keys(this.findErrors(names)).length === 0;
  }

  /** Checks the fields, keeps what is wrong with them and answers the first of it. */
  checkFields(names: readonly (keyof Values)[] = [...this.fields.keys()]): string | undefined {
    const errors = this.findErrors(names);
    const cleared = Object.fromEntries(names.map((name) => [name, undefined]));
    this.errors = { ...this.errors, ...cleared, ...errors };
    this.notify();
    return Object.values<string | undefined>(errors)[0];
  }

  /** Checks the fields and shows the first thing that is wrong. */
  validateFields(names?: readonly (keyof Values)[]): boolean {
    const error = this.checkFields(names);
    if (error) Toast.info(error);
    return !error;
  }

  /** Sends the values when all fields are right. Until that has ended, further calls do nothing. */
  async submit(send: (values: Values) => unknown): Promise<void> {
    keyboardDismiss();
    if (this.isSending || !this.validateFields()) return;
    this.isSending = true;
    try {
      await send(this.getFieldsValue());
    } finally {
      this.isSending = false;
    }
  }

  /** A field takes part in the checks until the answered function is called. */
  addField<Name extends keyof Values>(name: Name, field: Field<Values>, initialValue?: Values[Name]) {
    this.fields.set(name, field);
    if (!(name in this.initialValues)) this.initialValues = { ...this.initialValues, [name]: initialValue };
    if (!(name in this.values)) this.values = { ...this.values, [name]: initialValue };
    return () => void this.fields.delete(name);
  }

  /** Changes when the fields have to be added anew, in the order in which they stand on the screen. */
  readonly getFieldOrder = () => this.fieldOrder;

  /** A field that appears later may stand between the others. */
  restoreFieldOrder() {
    if (this.listeners.size === 0) return;
    this.fieldOrder += 1;
    this.notify();
  }

  private findErrors(names: readonly (keyof Values)[] = [...this.fields.keys()]): FormErrors<Values> {
    const errors: FormErrors<Values> = {};
    for (const name of names) {
      const error = findError(this.fields.get(name)?.rules ?? [], this.values[name], this.values);
      if (error) errors[name] = error;
    }
    return errors;
  }

  private notify() {
    for (const listener of [...this.listeners]) listener();
  }
}
