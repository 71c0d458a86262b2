import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { inspect } from 'node:util';

/** The Kotlin and Java of the app and its packages: what it takes is read from there, and nothing is written by hand. */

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

/** "name: Type?" in Kotlin; "final Type name" in Java, where everything but numbers may be null. */
function parseParamType(param: string): string {
  const [, kotlin] = param.match(/:\s*([^=]+)/) ?? [];
  if (kotlin) return kotlin.trim();
  const [java] = param
    .replace(/@\w+|\bfinal\b/g, '')
    .trim()
    .split(/\s+/);
  return /^[a-z]/.test(java) ? java : `${java}?`;
}

/** The types of a function's parameters; they are divided by the commas that lie in no angle brackets. */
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

/** Whether native code can read the value as this type. Types that only one package knows take whatever is there. */
export function acceptsType(type: string, value: unknown): boolean {
  if (value === null || value === undefined) return /\?$|^(Any|Dynamic)$/.test(type);
  const plain = type.replace(/\?$/, '');
  return typeChecks.find(([types]) => types.test(plain))?.[1](value) ?? true;
}

const shown = (value: unknown) => inspect(value, { depth: 1, breakLength: Number.POSITIVE_INFINITY });

/** What is wrong with the arguments of a call. */
export function findCallErrors(call: string, types: string[], args: unknown[]): string[] {
  const unread = types.flatMap((type, index) =>
    acceptsType(type, args[index]) ? [] : [`${call} takes no ${shown(args[index])} as ${type}`],
  );
  return args.length > types.length
    ? [...unread, `${call} takes ${types.length} values, not ${args.length}`]
    : unread;
}
