import { replaceText } from 'app/core/format/text';
import { completeImageUrl } from 'app/core/imageUrl';
import { isSet } from 'app/core/parse';
import type { PosterElement } from 'app/domain/poster';

/** The texts and images to fill into a poster's template. Elements without a value stay empty. */
export interface PosterValues {
  texts: Partial<Record<'name' | 'tel' | 'outerId' | 'address' | 'item' | 'price', string>>;
  images: Partial<Record<'item' | 'avatar' | 'code', string>>;
  /** Posters of partner shops have a frame behind the QR code. */
  isShop: boolean;
}

export interface PosterImage {
  kind: 'image';
  url: string;
  left: number;
  top: number;
  width: number;
  height: number;
  /** `circle` crops the image to a circle; `cover` keeps the aspect ratio and crops the bottom. */
  fit: 'stretch' | 'circle' | 'cover';
  /** If this image can't be loaded, the whole poster fails. */
  isRequired: boolean;
}
export interface PosterText {
  kind: 'text';
  lines: { text: string; baseline: number }[];
  left: number;
  fontSize: number;
  color: string;
}
/** A poster that is ready to be drawn. Later shapes cover earlier ones. */
export interface PosterDrawing {
  width: number;
  height: number;
  shapes: (PosterImage | PosterText)[];
}

export const POSTER_WIDTH = 375;
/** Pixels of the finished image per unit of the drawing. */
export const POSTER_SCALE = 2;
export const POSTER_RADIUS = 4;
const DEFAULT_COLOR = '#d9161c';
const DEFAULT_LINES = 2;

/**
 * Estimates the width of a character relative to the font size. Chinese characters are square, others are about half as
 * wide.
 */
const getCharacterWidth = (character: string) => (character > '\u2e80' ? 1 : 0.56);

/**
 * Splits a text into lines. A line ends after the character that exceeds the width. If there are more than `maxLines`,
 * the last one ends in "...".
 */
export function wrapText(text: string, width: number, fontSize: number, maxLines: number): string[] {
  const lines = [''];
  let filled = 0;
  for (const character of replaceText(text).replace(/\s/g, '')) {
    if (filled > width) {
      if (lines.length === maxLines) return [...lines.slice(0, -1), `${lines[maxLines - 1].slice(0, -1)}...`];
      lines.push('');
      filled = 0;
    }
    lines[lines.length - 1] += character;
    filled += getCharacterWidth(character) * fontSize;
  }
  return lines;
}

const parseLength = (length: number | string = 0) => Number.parseFloat(String(length)) || 0;

/** Converts an element's lengths to numbers, because native drawing accepts no strings. */
const parseElement = (element: PosterElement) => ({
  ...element,
  left: parseLength(element.left),
  top: parseLength(element.top),
  width: parseLength(element.width),
  height: parseLength(element.height),
  fontSize: parseLength(element.fontSize) / 2,
  lineHeight: parseLength(element.lineHeight) / 2,
  maxLines: parseLength(element.MaxLineNumber) || DEFAULT_LINES,
});
type MeasuredElement = ReturnType<typeof parseElement>;

function toPosterText(element: MeasuredElement, { texts }: PosterValues): PosterText {
  const { enums = '', content = '', left, top, width, fontSize, lineHeight, maxLines } = element;
  const hasTemplateValue = ['name', 'tel', 'outerId', 'address', 'item', 'price'].includes(enums);
  const text = hasTemplateValue
    ? content.replaceAll('$template', texts[enums as keyof typeof texts] ?? '')
    : content;
  const lines = isSet(element.breakWord) ? wrapText(text, width, fontSize, maxLines) : [text];
  return {
    kind: 'text',
    left,
    fontSize,
    color: element.color || DEFAULT_COLOR,
    lines: lines.map((line, index) => ({ text: line, baseline: top + (index + 1) * lineHeight })),
  };
}

function toPosterImages(element: MeasuredElement, { images, isShop }: PosterValues): PosterImage[] {
  const { key, enums, url = '', left, top, width, height } = element;
  const image = (url = '', overrides: Partial<PosterImage> = {}): PosterImage => ({
    kind: 'image',
    url: completeImageUrl(url),
    left,
    top,
    width,
    height,
    fit: 'stretch',
    isRequired: false,
    ...overrides,
  });
  const createImages = () => {
    if (key === 'background') return [image(url, { width: width / 2, height: height / 2, fit: 'cover' })];
    if (enums === 'item') return [image(images.item)];
    if (enums === 'avatar') return [image(images.avatar, { height: width, fit: 'circle' })];
    if (enums === 'code') return [image(isShop ? url : ''), image(images.code, { isRequired: true })];
    return [image(url)];
  };
  return createImages().filter(({ url }) => url !== '');
}

/**
 * Creates a drawing from a template. Returns undefined if the template has no background, because that determines the
 * height.
 */
export function createPosterDrawing(
  template: PosterElement[],
  values: PosterValues,
): PosterDrawing | undefined {
  const elements = template.map(parseElement);
  const background = elements.find(({ key }) => key === 'background');
  if (!background?.height) return undefined;
  const shapes = elements.flatMap((element): PosterDrawing['shapes'] =>
    element.type === 'text' ? [toPosterText(element, values)] : toPosterImages(element, values),
  );
  return { width: POSTER_WIDTH, height: background.height / 2, shapes };
}
