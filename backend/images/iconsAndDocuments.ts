/*
 * Draws icons, logos, avatars, storefronts and paper-like documents, each as a complete SVG
 * string. Most functions place shapes at fixed coordinates and fill in the texts they receive. App
 * icons are read from disk and nested into the drawings by `embedAppIcon`, while avatars and
 * storefronts derive their variations from a seed text. Gradient ids such as `ground` recur
 * because each drawing defines its own.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { renderSVG } from 'uqr';
import { seededChoice } from '../domain/seededRandom';
import { HttpError } from '../httpError';
import { type DrawingName, getDrawing } from './appliances/index';
import { createSvg, defineItemGradients } from './itemScenes';
import { type Finish, getPaint } from './paint';
import {
  circle,
  darken,
  ellipse,
  group,
  lighten,
  linearGradient,
  path,
  rect,
  repeat,
  stroke,
  text,
} from './svg';

/** The item without a background, cropped to a square. */
export function drawItemIcon(name: DrawingName, finish: Finish): string {
  // `box` holds the left edge, top edge, width and height of the drawing in its own units.
  const { draw, box } = getDrawing(name);
  // The longer side plus 8%, which leaves a margin of 4% at both of its ends.
  const side = Math.max(box[2], box[3]) * 1.08;
  // Centers the square on the box. For a box of [10, 20, 100, 200], the side is 216 and the corner
  // is 10 - 58 = -48 and 20 - 8 = 12.
  const [x, y] = [box[0] + (box[2] - side) / 2, box[1] + (box[3] - side) / 2];
  const scale = 200 / side;
  // SVG applies the rightmost transform first, so the translation is in the drawing's units and
  // has to come after `scale` in the list. In the reverse order, the offset would not be scaled.
  return createSvg(
    200,
    200,
    defineItemGradients(finish),
    group(
      { transform: `scale(${scale.toFixed(4)}) translate(${(-x).toFixed(1)} ${(-y).toFixed(1)})` },
      draw(getPaint(finish)),
    ),
  );
}

const GROUNDS = ['#bfd8d2', '#f3cfb8', '#c9d3ea', '#ead7a8', '#d9c4df', '#b9d3c0'];
const HAIR = ['#2d2622', '#4a3427', '#6b4a33', '#1f2328', '#8b8f93'];
const SKIN = ['#f6d5bd', '#efc4a4', '#e0ac86'];
const CLOTHES = ['#3d6c73', '#b5483f', '#d9a441', '#51607a', '#f1efe9', '#7b9a7e'];

export function drawAvatar(seed: string): string {
  // Each list gets a seed text of its own, made from the seed and its index. The order of the
  // lists has to match the names on the left, and moving a list also changes its seed text.
  const [ground, hair, skin, clothes] = [GROUNDS, HAIR, SKIN, CLOTHES].map((list, index) =>
    seededChoice(`${seed} ${index}`, list),
  );
  // Three haircuts, as closed paths in the coordinates of the 200x200 avatar. They fit the face
  // ellipse around (100, 98), so moving the face means changing them too.
  const cut = seededChoice(`cut ${seed}`, [
    'M54 92q-6 -58 46 -58t46 58q-10 -30 -30 -34q-34 8 -62 34z',
    'M50 132q-16 -98 50 -98t50 98q-14 4 -18 -4q4 -50 -14 -64q-30 14 -48 10q-8 24 -6 56q-6 6 -14 2z',
    'M56 84q2 -46 46 -46q40 0 44 46q-12 -16 -24 -18q-40 4 -66 18z',
  ]);
  // The order matters: the face covers the top of the neck, the hair covers the forehead, and the
  // eyes come last so that hair can't hide them. The neck is slightly darker than the face to set
  // it apart.
  return createSvg(
    200,
    200,
    linearGradient('ground', [0.6, 1], [0, lighten(ground, 0.35)], [1, ground]),
    rect(0, 0, 200, 200, 0, 'url(#ground)'),
    path('M30 200q4 -52 70 -52t70 52z', clothes),
    path('M84 128h32v28q-16 16 -32 0z', darken(skin, 0.08)),
    ellipse(100, 98, 38, 44, skin),
    path(cut, hair),
    circle(86, 100, 3.6, '#3a2d27'),
    circle(114, 100, 3.6, '#3a2d27'),
    stroke('M90 118q10 9 20 0', '#b3634f', 3),
    ellipse(78, 112, 6, 4, '#ee9f8c', { opacity: 0.45 }),
    ellipse(122, 112, 6, 4, '#ee9f8c', { opacity: 0.45 }),
  );
}

