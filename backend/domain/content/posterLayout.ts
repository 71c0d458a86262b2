import { getBannerUrl, getBlankCardUrl, getItemPosterUrl } from '../../images/imageUrls';

const image = (enums: string, left: number, top: number, width: number, height = width) => ({
  key: enums,
  type: 'img',
  enums,
  left,
  top,
  width,
  height,
});

const createCard = (left: number, top: number, width: number, height: number) => ({
  ...image('card', left, top, width, height),
  url: getBlankCardUrl(`${width}x${height}`),
});

/** Font size and line height are doubled, because the poster format stores them at twice their displayed size. */
const createText = (
  enums: string,
  content: string,
  [left, top]: [number, number],
  size: number,
  look = {},
) => ({
  key: enums,
  type: 'text',
  enums,
  content,
  left,
  top,
  fontSize: size * 2,
  lineHeight: (size + 6) * 2,
  color: '#262626',
  ...look,
});

const createBackground = (url: string) => ({
  key: 'background',
  type: 'img',
  url,
  left: 0,
  top: 0,
  width: 750,
  height: 1334,
});

/** The user who shares the poster, and the QR code that opens the shared page. */
const sharerElements = [
  createCard(16, 543, 343, 108),
  image('avatar', 30, 561, 44),
  createText('name', '$template', [84, 558], 16),
  createText('', '邀您一起逛曜岑商城', [84, 582], 12, { color: '#777777' }),
  createText('', '长按或扫码，即刻选购', [30, 617], 12, { color: '#777777' }),
  image('code', 267, 557, 80),
];

const shopElements = [
  createCard(16, 475, 343, 60),
  createText('outerId', '门店编码 $template', [30, 481], 12),
  createText('address', '$template', [30, 503], 12, { color: '#777777' }),
  createText('tel', '电话 $template', [200, 481], 12),
];

const itemElements = [
  createCard(16, 96, 343, 435),
  image('item', 32, 108, 311),
  createText('price', '¥$template', [30, 424], 24, { color: '#d9161c' }),
  // The app wraps a line only after its width is exceeded by one character, so leave space for it.
  createText('item', '$template', [30, 460], 15, { breakWord: true, width: 298, MaxLineNumber: 2 }),
];

const NAME = '曜岑商城';
const SLOGAN = '好家电，懂生活';
const ITEM = 3;
const titles: Record<number, string> = { 1: NAME, 2: '焕新购物节' };

/** The elements of a poster by its type: 1 for the app, 2 for a campaign page, 3 for an item. */
export function getPosterLayout(type: number, isShop: boolean) {
  if (type === ITEM)
    return [createBackground(getItemPosterUrl(NAME, SLOGAN)), ...itemElements, ...sharerElements];
  const background = getBannerUrl('750x1334', 'forest', 'crossDoor', 'white', titles[type], SLOGAN);
  return [createBackground(background), ...(isShop ? shopElements : []), ...sharerElements];
}
