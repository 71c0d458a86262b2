import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';

/** To be run before the script: it notes which of the script's files have run, by their places in it. */
export const RECORD_EXECUTED_FILES = `
globalThis.filesRun = [];
{
  let define;
  let files = 0;
  const noteAndDefine = (run, ...rest) => {
    const place = files++;
    define((...args) => { filesRun.push(place); run(...args); }, ...rest);
  };
  Object.defineProperty(globalThis, '__d', { get: () => noteAndDefine, set: (given) => { define = given; } });
}`;

const MODULE_START = /^__d\(/;

/** Names the files at some places of this script, which has its map beside it. */
export function createFileNameReader(script: string): (indexes: number[]) => string[] {
  const map = new SourceMap(JSON.parse(readFileSync(`${script}.map`, 'utf8')));
  const lines = readFileSync(script, 'utf8').split('\n');
  const ends = lines.flatMap((line, number) => (MODULE_START.test(line) ? [number - 1] : [])).slice(1);
  const nameOf = (index: number) => {
    const entry = map.findEntry(ends[index] ?? lines.length, 0);
    // Some are made by the build.
    return ('originalSource' in entry && entry.originalSource) || '';
  };
  return (indexes) => indexes.map(nameOf);
}

/**
 * What waits until it is needed: all screens but the first, and the packages for vector pictures, gestures, long lists,
 * web pages, charts, films, the camera and files.
 */
const LAZY_FILES = [
  /\/app\/pages\/(?!home\/)\w+\//,
  /\/node_modules\/(react-native-(svg|gesture-handler|webview)|@preeternal|@shopify\/flash-list|d3-shape)\//,
  /\/node_modules\/expo-(camera|clipboard|crypto|file-system|image-manipulator|image-picker|media-library|sensors|video)\//,
];

/** Of these files, those that a start can do without: each makes people wait for nothing. */
export const findEagerFiles = (names: string[]) =>
  names.filter((name) => LAZY_FILES.some((pattern) => pattern.test(name)));
