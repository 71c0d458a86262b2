/*
 * Builds the small images of the shop screens, such as grid tiles, category icons, coupons and
 * signboards, each as a complete SVG. The functions calculate a layout, collect the gradients that
 * it refers to and pass both to `createSvg`. Items are placed by `drawItemInFrame`, which needs
 * the result of `defineItemGradients` for the same finish in the same SVG. Ids such as `card` and
 * `ground` are fixed, so they may be defined only once per image.
 */
import { type DrawingName, getDrawing } from './appliances/index';
import { defineBackground, fitFontSize, type Palette, THEMES } from './banners';
import { embedAppIcon } from './iconsAndDocuments';
import type { BannerTheme } from './imageUrls';
import { createSvg, defineItemGradients, drawItemInFrame } from './itemScenes';
import type { Finish } from './paint';
import { circle, FONT, group, lighten, linearGradient, path, rect, stroke, text } from './svg';

/**
 * Cuts the content off at rounded corners, so a halo or an item can reach beyond the card without
 * showing outside of it.
 */
const rounded = (width: number, height: number, radius: number, ...content: string[]) =>
  `<clipPath id="card"><rect width="${width}" height="${height}" rx="${radius}"/></clipPath>${group(
    { 'clip-path': 'url(#card)' },
    ...content,
  )}`;

/**
 * One image of an image grid: text above, an item below. The card has a transparent margin, so that there is space
 * between the images.
 */
export function drawTile(
  size: string,
  theme: BannerTheme,
  name: DrawingName,
  finish: Finish,
  title: string,
  line: string,
): string {
  // `size` must look like "375x400", since both numbers are used for the layout.
  const [width, height] = size.split('x').map(Number);
  const gap = 8;
  // The margin is on both sides: a 375x400 image has a card of 359 by 384.
  const [w, h] = [width - 2 * gap, height - 2 * gap];
  const palette = THEMES[theme];
  // Only the two background colors become lighter. The ink stays as it is, because the text uses
  // the original palette.
  const soft: Palette = { ...palette, from: lighten(palette.from, 0.55), to: lighten(palette.to, 0.35) };
  // A high card has its text above the item, a low one beside it. With a width of 359 the limit is
  // about 305, so a card with a height of 384 is high and one with 184 is low. The item's frame in
  // a high card starts at 120 and ends 20 above the lower edge, which takes 140 from the height.
  const isHigh = h > w * 0.85;
  const [, , goodsWidth, goodsHeight] = getDrawing(name).box;
  // On a low card, a flat item gets a wider frame that starts further down, below the title. Both
  // frames end at 96% of the width and 92% of the height.
  const isFlat = goodsWidth > goodsHeight * 1.2;
  // The title may use 80% of a high card but only 42% of a low one, where the item needs the right
  // side. The positions of both text lines follow from the resulting size.
  const titleSize = fitFontSize(title, w * (isHigh ? 0.8 : 0.42), 38);
  // The themes `night` and `festive` keep their full colors, and the others get the softened ones.
  return createSvg(
    width,
    height,
    defineItemGradients(finish) + defineBackground(theme === 'night' || theme === 'festive' ? palette : soft),
    group(
      { transform: `translate(${gap} ${gap})` },
      rounded(
        w,
        h,
        20,
        rect(0, 0, w, h, 0, 'url(#ground)'),
        circle(w * 0.72, h * 0.68, Math.min(w, h) * 0.62, 'url(#halo)'),
        drawItemInFrame(
          name,
          finish,
          isHigh
            ? [w * 0.12, 120, w * 0.76, h - 140]
            : [
                w * (isFlat ? 0.42 : 0.52),
                h * (isFlat ? 0.46 : 0.2),
                w * (isFlat ? 0.54 : 0.44),
                h * (isFlat ? 0.46 : 0.72),
              ],
          0.9,
        ),
        text(26, 30 + titleSize, titleSize, palette.ink, title, { 'font-weight': 700 }),
        text(26, 48 + titleSize + 22, 24, palette.ink, line, { opacity: 0.72 }),
      ),
    ),
  );
}

/** One step of an explanation, with an icon. */
export const drawStep = (name: string, title: string, line: string) =>
  createSvg(
    239,
    240,
    defineBackground({ ...THEMES.paper, from: '#ffffff', to: '#e8f6f6' }),
    group(
      { transform: 'translate(8 8)' },
      rounded(
        223,
        224,
        20,
        rect(0, 0, 223, 224, 0, 'url(#ground)'),
        embedAppIcon(62, 112, 98, '#00aaa6', name),
        text(26, 62, 32, THEMES.paper.ink, title, { 'font-weight': 700 }),
        text(26, 94, 22, THEMES.paper.ink, line, { opacity: 0.72 }),
      ),
    ),
  );

/**
 * The tint arrives as text and wraps around: "10" results in index 2 of these 8 colors. It must be
 * a whole number that isn't negative, as -1 or 1.5 finds no color.
 */
