import { getScale, getWindowWidth } from 'app/components/style/windowSize';
import type { TextStyle, ViewStyle } from 'react-native';
import type { StyleGroups } from './records';

type DesignStyle = ViewStyle & TextStyle;
type StyleValue = string | number;
type Setting = [name: string, value: StyleValue | undefined];

/** Matches numbers as operators type them, such as "14px" or "0.8". */
const NUMBER = /^-?(\d+\.?\d*|\.\d+)(px|$)/;
/** Properties that crash the Android app if their value isn't a number. */
const ONLY_NUMBER =
  /^(opacity|zIndex|elevation|(border|outline)\w*(Width|Radius)|outlineOffset|fontSize|lineHeight|letterSpacing)$/;
/** Properties that crash the Android app if their value is a number. */
const ONLY_TEXT =
  /^(fontWeight|fontVariant|overflow|(border|outline)Style|textAlignVertical|backfaceVisibility|boxShadow|filter|transform\w*)$/;
/** Properties that crash the Android app if their value is an unknown keyword. They are always removed. */
const UNSUPPORTED = /^(pointerEvents|mixBlendMode|includeFontPadding)$/;
/** Replaces a radius of "50%", because only some native views accept percentages. */
const ROUND_RADIUS = 999;

/** Returns the value with the type that Android expects, or an empty string if the value is invalid. */
function toValidValue(name: string, value: StyleValue): StyleValue {
  if (UNSUPPORTED.test(name)) return '';
  if (ONLY_TEXT.test(name)) return value === 'lighter' ? 'normal' : String(value);
  if (value === '50%' && name.endsWith('Radius')) return ROUND_RADIUS;
  const setting = typeof value === 'string' && NUMBER.test(value) ? Number.parseFloat(value) : value;
  if (typeof setting !== 'number') return ONLY_NUMBER.test(name) ? '' : setting;
  // A font size of 0 crashes the Android app, too.
  return name === 'fontSize' && setting <= 0 ? '' : setting;
}

/**
 * Builds a style that every native view accepts. Leaves out invalid values, and those that the operators have emptied.
 */
function toStyle(settings: Setting[]): DesignStyle {
  const style: Record<string, StyleValue> = {};
  for (const [name, value = ''] of settings) {
    const setting = toValidValue(name, value);
    if (setting !== '') style[name] = setting;
  }
  return style;
}

/** Converts the style of the box around a widget. Its lengths aren't scaled to the window. */
export const convertStyle = (style: Record<string, StyleValue> = {}): DesignStyle =>
  toStyle(Object.entries(style));

const toList = <Row>(rows: readonly Row[] | undefined) => (Array.isArray(rows) ? rows : []);

/**
 * Merges the named groups of the older format into a style. Its lengths aren't scaled; use `transformStyleScale` for
 * that.
 */
export function getStyles(groups: StyleGroups | undefined, names: string[]): DesignStyle {
  const items = names.flatMap((name) => toList(toList(groups).find(({ key }) => key === name)?.items));
  return toStyle(items.map(({ key, value }) => [key, value]));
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

const getStyleKeys = (name: string): readonly string[] | undefined =>
  styleKeyMaps[name as keyof typeof styleKeyMaps];

/** The newer style format. The value of a group is a list in the order of `styleKeyMaps`, or an object. */
export type StyleV2 = Record<string, StyleValue | StyleValue[] | Record<string, StyleValue> | undefined>;
/**
 * A property or a group to read. For a pair, reads the first name and uses the values for the second, for example a
 * margin as padding.
 */
type Entry = string | [source: string, target: string];

/**
 * Scales a length of the page designer to the window. Returns anything else unchanged, such as a color or a percentage.
 */
export function transformScale<Value>(value: Value): Value | number {
  if (typeof value === 'number') return value * getScale();
  if (typeof value === 'string' && /^-?\d+(\.\d+)?(px)?$/.test(value))
    return Number.parseFloat(value) * getScale();
  return value;
}

const scaleStyle = (style: DesignStyle): DesignStyle =>
  Object.fromEntries(
    Object.entries(style).map(([name, value]) => [
      name,
      ONLY_TEXT.test(name) ? value : transformScale(value),
    ]),
  );

/** Scales all lengths of a style to the window. */
export const transformStyleScale = (style: DesignStyle) => scaleStyle(toStyle(Object.entries(style)));

function toSettings(value: StyleV2[string], source: string, target = source): Setting[] {
  const names = getStyleKeys(target);
  if (Array.isArray(value)) return (names ?? []).map((name, index) => [name, value[index]]);
  if (typeof value !== 'object' || value === null) return [[target, value]];
  const fields = getStyleKeys(source) ?? names ?? [target];
  return (names ?? [target]).map((name, index) => [name, value[fields[index]]]);
}

/**
 * Merges the named entries of the newer format into a style, scaled to the window. If several styles set a property,
 * the last one wins.
 */
export function getStyleV2(styles: StyleV2 | StyleV2[] | undefined, entries: Entry[]): DesignStyle {
  const settings = [styles ?? []].flat().flatMap((style) =>
    entries.flatMap((entry) => {
      const [source, target] = typeof entry === 'string' ? [entry] : entry;
      return toSettings(style[source], source, target);
    }),
  );
  return scaleStyle(toStyle(settings));
}

interface ImageSize {
  width?: number;
  height?: number;
  targetWidth?: number;
  /** Space to leave free next to the image, such as its margins. */
  lessWidth?: number;
  /** Scales `lessWidth` to the window. By default it is used as it is. */
  isScale?: boolean;
}

/** Returns the size of an image that fills the window's width and keeps its aspect ratio. */
export function transformSizeScale({
  width = 1,
  height = 1,
  targetWidth = getWindowWidth(),
  lessWidth = 0,
  isScale = false,
}: ImageSize) {
  const shownWidth = targetWidth - (isScale ? Number(transformScale(lessWidth)) : lessWidth);
  return { width: shownWidth, height: (shownWidth * height) / width };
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
