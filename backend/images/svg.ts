/** Additional attributes for the shapes below, such as `opacity`. All drawings consist of these shapes. */
export type SvgAttributes = Record<string, string | number>;

/**
 * Each attribute starts with a space, so it can directly follow the fixed ones, and an empty
 * object adds nothing.
 */
const attributes = (more: SvgAttributes) =>
  Object.entries(more)
    .map(([name, value]) => ` ${name}="${value}"`)
    .join('');

export const rect = (
  x: number,
  y: number,
  w: number,
  h: number,
  r: number,
  fill: string,
  more: SvgAttributes = {},
) => `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="${fill}"${attributes(more)}/>`;

export const circle = (x: number, y: number, r: number, fill: string, more: SvgAttributes = {}) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"${attributes(more)}/>`;

export const ellipse = (
  x: number,
  y: number,
  rx: number,
  ry: number,
  fill: string,
  more: SvgAttributes = {},
) => `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"${attributes(more)}/>`;

export const path = (d: string, fill: string, more: SvgAttributes = {}) =>
  `<path d="${d}" fill="${fill}"${attributes(more)}/>`;

/**
 * The fill is `none` because SVG would otherwise fill the area of an open path with black. `more`
 * comes last, so that it can replace the round line ends.
 */
export const stroke = (d: string, color: string, width: number, more: SvgAttributes = {}) =>
  path(d, 'none', { stroke: color, 'stroke-width': width, 'stroke-linecap': 'round', ...more });

export const group = (more: SvgAttributes, ...children: string[]) =>
  `<g${attributes(more)}>${children.join('')}</g>`;

/**
 * One pass over the text is enough: the `&` of a new reference isn't replaced again. `&` becomes
 * `&#38;` and `<` becomes `&#60;`.
 */
const escapeXml = (words: string) => words.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/**
 * The names are in single quotes because the list is placed in a double-quoted attribute.
 */
export const FONT = "'Noto Sans CJK SC','PingFang SC','Microsoft YaHei',sans-serif";

export const text = (
  x: number,
  y: number,
  size: number,
  fill: string,
  words: string,
  more: SvgAttributes = {},
) =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" font-family="${FONT}"${attributes(more)}>${escapeXml(words)}</text>`;

type Stop = [offset: number, colour: string, opacity?: number];

const stops = (list: Stop[]) =>
  list
    .map(
      ([at, color, opacity = 1]) => `<stop offset="${at}" stop-color="${color}" stop-opacity="${opacity}"/>`,
    )
    .join('');

/** The gradient runs from the shape's upper left corner to (x, y), where (1, 1) is its lower right corner. */
export const linearGradient = (id: string, [x, y]: [number, number], ...list: Stop[]) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="${x}" y2="${y}">${stops(list)}</linearGradient>`;

/**
 * Without coordinates, SVG centers the gradient in the shape's bounding box, so it becomes oval in
 * an oval shape.
 */
export const radialGradient = (id: string, ...list: Stop[]) =>
  `<radialGradient id="${id}">${stops(list)}</radialGradient>`;

/** Repeats a shape, for example for slits, holes and buttons. */
export const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

/**
 * Needs the six-digit form. `#fff` would result in 255, 15 and NaN.
 */
const channels = (color: string) => [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));

/**
 * A share of 0 returns `color` and 1 returns `other`. Half of the way from `#000000` to `#ffffff`
 * is 127.5 per channel, rounded to 128, so `#808080`. The padding keeps two digits for channels
 * below 16.
 */
export function mixColors(color: string, other: string, share: number): string {
  const to = channels(other);
  return `#${channels(color)
    .map((value, index) => Math.round(value + (to[index] - value) * share))
    .map((value) => value.toString(16).padStart(2, '0'))
    .join('')}`;
}

export const lighten = (color: string, share: number) => mixColors(color, '#ffffff', share);
/**
 * Mixes with a bluish near-black instead of pure black, so even a share of 1 results in `#10141a`.
 */
export const darken = (color: string, share: number) => mixColors(color, '#10141a', share);
