import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { inspect } from 'node:util';

/**
 * Reads the Kotlin and Java sources of the app and its packages, to find out which arguments and props they accept. So
 * new packages are covered automatically.
 */

const packages = readdirSync('node_modules').flatMap((name) =>
  name.startsWith('@') ? readdirSync(join('node_modules', name)).map((own) => join(name, own)) : name,
);

function nativeFilesOf(folder: string): string[] {
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter(({ name }) => /\.(kt|java)$/.test(name))
    .map((entry) => readFileSync(join(entry.parentPath, entry.name), 'utf8'));
}

export const nativeSources = [
  'node_modules/react-native/ReactAndroid/src/main/java',
  ...packages.map((name) => join('node_modules', name, 'android/src')),
  'native/phone/android/src',
].flatMap(nativeFilesOf);

/** Parses `name: Type?` in Kotlin, or `final Type name` in Java, where everything but primitive types may be null. */
function parseParamType(param: string): string {
  const [, kotlin] = param.match(/:\s*([^=]+)/) ?? [];
  if (kotlin) return kotlin.trim();
  const [java] = param
    .replace(/@\w+|\bfinal\b/g, '')
    .trim()
    .split(/\s+/);
  return /^[a-z]/.test(java) ? java : `${java}?`;
}

/** Returns the types of a parameter list. Ignores commas inside angle brackets. */
export const parseParamTypes = (params = '') =>
  params
    .split(/,(?![^<]*>)/)
    .filter((param) => param.trim())
    .map(parseParamType);

const isObject = (value: unknown) => typeof value === 'object' && !Array.isArray(value);
const typeChecks: [types: RegExp, isReadable: (value: unknown) => boolean][] = [
  [/^(String|UR[IL]|Uri)$/, (value) => typeof value === 'string'],
  [/^(int|long|float|double|integer)$/i, (value) => typeof value === 'number' && !Number.isNaN(value)],
  [/^boolean$/i, (value) => typeof value === 'boolean'],
  [/^Callback$/, (value) => typeof value === 'function'],
  [/^(ReadableArray|List<.*)$/, Array.isArray],
  [/^(ReadableMap|Map<.*|\w+Options)$/, isObject],
];

/** Whether native code can read the value as this type. Unknown types accept every value. */
export function acceptsType(type: string, value: unknown): boolean {
  if (value === null || value === undefined) return /\?$|^(Any|Dynamic)$/.test(type);
  const plain = type.replace(/\?$/, '');
  return typeChecks.find(([types]) => types.test(plain))?.[1](value) ?? true;
}

const format = (value: unknown) => inspect(value, { depth: 1, breakLength: Number.POSITIVE_INFINITY });

/** Returns what is wrong with the arguments of a native call. */
export function findCallErrors(call: string, types: string[], args: unknown[]): string[] {
  const unread = types.flatMap((type, index) =>
    acceptsType(type, args[index])
      ? []
      : [`${call}: native code can't read the argument ${format(args[index])} as ${type}`],
  );
  return args.length > types.length
    ? [...unread, `${call} accepts ${types.length} arguments, not ${args.length}`]
    : unread;
}
