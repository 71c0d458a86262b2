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

/** Changes to valid responses that the app must cope with: null instead of all values, null instead of all objects and lists, or only the required fields (see `minimalResponses/`). */
const VARIANTS = {
  'null-values': replaceValuesWithNull,
  'null-parts': replaceContainersWithNull,
  minimal: toMinimalResponse,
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
