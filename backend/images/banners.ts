/*
 * Builds campaign banners, poster backgrounds and feature sections as SVG strings. A theme picks a
 * palette, which supplies the gradients behind the item and the colors of text and decorations.
 * The text is fitted by an estimate of its width, because nothing here measures real glyphs. Each
 * drawing passes its gradient definitions to `createSvg` before the shapes that refer to them by
 * id, and lists shapes from back to front.
 */
import type { DrawingName } from './appliances/index';
import { embedAppIcon } from './iconsAndDocuments';
import type { BannerTheme } from './imageUrls';
import { createSvg, defineItemGradients, drawItemInFrame } from './itemScenes';
import type { Finish } from './paint';
import { circle, linearGradient, path, radialGradient, rect, stroke, text } from './svg';

export interface Palette {
  from: string;
  to: string;
  /** The color of text. Small decorations use `accent`. */
  ink: string;
  accent: string;
}

/**
 * The `Record` type makes the compiler demand a palette for each `BannerTheme`. Night and festive
 * pair light ink with dark grounds, and the others do the reverse, so change `ink` and the ground
 * colors together.
 */
export const THEMES: Record<BannerTheme, Palette> = {
  dawn: { from: '#fbe3d2', to: '#f3b79c', ink: '#6b2f23', accent: '#d9161c' },
  forest: { from: '#dfeee6', to: '#8fbfae', ink: '#1d4a40', accent: '#00a6aa' },
  ocean: { from: '#dcecf6', to: '#7fb3d5', ink: '#173f5f', accent: '#1890ff' },
  night: { from: '#39435c', to: '#161c2b', ink: '#f6ead2', accent: '#d9b36c' },
  festive: { from: '#f4564a', to: '#b5121b', ink: '#fff3d8', accent: '#ffd27a' },
  paper: { from: '#fbfaf7', to: '#e4ddd1', ink: '#3d362d', accent: '#b08d57' },
};

/**
 * The shapes refer to these gradients as `url(#ground)` and `url(#halo)`, so the ids have to
 * match. The halo fades to zero opacity at its edge, which keeps the circle from showing a rim.
 */
export const defineBackground = ({ from, to }: Palette) =>
  linearGradient('ground', [0.9, 1], [0, from], [1, to]) +
  radialGradient('halo', [0, '#fff', 0.7], [0.6, '#fff', 0.18], [1, '#fff', 0]);

/** The width of a text relative to its font size. Chinese characters are square, others take about half the width. */
const measureText = (words: string) =>
  [...words].reduce((sum, sign) => sum + (sign > '\u2e80' ? 1 : 0.56), 0);
/**
 * An empty text has width 0, and the division gives Infinity, so the result is `max`.
 */
export const fitFontSize = (words: string, room: number, max: number) =>
  Math.min(max, room / measureText(words));

/**
 * A banner for campaign pages with a headline and an item. They are next to each other on wide banners, and stacked on
 * high ones.
 */
