import { toMinimalResponse } from './minimalResponses/calls';

type Part = unknown[] | Record<string, unknown>;

const isPart = (value: unknown): value is Part => typeof value === 'object' && value !== null;

function nullValues(value: unknown): unknown {
  if (Array.isArray(value)) return [null, ...value.map(nullValues)];
  if (!isPart(value)) return null;
  return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, nullValues(field)]));
}

function nullParts(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(nullParts);
  if (!isPart(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [name, isPart(field) ? null : field]),
  );
}

/** What else the mall may make of a right answer: null of values or of the parts within, or what `terse/` says. */
const FORMS = { 'null-values': nullValues, 'null-parts': nullParts, terse: toMinimalResponse };

export type ResponseVariant = keyof typeof FORMS;

export const isForm = (name: string): name is ResponseVariant => Object.hasOwn(FORMS, name);

function read(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** The text of an answer to a call, as `GET /api/cart/:id`, in another form. */
export function toVariant(form: ResponseVariant, text: string, call: string): string {
  const value = read(text);
  const changed = value === text ? value : FORMS[form](value, call);
  return changed === value ? text : (JSON.stringify(changed) ?? '');
}
