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

/**
 * Other forms in which the real server may send a valid response: with values or nested objects replaced by null, or
 * with as few fields as possible (see `minimalResponses/`).
 */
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

/**
 * Converts the body of a response to another valid form. `call` is the method and route pattern, such as `GET
 * /api/cart/:id`.
 */
export function toResponseVariant(variant: ResponseVariant, text: string, call: string): string {
  const value = parseJson(text);
  const changed = value === text ? value : VARIANTS[variant](value, call);
  return changed === value ? text : (JSON.stringify(changed) ?? '');
}
