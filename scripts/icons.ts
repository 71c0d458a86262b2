import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { colors, glyphs, vectors, widths } from 'app/images/icons/names';
import svg2ttf from 'svg2ttf';
import svgpath from 'svgpath';

const ROOT = join(__dirname, '..');
const EM = 1024;
/** How far a glyph reaches below the line of text, so that it stands in the middle of the letters beside it. */
const DESCENT = 128;

interface Drawing {
  box: number[];
  fill: string;
  paths: { d: string; fill?: string; tint: boolean }[];
}

function attribute(tag: string, name: string): string | undefined {
  return new RegExp(`\\s${name}="([^"]*)"`).exec(tag)?.[1];
}

function readDrawing(name: string): Drawing {
  const svg = readFileSync(join(ROOT, 'app/images/icons', `${name}.svg`), 'utf8');
  const [root = '', ...tags] = svg.match(/<\w[^>]*>/g) ?? [];
  const stranger = tags.find((tag) => !tag.startsWith('<path ') || attribute(tag, 'stroke'));
  if (stranger) throw new Error(`${name}.svg: only filled paths survive in a font, not ${stranger}`);
  return {
    box: attribute(root, 'viewBox')?.split(' ').map(Number) ?? [0, 0, EM, EM],
    fill: attribute(root, 'fill') ?? '#000000',
    paths: tags.map((tag) => ({
      d: attribute(tag, 'd') ?? '',
      fill: attribute(tag, 'fill'),
      tint: attribute(tag, 'opacity') !== undefined,
    })),
  };
}

/** The path of a drawing, moved into the middle of a box of the given width and an em's height. */
function fitPath({ box }: Drawing, d: string, width: number) {
  const [x = 0, y = 0, w = EM, h = EM] = box;
  const scale = Math.min(width / w, EM / h);
  return svgpath(d)
    .translate(-x, -y)
    .scale(scale)
    .translate((width - w * scale) / 2, (EM - h * scale) / 2);
}

function makeFont(): Buffer {
  const rows = Object.entries(glyphs).map(([name, [codePoint, file]]) => {
    const drawing = readDrawing(file);
    const [, , w = EM, h = EM] = drawing.box;
    const width = Math.round((EM * w) / h);
    const lines = drawing.paths.filter((path) => !path.tint).map((path) => path.d);
    const d = fitPath(drawing, lines.join(''), width)
      .scale(1, -1)
      .translate(0, EM - DESCENT)
      .round(0);
    return `<glyph glyph-name="${name}" unicode="&#${codePoint};" horiz-adv-x="${width}" d="${d}"/>`;
  });
  const svg = `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="iconfont" horiz-adv-x="${EM}">
<font-face font-family="iconfont" units-per-em="${EM}" ascent="${EM - DESCENT}" descent="${-DESCENT}"/>
<missing-glyph/>${rows.join('\n')}</font></defs></svg>`;
  return Buffer.from(svg2ttf(svg, { ts: 0, description: 'Icons of the mall', url: 'about:blank' }).buffer);
}

/** The colour that a fifth of it gives on white: the vector icons know no opacity. */
function tintPath(color: string): string {
  const light = (from: number) =>
    255 - Math.round((255 - Number.parseInt(color.slice(from, from + 2), 16)) / 5);
  return `#${[1, 3, 5].map((from) => light(from).toString(16).padStart(2, '0')).join('')}`.toUpperCase();
}

function makeVector(name: string, file: string) {
  const drawing = readDrawing(file);
  const own = Object.keys(colors).find((color) => colors[color]?.includes(name));
  return drawing.paths.map((path) => {
    const fill = path.fill ?? own ?? drawing.fill;
    const d = fitPath(drawing, path.d, widths[name] ?? EM)
      .rel()
      .round(0)
      .toString();
    return { d, fill: path.tint ? tintPath(fill) : fill };
  });
}

const camelCase = (name: string) => name.replace(/-(\w)/g, (_, letter: string) => letter.toUpperCase());
const record = (entries: [string, string][]) =>
  `{\n${entries.map(([name, value]) => `  '${name}': ${value},\n`).join('')}};\n`;

/** Everything made from the drawings, by file. */
export function makeIcons(): Record<string, string | Buffer> {
  const codes = Object.entries(glyphs).map(([name, [code]]): [string, string] => [
    name,
    `'\\u${code.toString(16)}'`,
  ]);
  const boxes = Object.entries(widths).map(([name, width]): [string, string] => [
    name,
    `'0 0 ${width} ${EM}'`,
  ]);
  const drawings = Object.entries(glyphs)
    .filter(([, [, , use]]) => use !== 'font only')
    .map(([name, [, file]]): [string, string] => [camelCase(name), file]);
  const icons = Object.entries({ ...Object.fromEntries(drawings), ...vectors }).map(
    ([name, file]): [string, string] => [name, JSON.stringify(makeVector(name, file))],
  );
  const head = '// Made by `npm run icons` from app/images/icons.\n';
  return {
    'app/images/iconfont.ttf': makeFont(),
    'app/components/kit/iconGlyphs.generated.ts': `${head}export const iconGlyphs = ${record(codes)}`,
    'app/components/kit/svgIcons.generated.ts': `${head}export const viewBox: Record<string, string> = ${record(boxes)}
export const svgIcons = ${record(icons)}`,
  };
}

if (require.main === module) {
  for (const [file, content] of Object.entries(makeIcons())) writeFileSync(join(ROOT, file), content);
}
