import { getScale, getWindowWidth } from 'app/components/style/window';
import type { TextStyle, ViewStyle } from 'react-native';
import type { StyleGroups } from './records';

type DesignStyle = ViewStyle & TextStyle;
type StyleValue = string | number;

/** The number that a text such as "14px" begins with. */
const pxtoNum = (text: string) => Number.parseFloat(text.split('px')[0]);

const LENGTH = /^-?[\d.]+(px)?$/;
/** The one property that takes a number as a text. */
const isLength = (name: string, value: StyleValue): value is string =>
  name !== 'fontWeight' && typeof value === 'string' && LENGTH.test(value);

/** The style of a widget's box: texts such as "14px" become numbers. */
export const convertStyle = (style: Record<string, StyleValue> = {}): DesignStyle =>
  Object.fromEntries(
    Object.entries(style).map(([name, value]) => [name, isLength(name, value) ? pxtoNum(value) : value]),
  );

const listOf = <Row>(rows: readonly Row[] | undefined) => (Array.isArray(rows) ? rows : []);

/** The style that the named groups of the older format make together. What isn't in that format makes none. */
export function getStyles(groups: StyleGroups | undefined, names: string[]): DesignStyle {
  const items = names.flatMap((name) => listOf(listOf(groups).find(({ key }) => key === name)?.items));
  const given = items.filter(({ value }) => value !== '');
  const entries = given.map(({ key, value }) => {
    if (String(value).includes('px')) return [key, pxtoNum(value)];
    return [key, value === '0' ? 0 : value];
  });
  return Object.fromEntries(entries);
}

const styleKeyMaps = {
  padding: ['paddingTop', 'paddingRight', 'paddingBottom', 'paddingLeft'],
  margin: ['marginTop', 'marginRight', 'marginBottom', 'marginLeft'],
  borderRadius: [
    'borderTopLeftRadius',
    'borderTopRightRadius',
    'borderBottomRightRadius',
    'borderBottomLeftRadius',
  ],
  borderWidth: ['borderTopWidth', 'borderRightWidth', 'borderBottomWidth', 'borderLeftWidth'],
  position: ['top', 'left', 'position'],
  size: ['width', 'height'],
  font: ['fontSize', 'lineHeight', 'fontWeight'],
} as const;

const groupOf = (name: string): readonly string[] | undefined =>
  styleKeyMaps[name as keyof typeof styleKeyMaps];

/** The newer style format: a number, a text, the values of a group in order, or the values of a group by name. */
export type StyleV2 = Record<string, StyleValue | StyleValue[] | Record<string, StyleValue> | undefined>;
/** A property or group; or a pair that reads one and sets another. */
type Entry = string | [source: string, target: string];

/** A designer's length in the window's own units; anything that is no length stays as it is. */
export function transformScale<Value>(value: Value): Value | number {
  if (typeof value === 'number') return value * getScale();
  if (typeof value === 'string' && /^-?\d+(\.\d+)?(px)?$/.test(value))
    return Number.parseFloat(value) * getScale();
  return value;
}

export const transformStyleScale = (style: DesignStyle): DesignStyle =>
  Object.fromEntries(Object.entries(style).map(([name, value]) => [name, transformScale(value)]));

function pairsOf(value: StyleV2[string], source: string, target?: string): [string, StyleValue][] {
  if (typeof value === 'number' || (typeof value === 'string' && value)) return [[target ?? source, value]];
  if (Array.isArray(value)) {
    return (groupOf(target ?? source) ?? []).flatMap((name, i) =>
      value[i] === undefined ? [] : [[name, value[i]]],
    );
  }
  if (typeof value !== 'object' || value === null) return [];
  const names = groupOf(target ?? source) ?? [target ?? source];
  const fields = groupOf(source) ?? names;
  return names.flatMap((name, i) => {
    const field = value[fields[i]];
    return field === undefined ? [] : [[name, field]];
  });
}

const finished = ([name, value]: [string, StyleValue]) => {
  if (name !== 'fontWeight') return [name, transformScale(value)];
  return [name, value === 'lighter' ? 'normal' : String(value)];
};

/** The style that these entries of the newer format make, scaled to the window. Later records win. */
export function getStyleV2(styles: StyleV2 | StyleV2[] | undefined, entries: Entry[]): DesignStyle {
  const pairs = [styles ?? []].flat().flatMap((style) =>
    entries.flatMap((entry) => {
      const [source, target] = typeof entry === 'string' ? [entry] : entry;
      return pairsOf(style[source], source, target);
    }),
  );
  return Object.fromEntries(pairs.map(finished));
}

interface PictureSize {
  width?: number;
  height?: number;
  targetWidth?: number;
  /** What the picture leaves free beside it. */
  lessWidth?: number;
  /** `lessWidth` is a designer's length. */
  isScale?: boolean;
}

/** The size of a picture as wide as the window, in the designer's proportions. */
export function transformSizeScale({
  width = 1,
  height = 1,
  targetWidth = getWindowWidth(),
  lessWidth = 0,
  isScale = false,
}: PictureSize) {
  const shown = targetWidth - (isScale ? Number(transformScale(lessWidth)) : lessWidth);
  return { width: shown, height: (shown * height) / width };
}

interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

export const transformPointScale = <A extends Area>(area: A, ratio = getScale()): A => ({
  ...area,
  x: area.x * ratio,
  y: area.y * ratio,
  width: area.width * ratio,
  height: area.height * ratio,
});