/**
 * The keys are the names that `drawBrandLogo` receives. Other names still get a logo, with neutral
 * values.
 */
const BRANDS: Record<string, [latin: string, colour: string, motto: string]> = {
  曜岑: ['QUORVEL', '#00a6aa', '好家电 懂生活'],
  岑境: ['CENJING', '#a4834f', '高端家居艺术'],
  小曜: ['XIAOYAO', '#f26522', '年轻的第一台'],
};

/** Reads the shapes of one of the app's icons. The brand's logo is one of them. */
const readAppIcon = (name: string) => {
  // The name becomes part of a file path and can come from the image's URL. Only letters, digits,
  // underscores and hyphens pass, so it can't contain a slash or dot and lead to another folder.
  if (!/^[\w-]+$/.test(name)) throw new HttpError(404, `no icon or document is named ${name}`);
  const drawing = readFileSync(join(__dirname, `../../app/images/icons/${name}.svg`), 'utf8');
  // Takes the view box and everything between the outer tags. The `s` flag lets the shapes span
  // several lines. Other attributes of the outer tag are dropped, so `embedAppIcon` sets the size
  // and color anew.
  return drawing.match(/viewBox="(?<box>[^"]+)"[^>]*>(?<shapes>.*)<\/svg>/s)?.groups ?? {};
};

/**
 * The nested `svg` element has its own view box, so an icon of any coordinate range is scaled to
 * `size` without a transform. Shapes inherit `color` unless they have a fill of their own.
 */
export function embedAppIcon(x: number, y: number, size: number, color: string, name = 'quorvel') {
  const { box, shapes } = readAppIcon(name);
  return `<svg x="${x}" y="${y}" width="${size}" height="${size}" viewBox="${box}" fill="${color}">${shapes}</svg>`;
}

/** The icon of an article menu. */
export const drawTopicIcon = (name: string) =>
  createSvg(200, 200, '', embedAppIcon(10, 10, 180, '#00aaa6', name));

export function drawBrandLogo(name: string): string {
  // An unknown brand shows its name twice, in gray for the second line, and has no motto.
  const [latin, color, motto] = BRANDS[name] ?? [name, '#59626b', ''];
  return createSvg(
    360,
    160,
    '',
    rect(0, 0, 360, 160, 0, '#fff'),
    embedAppIcon(30, 34, 84, color),
    text(134, 82, 40, '#262626', name, { 'font-weight': 700, 'letter-spacing': 4 }),
    text(134, 112, 17, color, latin, { 'letter-spacing': 5, 'font-weight': 600 }),
    text(134, 136, 13, '#9aa1a8', motto),
  );
}

/**
 * Numeric keys are strings at runtime, so the id "102" from a path finds its entry.
 */
const BANK_SIGNS: Record<string, [word: string, colour: string]> = {
  102: ['工', '#c7000b'],
  103: ['农', '#00958b'],
  104: ['中', '#b0122b'],
  105: ['建', '#0066b3'],
  301: ['交', '#1d3f8b'],
};

/** A bank's logo: a circle with the first character of its name. */
export function drawBankLogo(id: string): string {
  // Unknown ids get a general character on gray instead of an error.
  const [word, color] = BANK_SIGNS[id] ?? ['银', '#59626b'];
  return createSvg(
    200,
    200,
    '',
    circle(100, 100, 96, color),
    text(100, 136, 100, '#fff', word, { 'font-weight': 700, 'text-anchor': 'middle' }),
  );
}

/**
 * Takes no arguments, so further parts of the path have no effect.
 */
export const drawShareCard = () =>
  createSvg(
    400,
    400,
    linearGradient('ground', [0.7, 1], [0, '#2fc0c0'], [1, '#00838a']),
    rect(0, 0, 400, 400, 0, 'url(#ground)'),
    circle(330, 70, 120, '#fff', { opacity: 0.1 }),
    embedAppIcon(110, 70, 180, '#ffffff'),
    text(200, 306, 52, '#fff', '曜岑商城', {
      'text-anchor': 'middle',
      'font-weight': 700,
      'letter-spacing': 4,
    }),
    text(200, 350, 22, '#d6f4f3', '好家电 懂生活', { 'text-anchor': 'middle', 'letter-spacing': 3 }),
  );

