import { getScale, getWindowWidth } from 'app/components/style/windowSize';
import type { TextStyle, ViewStyle } from 'react-native';
import type { StyleGroups } from './records';

type DesignStyle = ViewStyle & TextStyle;
type StyleValue = string | number;
type Setting = [name: string, value: StyleValue | undefined];

/** Designers write "14px", and also "0.8". */
const NUMBER = /^-?(\d+\.?\d*|\.\d+)(px|$)/;
/** At anything but a number here Android ends the app. */
const ONLY_NUMBER =
  /^(opacity|zIndex|elevation|(border|outline)\w*(Width|Radius)|outlineOffset|fontSize|lineHeight|letterSpacing)$/;
/** And at a number here. */
const ONLY_TEXT =
  /^(fontWeight|fontVariant|overflow|(border|outline)Style|textAlignVertical|backfaceVisibility|boxShadow|filter|transform\w*)$/;
/** And at a word here that it doesn't know. */
const UNSUPPORTED = /^(pointerEvents|mixBlendMode|includeFontPadding)$/;
/** Corners of "50%": only some views take shares of themselves. */
const ROUND_RADIUS = 999;

/** What a phone takes of a setting; the empty text when that is nothing. */
function toValidValue(name: string, value: StyleValue): StyleValue {
  if (UNSUPPORTED.test(name)) return '';
  if (ONLY_TEXT.test(name)) return value === 'lighter' ? 'normal' : String(value);
  if (value === '50%' && name.endsWith('Radius')) return ROUND_RADIUS;
  const setting = typeof value === 'string' && NUMBER.test(value) ? Number.parseFloat(value) : value;
  if (typeof setting !== 'number') return ONLY_NUMBER.test(name) ? '' : setting;
  // At a text without a size Android ends the app too.
  return name === 'fontSize' && setting <= 0 ? '' : setting;
}

/** A style of what operators have set, as any view of a phone takes it. What they emptied counts as not set. */
function toStyle(settings: Setting[]): DesignStyle {
  const style: Record<string, StyleValue> = {};
  for (const [name, value = ''] of settings) {
    const setting = toValidValue(name, value);
    if (setting !== '') style[name] = setting;
  }
  return style;
}

/** The style of a widget's box. */
export const convertStyle = (style: Record<string, StyleValue> = {}): DesignStyle =>
  toStyle(Object.entries(style));

const toList = <Row>(rows: readonly Row[] | undefined) => (Array.isArray(rows) ? rows : []);

/** The style that the named groups of the older format make together. What isn't in that format makes none. */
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

const scaleStyle = (style: DesignStyle): DesignStyle =>
  Object.fromEntries(
    Object.entries(style).map(([name, value]) => [
      name,
      ONLY_TEXT.test(name) ? value : transformScale(value),
    ]),
  );

/** The style in the window's own units. */
export const transformStyleScale = (style: DesignStyle) => scaleStyle(toStyle(Object.entries(style)));

function toSettings(value: StyleV2[string], source: string, target = source): Setting[] {
  const names = getStyleKeys(target);
  if (Array.isArray(value)) return (names ?? []).map((name, index) => [name, value[index]]);
  if (typeof value !== 'object' || value === null) return [[target, value]];
  const fields = getStyleKeys(source) ?? names ?? [target];
  return (names ?? [target]).map((name, index) => [name, value[fields[index]]]);
}

/** The style that these entries of the newer format make, scaled to the window. Later records win. */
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
