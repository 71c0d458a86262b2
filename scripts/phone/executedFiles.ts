import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';

/** Runs before the bundle, and records which of its modules are evaluated, by index. */
export const RECORD_EXECUTED_FILES = `
globalThis.executedFiles = [];
{
  let define;
  let files = 0;
  const recordAndDefine = (run, ...rest) => {
    const index = files++;
    define((...args) => { executedFiles.push(index); run(...args); }, ...rest);
  };
  Object.defineProperty(globalThis, '__d', { get: () => recordAndDefine, set: (given) => { define = given; } });
}`;

const MODULE_START = /^__d\(/;

/** Returns a function that finds the source files of modules by index. It uses the source map next to the bundle. */
export function createFileNameReader(script: string): (indexes: number[]) => string[] {
  const map = new SourceMap(JSON.parse(readFileSync(`${script}.map`, 'utf8')));
  const lines = readFileSync(script, 'utf8').split('\n');
  const ends = lines.flatMap((line, number) => (MODULE_START.test(line) ? [number - 1] : [])).slice(1);
  const nameOf = (index: number) => {
    const entry = map.findEntry(ends[index] ?? lines.length, 0);
    // Modules that the bundler has generated have no source file.
    return ('originalSource' in entry && entry.originalSource) || '';
  };
  return (indexes) => indexes.map(nameOf);
}

/**
 * Files that shouldn't be loaded at startup: all screens except for the home page, and large packages that it doesn't
 * need.
 */
const LAZY_FILES = [
  /\/app\/pages\/(?!home\/)\w+\//,
  /\/node_modules\/(react-native-(svg|gesture-handler|webview)|@preeternal|@shopify\/flash-list|d3-shape)\//,
  /\/node_modules\/expo-(camera|clipboard|crypto|file-system|image-manipulator|image-picker|media-library|sensors|video)\//,
];

/** Returns the files that were loaded too early and slow down the start. */
export const findEagerFiles = (names: string[]) =>
  names.filter((name) => LAZY_FILES.some((pattern) => pattern.test(name)));