/** A storefront with the store's name above the door. */
export function drawStorefront(name: string): string {
  // The name is the seed of the color, which the sign, the awning and the door frame share in
  // different shades.
  const color = seededChoice(name, ['#00898c', '#a8434a', '#2f5d86', '#5f7a6e']);
  // The name's size counts each character as a full square: 10 characters keep 38, and 12 get 400
  // / 12 = 33.3. The awning's 14 strips of 40 fill the facade's width of 560. The goods come after
  // the panes so that they appear in the windows, and the reflection lies on top.
  return createSvg(
    640,
    480,
    linearGradient('sky', [0, 1], [0, '#e9f1f4'], [1, '#cfdbe0']) +
      linearGradient('pane', [1, 1], [0, '#dff0f5'], [0.5, '#b9d3dc'], [1, '#93b3bf']),
    rect(0, 0, 640, 480, 0, 'url(#sky)'),
    rect(0, 400, 640, 80, 0, '#b7b9b8'),
    rect(40, 70, 560, 336, 6, '#efebe4'),
    rect(40, 92, 560, 84, 0, color),
    embedAppIcon(66, 106, 54, '#fff'),
    text(344, 146, Math.min(38, 400 / name.length), '#fff', name, {
      'text-anchor': 'middle',
      'font-weight': 700,
    }),
    repeat(14, (index) =>
      path(`M${40 + index * 40} 176h40v26q-20 18 -40 0z`, index % 2 ? '#f7f4ee' : lighten(color, 0.25)),
    ),
    rect(64, 220, 190, 186, 2, 'url(#pane)'),
    rect(386, 220, 190, 186, 2, 'url(#pane)'),
    rect(270, 214, 100, 192, 2, darken(color, 0.25)),
    rect(280, 224, 80, 172, 2, 'url(#pane)'),
    rect(348, 300, 5, 34, 2, '#f1efe9'),
    rect(92, 268, 52, 128, 4, '#8b949b'),
    rect(158, 324, 70, 72, 5, '#f7f8f9'),
    circle(193, 362, 20, '#59626b'),
    rect(410, 290, 142, 84, 3, '#262b30'),
    rect(415, 295, 132, 74, 2, '#6a86a8'),
    path('M72 220h60L90 406H64V228z', '#fff', { opacity: 0.22 }),
  );
}

/**
 * `size` looks like "690x200". There is no ground behind the card, so the area outside its rounded
 * corners stays transparent.
 */
export function drawBlankCard(size: string): string {
  const [width, height] = size.split('x').map(Number);
  return createSvg(width, height, '', rect(0, 0, width, height, 8, '#fff'));
}

/** An issued invoice, with only the fields that matter in the app. */
export const drawInvoice = (kind: string, number: string, title: string, amount: string) =>
  createSvg(
    900,
    674,
    '',
    rect(0, 0, 900, 674, 0, '#fdfcf7'),
    text(450, 84, 38, '#a5622d', kind, { 'text-anchor': 'middle' }),
    stroke('M290 104H610', '#a5622d', 2),
    text(856, 146, 20, '#262626', `发票号码 ${number}`, { 'text-anchor': 'end' }),
    rect(44, 166, 812, 464, 0, 'none', { stroke: '#a5622d', 'stroke-width': 2 }),
    ...[266, 326, 530].map((height) => stroke(`M44 ${height}H856`, '#d9b999', 1.5)),
    text(72, 226, 26, '#262626', `购买方 ${title}`),
    text(480, 226, 26, '#262626', '销售方 曜岑商城'),
    text(72, 306, 24, '#a5622d', '项目名称'),
    text(828, 306, 24, '#a5622d', '金额', { 'text-anchor': 'end' }),
    text(72, 376, 26, '#262626', '家用电器'),
    text(828, 376, 26, '#262626', amount, { 'text-anchor': 'end' }),
    text(72, 592, 26, '#a5622d', '价税合计'),
    text(828, 594, 36, '#262626', `¥${amount}`, { 'text-anchor': 'end', 'font-weight': 600 }),
  );

