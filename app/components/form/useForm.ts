import { useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react';
import { FormState } from './FormState';
import type { Rules } from './rules';

/** Creates the state of a form. It is kept until the component unmounts. */
export function useForm<Values extends object>(initialValues?: Partial<Values>): FormState<Values> {
  return useState(() => new FormState<Values>(initialValues))[0];
}

/** Returns the current value of a field, for components outside of it. */
export const useFieldValue = <Values extends object, Name extends keyof Values>(
  form: FormState<Values>,
  name: Name,
) => useSyncExternalStore(form.subscribe, () => form.getFieldValue(name));

/** Returns the error that was found when the field was last validated. */
export const useFieldError = <Values extends object>(form: FormState<Values>, name: keyof Values) =>
  useSyncExternalStore(form.subscribe, () => form.getFieldError(name));

/** Returns whether all fields, or those in `names`, are currently valid. Use it to dim the submit button. */
export const useIsFormValid = <Values extends object>(
  form: FormState<Values>,
  names?: readonly (keyof Values)[],
) => useSyncExternalStore(form.subscribe, () => form.isValid(names));

interface FieldOptions<Values, Value> {
  rules?: Rules<Values, Value>;
  initialValue?: Value;
}

/**
 * Connects a component to a field of the form. Once the component unmounts, the field is neither validated nor
 * submitted.
 */
export function useField<Values extends object, Name extends keyof Values>(
  form: FormState<Values>,
  name: Name,
  { rules = [], initialValue }: FieldOptions<Values, Values[Name]> = {},
) {
  const field = useRef({ rules }).current;
  const fieldOrder = useSyncExternalStore(form.subscribe, form.getFieldOrder);
  const value = useFieldValue(form, name) ?? initialValue;

  useLayoutEffect(() => {
    field.rules = rules;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new `fieldOrder` adds the field again; a new `initialValue` has no effect
  useLayoutEffect(() => form.addField(name, field, initialValue), [form, name, field, fieldOrder]);
  useLayoutEffect(() => form.restoreFieldOrder(), [form]);

  return { value, setValue: (next: Values[Name]) => form.setFieldValue(name, next) };
}