const TINTS = ['#e3f4f2', '#fdebdd', '#e6effa', '#f1ecfa', '#fdf1d6', '#e8f3e4', '#fbe6e4', '#eceff2'];

/** A round icon for a category. */
export const drawRoundIcon = (name: DrawingName, finish: Finish, tint: string) =>
  createSvg(
    120,
    120,
    defineItemGradients(finish),
    circle(60, 60, 60, TINTS[Number(tint) % TINTS.length]),
    drawItemInFrame(name, finish, [14, 14, 92, 92], 1),
  );

/** An icon for a category, with its name below it. */
export const drawLabeledIcon = (name: DrawingName, finish: Finish, tint: string, label: string) =>
  createSvg(
    140,
    168,
    defineItemGradients(finish),
    rect(16, 8, 108, 108, 38, TINTS[Number(tint) % TINTS.length]),
    drawItemInFrame(name, finish, [28, 20, 84, 84], 1),
    text(70, 148, 24, '#262626', label, { 'text-anchor': 'middle' }),
  );

/** A coupon with its value, the minimum price and what it is for. */
export function drawCoupon(amount: string, condition: string, scope: string): string {
  // Only the digits of `amount` are printed, so "¥50" doesn't get a second currency sign.
  const [width, height, gap] = [234, 148, 6];
  const right = width - gap;
  const bottom = height - gap;
  // The outline runs clockwise from the upper left. Both side edges stop at 84 and continue at 104
  // with an arc of radius 10 that bends inwards, so the notches are centered on the dashed line at
  // 94. The right edge then runs `bottom - 118` = 24 down to 128, which leaves 14 for the corner.
  // Moving the notches means changing all of these numbers together.
  return createSvg(
    width,
    height,
    linearGradient('paper', [0.6, 1], [0, '#fff6ee'], [1, '#ffe3d6']),
    path(
      `M${gap + 14} ${gap}H${right - 14}q14 0 14 14V84a10 10 0 0 0 0 20v${bottom - 118}q0 14 -14 14H${gap + 14}q-14 0 -14 -14V104a10 10 0 0 0 0 -20V${gap + 14}q0 -14 14 -14z`,
      'url(#paper)',
    ),
    `<text x="${width / 2}" y="56" text-anchor="middle" fill="#d9161c" font-weight="700" font-family="${FONT}"><tspan font-size="22">¥</tspan><tspan font-size="46">${amount.replace(/\D/g, '')}</tspan></text>`,
    text(width / 2, 80, 18, '#a8512f', condition, { 'text-anchor': 'middle' }),
    stroke(`M${gap + 16} 94H${right - 16}`, '#f0b9a0', 2, { 'stroke-dasharray': '5 6' }),
    text(width / 2, 124, 20, '#d9161c', scope, { 'text-anchor': 'middle', 'font-weight': 600 }),
  );
}

/** A plain background for the headers of shops and employees. */
export function drawBackdrop(size: string): string {
  // All shapes are fractions of the size, so that the pattern fits any format. The radii depend on
  // the height only, which keeps the circles round in wide headers.
  const [width, height] = size.split('x').map(Number);
  return createSvg(
    width,
    height,
    linearGradient('ground', [1, 1], [0, '#12b5ae'], [1, '#00767c']),
    rect(0, 0, width, height, 0, 'url(#ground)'),
    circle(width * 0.86, height * 0.1, height * 0.7, '#fff', { opacity: 0.08 }),
    circle(width * 0.08, height * 0.95, height * 0.55, '#fff', { opacity: 0.08 }),
    path(`M0 ${height * 0.72}Q${width / 2} ${height * 0.4} ${width} ${height * 0.8}V${height}H0z`, '#fff', {
      opacity: 0.07,
    }),
  );
}

/** A shop's signboard. Its middle is the shop's logo, because some screens show only a square of it. */
export const drawSignboard = (color: string, name: DrawingName, finish: Finish) =>
  createSvg(
    750,
    256,
    defineItemGradients(finish) + linearGradient('ground', [1, 1], [0, lighten(color, 0.2)], [1, color]),
    rect(0, 0, 750, 256, 0, 'url(#ground)'),
    group({ opacity: 0.6 }, embedAppIcon(290, 43, 170, '#ffffff')),
    drawItemInFrame(name, finish, [520, 24, 200, 208], 0.6),
  );

/** The icon in the middle of the tab bar. */
export const drawBadge = (word: string) =>
  createSvg(
    176,
    176,
    linearGradient('accent', [0.6, 1], [0, '#1fc7bf'], [1, '#008f92']),
    circle(88, 88, 88, '#fff'),
    circle(88, 88, 78, 'url(#accent)'),
    path('M20 60q68 -60 136 0q-68 -26 -136 0z', '#fff', { opacity: 0.22 }),
    text(88, word.length > 1 ? 105 : 118, word.length > 1 ? 50 : 84, '#fff', word, {
      'text-anchor': 'middle',
      'font-weight': 700,
    }),
  );
