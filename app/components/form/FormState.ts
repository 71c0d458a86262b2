import { Toast } from 'app/components/overlay/Toast';
import { keyboardDismiss } from 'app/core/device/keyboard';
import { findError, type Rules } from './rules';

/** A field that is on the screen, with its validation rules. */
export interface RegisteredField<Values> {
  rules: Rules<Values, never>;
}

export type FormErrors<Values> = { [Name in keyof Values]?: string };

/**
 * The state of a form: the values of all fields, and the validation rules of those on the screen. If a field disappears
 * from the screen, its value is kept until the form is closed or reset.
 */
export class FormState<Values extends object> {
  private readonly fields = new Map<keyof Values, RegisteredField<Values>>();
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

  /** Returns the error that was found when the field was last validated. */
  getFieldError(name: keyof Values): string | undefined {
    return this.errors[name];
  }

  /** Returns the values of the fields on the screen. */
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

  /** Restores the initial values of all fields. */
  resetFields() {
    this.values = this.initialValues;
    this.errors = {};
    this.notify();
  }

  /** Returns whether all fields, or those in `names`, are valid. Shows no errors. */
  isValid(names?: readonly (keyof Values)[]): boolean {
    return this.fields.size > 0 && Object.keys(this.findErrors(names)).length === 0;
  }

  /** Validates the fields, stores their errors, and returns the first one. */
  checkFields(names: readonly (keyof Values)[] = [...this.fields.keys()]): string | undefined {
    const errors = this.findErrors(names);
    const cleared = Object.fromEntries(names.map((name) => [name, undefined]));
    this.errors = { ...this.errors, ...cleared, ...errors };
    this.notify();
    return Object.values<string | undefined>(errors)[0];
  }

  /** Validates the fields and shows the first error as a toast. Returns whether they are valid. */
  validateFields(names?: readonly (keyof Values)[]): boolean {
    const error = this.checkFields(names);
    if (error) Toast.info(error);
    return !error;
  }

  /** Calls `send` with the values if all fields are valid. Further calls are ignored until `send` has finished. */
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

  /** Adds a field that has appeared on the screen. Call the returned function when it disappears. */
  addField<Name extends keyof Values>(
    name: Name,
    field: RegisteredField<Values>,
    initialValue?: Values[Name],
  ) {
    this.fields.set(name, field);
    if (!(name in this.initialValues)) this.initialValues = { ...this.initialValues, [name]: initialValue };
    if (!(name in this.values)) this.values = { ...this.values, [name]: initialValue };
    return () => void this.fields.delete(name);
  }

  /**
   * Returns a number that changes when all fields have to be added again. Their order must be that of the screen,
   * because only the first error is shown.
   */
  readonly getFieldOrder = () => this.fieldOrder;

  /** Makes all fields add themselves again. Call this when a field appears, because it may be between others. */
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
