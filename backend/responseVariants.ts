import { toMinimalResponse } from './minimalResponses/index';

type Container = unknown[] | Record<string, unknown>;

const isContainer = (value: unknown): value is Container => typeof value === 'object' && value !== null;

function replaceValuesWithNull(value: unknown): unknown {
  if (Array.isArray(value)) return [null, ...value.map(replaceValuesWithNull)];
  if (!isContainer(value)) return null;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [name, replaceValuesWithNull(field)]),
  );
}

function replaceContainersWithNull(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(replaceContainersWithNull);
  if (!isContainer(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [name, isContainer(field) ? null : field]),
  );
}

/** What else the mall may make of a right answer: null of values or of the parts within, or what `terse/` says. */
const VARIANTS = {
  'null-values': replaceValuesWithNull,
  'null-parts': replaceContainersWithNull,
  terse: toMinimalResponse,
};

export type ResponseVariant = keyof typeof VARIANTS;

export const isResponseVariant = (name: string): name is ResponseVariant => Object.hasOwn(VARIANTS, name);

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** The text of an answer to a call, as `GET /api/cart/:id`, in another form. */
export function toResponseVariant(form: ResponseVariant, text: string, call: string): string {
  const value = parseJson(text);
  const changed = value === text ? value : VARIANTS[form](value, call);
  return changed === value ? text : (JSON.stringify(changed) ?? '');
}
