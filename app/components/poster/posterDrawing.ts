import { replaceText } from 'app/core/format/text';
import { completeImageUrl } from 'app/core/imageUrl';
import { isSet } from 'app/core/parse';
import type { PosterElement } from 'app/records/poster';

/** What the elements of a poster show; whatever is missing stays empty. */
export interface PosterValues {
  texts: Partial<Record<'name' | 'tel' | 'outerId' | 'address' | 'item' | 'price', string>>;
  pictures: Partial<Record<'item' | 'avatar' | 'code', string>>;
  /** The poster of a partner shop puts a frame under the code. */
  isShop: boolean;
}

export interface PosterPicture {
  kind: 'picture';
  address: string;
  left: number;
  top: number;
  width: number;
  height: number;
  /** `circle` cuts the picture round, `cover` keeps its proportions and cuts it off below. */
  fit: 'stretch' | 'circle' | 'cover';
  /** Without it the poster is worth nothing. */
  isNeeded: boolean;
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
  shapes: (PosterPicture | PosterText)[];
}

export const POSTER_WIDTH = 375;
/** How many pixels a unit of the finished picture gets. */
export const POSTER_SCALE = 2;
export const POSTER_RADIUS = 4;
const DEFAULT_COLOR = '#d9161c';
const DEFAULT_LINES = 2;

/** Chinese signs are as wide as high, others about half as wide. */
const widthOf = (sign: string) => (sign > '\u2e80' ? 1 : 0.56);

/** Breaks the text where a line has grown over the width. What doesn't fit ends in "...". */
export function wrapText(text: string, width: number, fontSize: number, mostLines: number): string[] {
  const lines = [''];
  let filled = 0;
  for (const sign of replaceText(text).replace(/\s/g, '')) {
    if (filled > width) {
      if (lines.length === mostLines)
        return [...lines.slice(0, -1), `${lines[mostLines - 1].slice(0, -1)}...`];
      lines.push('');
      filled = 0;
    }
    lines[lines.length - 1] += sign;
    filled += widthOf(sign) * fontSize;
  }
  return lines;
}

const lengthOf = (typed: number | string = 0) => Number.parseFloat(String(typed)) || 0;

/** The element with its lengths as numbers: a phone's drawing takes no others. */
const measured = (element: PosterElement) => ({
  ...element,
  left: lengthOf(element.left),
  top: lengthOf(element.top),
  width: lengthOf(element.width),
  height: lengthOf(element.height),
  fontSize: lengthOf(element.fontSize) / 2,
  lineHeight: lengthOf(element.lineHeight) / 2,
  mostLines: lengthOf(element.MaxLineNumber) || DEFAULT_LINES,
});
type MeasuredElement = ReturnType<typeof measured>;

function drawnText(element: MeasuredElement, { texts }: PosterValues): PosterText {
  const { enums = '', content = '', left, top, width, fontSize, lineHeight, mostLines } = element;
  const isKnown = ['name', 'tel', 'outerId', 'address', 'item', 'price'].includes(enums);
  const text = isKnown ? content.replaceAll('$template', texts[enums as keyof typeof texts] ?? '') : content;
  const lines = isSet(element.breakWord) ? wrapText(text, width, fontSize, mostLines) : [text];
  return {
    kind: 'text',
    left,
    fontSize,
    color: element.color || DEFAULT_COLOR,
    lines: lines.map((line, index) => ({ text: line, baseline: top + (index + 1) * lineHeight })),
  };
}

function drawnPictures(element: MeasuredElement, { pictures, isShop }: PosterValues): PosterPicture[] {
  const { key, enums, url = '', left, top, width, height } = element;
  const picture = (address = '', more: Partial<PosterPicture> = {}): PosterPicture => ({
    kind: 'picture',
    address: completeImageUrl(address),
    left,
    top,
    width,
    height,
    fit: 'stretch',
    isNeeded: false,
    ...more,
  });
  const drawn = () => {
    if (key === 'background') return [picture(url, { width: width / 2, height: height / 2, fit: 'cover' })];
    if (enums === 'item') return [picture(pictures.item)];
    if (enums === 'avatar') return [picture(pictures.avatar, { height: width, fit: 'circle' })];
    if (enums === 'code') return [picture(isShop ? url : ''), picture(pictures.code, { isNeeded: true })];
    return [picture(url)];
  };
  return drawn().filter(({ address }) => address !== '');
}

/** Lays the poster out. Nothing comes of a template without a background, which alone tells the height. */
export function posterDrawing(template: PosterElement[], values: PosterValues): PosterDrawing | undefined {
  const elements = template.map(measured);
  const background = elements.find(({ key }) => key === 'background');
  if (!background?.height) return undefined;
  const shapes = elements.flatMap((element): PosterDrawing['shapes'] =>
    element.type === 'text' ? [drawnText(element, values)] : drawnPictures(element, values),
  );
  return { width: POSTER_WIDTH, height: background.height / 2, shapes };
}
