/** What a field's value has to keep to. The rule's own message goes before that of its validator. */
export interface Rule<Values = object, Value = string> {
  /** Without a value it fails, and the field gets a red star. Spaces alone are none. */
  required?: boolean;
  message?: string;
  /** A value that isn't empty has to match. */
  pattern?: RegExp;
  /** Answers what is wrong with the value, seen beside the form's other values. */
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

/** The message of the first rule that the value breaks. */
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
