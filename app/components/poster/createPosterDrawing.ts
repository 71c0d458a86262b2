import { replaceText } from 'app/core/format/text';
import { completeImageUrl } from 'app/core/imageUrl';
import { isSet } from 'app/core/parse';
import type { PosterElement } from 'app/domain/poster';

/** What the elements of a poster show; whatever is missing stays empty. */
export interface PosterValues {
  texts: Partial<Record<'name' | 'tel' | 'outerId' | 'address' | 'item' | 'price', string>>;
  images: Partial<Record<'item' | 'avatar' | 'code', string>>;
  /** The poster of a partner shop puts a frame under the code. */
  isShop: boolean;
}

export interface PosterImage {
  kind: 'picture';
  address: string;
  left: number;
  top: number;
  width: number;
  height: number;
  /** `circle` cuts the picture round, `cover` keeps its proportions and cuts it off below. */
  fit: 'stretch' | 'circle' | 'cover';
  /** Without it the poster is worth nothing. */
  isRequired: boolean;
}
export interface PosterText {
  kind: 'text';
  lines: { text: string; baseline: number }[];
  left: number;
  fontSize: number;
  color: string;
}
/** A poster ready to be drawn, shape over shape. */
export interface PosterDrawing {
  width: number;
  height: number;
  shapes: (PosterImage | PosterText)[];
}

export const POSTER_WIDTH = 375;
/** How many pixels a unit of the finished picture gets. */
export const POSTER_SCALE = 2;
export const POSTER_RADIUS = 4;
const DEFAULT_COLOR = '#d9161c';
const DEFAULT_LINES = 2;

/** Chinese signs are as wide as high, others about half as wide. */
const getCharacterWidth = (character: string) => (character > '\u2e80' ? 1 : 0.56);

/** Breaks the text where a line has grown over the width. What doesn't fit ends in "...". */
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

/** The element with its lengths as numbers: a phone's drawing takes no others. */
const parseElement = (element: PosterElement) => ({
  ...element,
  left: parseLength(element.left),
  top: parseLength(element.top),
  width: parseLength(element.width),
  height: parseLength(element.height),
  fontSize: parseLength(element.fontSize) / 2,
  lineHeight: parseLength(element.lineHeight) / 2,
  mostLines: parseLength(element.MaxLineNumber) || DEFAULT_LINES,
});
type MeasuredElement = ReturnType<typeof parseElement>;

function toPosterText(element: MeasuredElement, { texts }: PosterValues): PosterText {
  const { enums = '', content = '', left, top, width, fontSize, lineHeight, mostLines: maxLines } = element;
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
    kind: 'picture',
    address: completeImageUrl(url),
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
  return createImages().filter(({ address: url }) => url !== '');
}

/** Lays the poster out. Nothing comes of a template without a background, which alone tells the height. */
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
