import { bannerPicture, panelPicture } from '../pictures/address';

const picture = (enums: string, left: number, top: number, width: number, height = width) => ({
  key: enums,
  type: 'img',
  enums,
  left,
  top,
  width,
  height,
});

const card = (left: number, top: number, width: number, height: number) => ({
  ...picture('card', left, top, width, height),
  url: panelPicture(`${width}x${height}`),
});

/** Texts are written twice as large as they are drawn. */
const text = (enums: string, content: string, [left, top]: [number, number], size: number, look = {}) => ({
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

const background = (title: string, line: string) => ({
  key: 'background',
  type: 'img',
  url: bannerPicture('750x1334', 'forest', 'crossDoor', 'white', title, line),
  left: 0,
  top: 0,
  width: 750,
  height: 1334,
});

/** Who shares, and the code that leads back to the mall. */
const sharer = [
  card(16, 543, 343, 108),
  picture('avatar', 30, 561, 44),
  text('name', '$template', [84, 558], 16),
  text('', '邀您一起逛曜岑商城', [84, 582], 12, { color: '#777777' }),
  text('', '长按或扫码，即刻选购', [30, 617], 12, { color: '#777777' }),
  picture('code', 267, 557, 80),
];

const shop = [
  card(16, 475, 343, 60),
  text('outerId', '门店编码 $template', [30, 481], 12),
  text('address', '$template', [30, 503], 12, { color: '#777777' }),
  text('tel', '电话 $template', [200, 481], 12),
];

const item = [
  card(16, 96, 343, 435),
  picture('item', 32, 108, 311),
  text('price', '¥$template', [30, 424], 24, { color: '#d9161c' }),
  // A line grows over its width by one sign.
  text('item', '$template', [30, 460], 15, { breakWord: true, width: 298, MaxLineNumber: 2 }),
];

const TITLES = ['', '曜岑商城', '焕新购物节', ' '];

/** The elements of a poster by its type: 1 of the mall, 2 of a designed page, 3 of an item. */
export function posterOf(type: number, isShop: boolean) {
  const ground = background(TITLES[type], type === 3 ? ' ' : '好家电，懂生活');
  return [ground, ...(type === 3 ? item : isShop ? shop : []), ...sharer];
}