/** An official certificate. Each line looks like "name：value". */
export const drawCertificate = (title: string, ...lines: string[]) =>
  createSvg(
    900,
    600,
    '',
    rect(0, 0, 900, 600, 24, '#f4f8f6'),
    rect(24, 24, 852, 552, 14, 'none', { stroke: '#5b8f86', 'stroke-width': 4 }),
    text(450, 120, 50, '#1f4d46', title, { 'text-anchor': 'middle', 'font-weight': 700 }),
    ...lines.map((line, index) => text(90, 230 + index * 80, 32, '#262626', line)),
    circle(770, 470, 62, 'none', { stroke: '#c8453c', 'stroke-width': 6 }),
    text(770, 482, 30, '#c8453c', '专用章', { 'text-anchor': 'middle' }),
  );

/**
 * Each pair becomes a row of label, value and separator, 100 apart: the fifth has its texts at 650
 * and its separator at 685. The frame ends at 940, which limits how many rows can be added. The
 * amount comes without a currency sign, which is added here.
 */
export const drawReceipt = (month: string, name: string, amount: string) =>
  createSvg(
    750,
    980,
    '',
    rect(0, 0, 750, 980, 0, '#ffffff'),
    rect(40, 40, 670, 900, 12, 'none', { stroke: '#00aaa6', 'stroke-width': 2 }),
    text(375, 130, 40, '#262626', '电子回单', { 'text-anchor': 'middle' }),
    ...[
      ['结算月份', month],
      ['收款人', name],
      ['付款方', '曜岑商城'],
      ['用途', '佣金结算'],
      ['金额', `¥${amount}`],
    ].flatMap(([label, value], index) => [
      text(90, 250 + index * 100, 28, '#777777', label),
      text(660, 250 + index * 100, 28, '#262626', value, { 'text-anchor': 'end' }),
      rect(90, 285 + index * 100, 570, 1, 0, '#eeeeee'),
    ]),
  );

/**
 * The font sizes are fixed and the texts are not fitted. The white card is 690 wide, so a line at
 * size 28 has room for 24 Chinese characters.
 */
export const drawRule = (title: string, line: string) =>
  createSvg(
    750,
    300,
    '',
    rect(0, 0, 750, 300, 0, '#e8f6f6'),
    rect(30, 30, 690, 240, 16, '#ffffff'),
    text(375, 120, 38, '#009391', title, { 'text-anchor': 'middle' }),
    text(375, 195, 28, '#262626', line, { 'text-anchor': 'middle' }),
  );

/** All rules on one page. Each text looks like "title：rule". */
export function drawRulesPage(title: string, line: string, ...texts: string[]): string {
  // The height grows with the number of rules. Three rules give 250 + 528 = 778, and the last card
  // ends at 728, which leaves 50 below it. Without rules, only the heading's 250 remain.
  const height = 250 + texts.length * 176;
  return createSvg(
    750,
    height,
    linearGradient('ground', [0, 1], [0, '#12b5ae'], [1, '#00767c']),
    rect(0, 0, 750, height, 0, 'url(#ground)'),
    circle(690, 40, 150, '#fff', { opacity: 0.08 }),
    text(50, 118, 56, '#fff', title, { 'font-weight': 700 }),
    text(50, 172, 28, '#d6f4f3', line),
    ...texts.map((words, index) => {
      // The separator is the full-width colon, not the ASCII one. Only the first two pieces are
      // used, so a rule must not contain another full-width colon, or the text after it is lost.
      const [subject, rule] = words.split('：');
      // A card of 156 and a gap of 20 make the step of 176. The same step is in `height`, so
      // change both together.
      const top = 220 + index * 176;
      return [
        rect(30, top, 690, 156, 16, '#fff'),
        circle(86, top + 56, 26, '#e8f6f6'),
        text(86, top + 66, 28, '#009391', String(index + 1), { 'text-anchor': 'middle', 'font-weight': 700 }),
        text(132, top + 68, 32, '#262626', subject, { 'font-weight': 600 }),
        text(132, top + 118, 25, '#777777', rule),
      ].join('');
    }),
  );
}

/**
 * `drawImage` passes the part on as it is, so percent escapes are decoded here, before they would
 * end up in the code. `renderSVG` returns a complete SVG, which is why `createSvg` isn't needed.
 */
export const drawQrCode = (words: string) => renderSVG(decodeURIComponent(words), { border: 1 });
