/** A validation rule for a field. If `message` is set, it replaces the message of the `validator`. */
export interface Rule<Values = object, Value = string> {
  /** Rejects empty text and spaces. The label of the field gets a red star. */
  required?: boolean;
  message?: string;
  /** Rejects text that doesn't match, unless it is empty. */
  pattern?: RegExp;
  /** Returns an error message, or undefined if the value is valid. `values` are those of the whole form. */
  validator?: (value: Value, values: Readonly<Partial<Values>>) => string | undefined;
}

export const required = (message: string) => ({ required: true, message });

export type Rules<Values = object, Value = string> = readonly Rule<Values, Value>[];

const DEFAULT_MESSAGE = '输入有误';

const isMissing = (value: unknown) => (typeof value === 'string' ? !value.trim() : !value);

function checkRule<Values>(rule: Rule<Values, never>, value: unknown, values: Readonly<Partial<Values>>) {
  const { required, pattern, validator, message } = rule;
  const isInvalid = (required && isMissing(value)) || (pattern && value && !pattern.test(String(value)));
  if (isInvalid) return message ?? DEFAULT_MESSAGE;
  const validatorMessage = validator?.(value as never, values);
  return validatorMessage && (message ?? validatorMessage);
}

/** Returns the message of the first rule that rejects the value, or undefined if it is valid. */
export function findError<Values>(
  rules: Rules<Values, never>,
  value: unknown,
  values: Readonly<Partial<Values>>,
): string | undefined {
  for (const rule of rules) {
    const error = checkRule(rule, value, values);
    if (error) return error;
  }
  return undefined;
}

export const isRequired = (rules: Rules<never, never> = []) => rules.some(({ required }) => required);
