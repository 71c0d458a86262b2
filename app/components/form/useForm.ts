import { useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react';
import { FormState } from './FormState';
import type { Rules } from './rules';

/** The form of a screen, for as long as that is open. */
export function useForm<Values extends object>(initialValues?: Partial<Values>): FormState<Values> {
  return useState(() => new FormState<Values>(initialValues))[0];
}

/** The newest value of a field, for what is drawn outside of it. */
export const useFieldValue = <Values extends object, Name extends keyof Values>(
  form: FormState<Values>,
  name: Name,
) => useSyncExternalStore(form.subscribe, () => form.getFieldValue(name));

export const useFieldError = <Values extends object>(form: FormState<Values>, name: keyof Values) =>
  useSyncExternalStore(form.subscribe, () => form.getFieldError(name));

/** Whether all fields, or the named ones, are right as they are typed: to dim a button that would only complain. */
export const useIsFormValid = <Values extends object>(
  form: FormState<Values>,
  names?: readonly (keyof Values)[],
) => useSyncExternalStore(form.subscribe, () => form.isValid(names));

interface FieldOptions<Values, Value> {
  rules?: Rules<Values, Value>;
  initialValue?: Value;
}

/** Binds a control to its field for as long as it is on the screen. */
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new line asks for the field again; its first value holds
  useLayoutEffect(() => form.addField(name, field, initialValue), [form, name, field, fieldOrder]);
  useLayoutEffect(() => form.restoreFieldOrder(), [form]);

  return { value, setValue: (next: Values[Name]) => form.setFieldValue(name, next) };
}
