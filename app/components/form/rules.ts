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

const INVALID = '输入有误';

const isMissing = (value: unknown) => (typeof value === 'string' ? !value.trim() : !value);

function problemOf<Values>(rule: Rule<Values, never>, value: unknown, values: Readonly<Partial<Values>>) {
  const { required, pattern, validator, message } = rule;
  const isBroken = (required && isMissing(value)) || (pattern && value && !pattern.test(String(value)));
  if (isBroken) return message ?? INVALID;
  const reported = validator?.(value as never, values);
  return reported && (message ?? reported);
}

/** The message of the first rule that the value breaks. */
export function findProblem<Values>(
  rules: Rules<Values, never>,
  value: unknown,
  values: Readonly<Partial<Values>>,
): string | undefined {
  for (const rule of rules) {
    const problem = problemOf(rule, value, values);
    if (problem) return problem;
  }
  return undefined;
}

export const isRequired = (rules: Rules<never, never> = []) => rules.some(({ required }) => required);
