/** The few shapes that all pictures are made of. Numbers are units of the picture's own square. */
export type More = Record<string, string | number>;

const attributes = (more: More) =>
  Object.entries(more)
    .map(([name, value]) => ` ${name}="${value}"`)
    .join('');

export const rect = (x: number, y: number, w: number, h: number, r: number, fill: string, more: More = {}) =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="${fill}"${attributes(more)}/>`;

export const circle = (x: number, y: number, r: number, fill: string, more: More = {}) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"${attributes(more)}/>`;

export const ellipse = (x: number, y: number, rx: number, ry: number, fill: string, more: More = {}) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"${attributes(more)}/>`;

export const path = (d: string, fill: string, more: More = {}) =>
  `<path d="${d}" fill="${fill}"${attributes(more)}/>`;

export const stroke = (d: string, colour: string, width: number, more: More = {}) =>
  path(d, 'none', { stroke: colour, 'stroke-width': width, 'stroke-linecap': 'round', ...more });

export const group = (more: More, ...children: string[]) => `<g${attributes(more)}>${children.join('')}</g>`;

const escaped = (words: string) => words.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const FONT = "'Noto Sans CJK SC','PingFang SC','Microsoft YaHei',sans-serif";

export const text = (x: number, y: number, size: number, fill: string, words: string, more: More = {}) =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" font-family="${FONT}"${attributes(more)}>${escaped(words)}</text>`;

type Stop = [offset: number, colour: string, opacity?: number];

const stops = (list: Stop[]) =>
  list
    .map(
      ([at, colour, opacity = 1]) =>
        `<stop offset="${at}" stop-color="${colour}" stop-opacity="${opacity}"/>`,
    )
    .join('');

/** From (0,0) to (x,y) of the painted shape. */
export const gradient = (id: string, [x, y]: [number, number], ...list: Stop[]) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="${x}" y2="${y}">${stops(list)}</linearGradient>`;

export const glow = (id: string, ...list: Stop[]) =>
  `<radialGradient id="${id}">${stops(list)}</radialGradient>`;

/** Repeats a shape, as for slits, holes and buttons. */
export const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

const channels = (colour: string) => [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));

export function mix(colour: string, other: string, share: number): string {
  const to = channels(other);
  return `#${channels(colour)
    .map((value, index) => Math.round(value + (to[index] - value) * share))
    .map((value) => value.toString(16).padStart(2, '0'))
    .join('')}`;
}

export const lighter = (colour: string, share: number) => mix(colour, '#ffffff', share);
export const darker = (colour: string, share: number) => mix(colour, '#10141a', share);