export function drawBanner(
  size: string,
  theme: BannerTheme,
  name: DrawingName,
  finish: Finish,
  title: string,
  line: string,
): string {
  const [width, height] = size.split('x').map(Number);
  const palette = THEMES[theme];
  // A banner of 750x600 is exactly at the limit and is still stacked.
  const isWide = width > height * 1.25;
  // Fonts and decorations scale with the height of wide banners and the width of stacked ones.
  const unit = isWide ? height : width;
  const left = isWide ? width * 0.06 : width / 2;
  const anchor = { 'text-anchor': isWide ? 'start' : 'middle' };
  // On a 750x300 banner, six Chinese characters get min(60, 345 / 6) = 57.5. The text starts at 6%
  // of the width and has room for 46%, so it ends before the item's frame at 57%.
  const titleSize = fitFontSize(title, width * (isWide ? 0.46 : 0.84), unit * (isWide ? 0.2 : 0.115));
  // The limit depends on the fitted title, so a long title also shrinks the line and the line
  // stays smaller.
  const lineSize = fitFontSize(line, width * (isWide ? 0.48 : 0.8), titleSize * 0.56);
  // On a 750x1000 banner with a title size of 86.25, this is 130 + 86.25 = 216.25. The line then
  // sits at about 318 at most, above the item's frame at 340.
  const top = isWide ? height / 2 - titleSize * 0.1 : height * 0.13 + titleSize;
  return createSvg(
    width,
    height,
    defineItemGradients(finish) + defineBackground(palette),
    rect(0, 0, width, height, 0, 'url(#ground)'),
    circle(
      width * (isWide ? 0.78 : 0.5),
      height * (isWide ? 0.5 : 0.62),
      unit * (isWide ? 0.78 : 0.56),
      'url(#halo)',
    ),
    circle(width * 0.97, height * 0.08, unit * 0.3, palette.accent, { opacity: 0.14 }),
    circle(width * 0.03, height * 0.98, unit * 0.22, '#fff', { opacity: 0.16 }),
    drawItemInFrame(
      name,
      finish,
      isWide
        ? [width * 0.57, height * 0.08, width * 0.39, height * 0.86]
        : [width * 0.13, height * 0.34, width * 0.74, height * 0.54],
      unit / 420,
    ),
    text(left, top, titleSize, palette.ink, title, { ...anchor, 'font-weight': 700 }),
    title &&
      rect(
        isWide ? left : left - unit * 0.05,
        top + titleSize * 0.32,
        unit * 0.1,
        Math.max(2, unit * 0.012),
        1,
        palette.accent,
      ),
    text(left, top + titleSize * 0.62 + lineSize, lineSize, palette.ink, line, { ...anchor, opacity: 0.78 }),
  );
}

/** The background of an item's poster. Cards cover everything except the top, so logo and name are there. */
export const drawItemPosterBackground = (name: string, slogan: string) =>
  createSvg(
    750,
    1334,
    linearGradient('ground', [0.6, 1], [0, '#12b5ae'], [1, '#00767c']),
    rect(0, 0, 750, 1334, 0, 'url(#ground)'),
    circle(700, 60, 220, '#fff', { opacity: 0.08 }),
    circle(20, 1290, 260, '#fff', { opacity: 0.08 }),
    embedAppIcon(222, 46, 58, '#ffffff'),
    text(298, 94, 52, '#fff', name, { 'font-weight': 700, 'letter-spacing': 4 }),
    text(375, 148, 26, '#fff', slogan, { 'text-anchor': 'middle', 'letter-spacing': 4, opacity: 0.85 }),
  );

const FEATURE_THEMES: BannerTheme[] = ['paper', 'ocean', 'forest', 'dawn', 'night'];

/** An illustrated section of an item's detail tab: headline, text, and the item below. */
export function drawFeature(name: DrawingName, finish: Finish, title: string, line: string): string {
  // The title alone selects the theme: "AB" gives (2 + 65) % 5 = 2, which is forest. The title
  // needs at least one character, because `charCodeAt(0)` of an empty one is NaN. Reordering the
  // list changes the colors of existing sections.
  const palette = THEMES[FEATURE_THEMES[(title.length + title.charCodeAt(0)) % FEATURE_THEMES.length]];
  return createSvg(
    750,
    960,
    defineItemGradients(finish) + defineBackground(palette),
    rect(0, 0, 750, 960, 0, 'url(#ground)'),
    circle(375, 620, 400, 'url(#halo)'),
    path('M0 800q190 -70 375 -40t375 -46v246H0z', '#fff', { opacity: 0.2 }),
    text(375, 96, 20, palette.accent, 'QUORVEL', {
      'text-anchor': 'middle',
      'letter-spacing': 8,
      'font-weight': 600,
    }),
    text(375, 172, fitFontSize(title, 640, 52), palette.ink, title, {
      'text-anchor': 'middle',
      'font-weight': 700,
    }),
    text(375, 226, fitFontSize(line, 620, 28), palette.ink, line, { 'text-anchor': 'middle', opacity: 0.72 }),
    stroke('M345 262H405', palette.accent, 4),
    drawItemInFrame(name, finish, [95, 310, 560, 560], 1.05),
  );
}
