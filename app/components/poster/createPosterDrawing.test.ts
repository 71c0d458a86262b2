import type { PosterElement } from 'app/domain/poster';
import { createPosterDrawing, type PosterImage, type PosterText, wrapText } from './createPosterDrawing';

const background = {
  key: 'background',
  type: 'img',
  url: '//a.cn/ground.png',
  left: 0,
  top: 0,
  width: 750,
  height: 1334,
};
const values = {
  isShop: false,
  texts: { name: '林小满', price: '4599.00' },
  images: { avatar: '//a.cn/me.png', code: '//a.cn/code.png' },
};
const createShapes = (element: Partial<PosterElement>, more = {}) =>
  createPosterDrawing([background, { key: '', type: 'img', left: 10, top: 20, ...element }], {
    ...values,
    ...more,
  })?.shapes.slice(1);

test('`createPosterDrawing` takes the size from the background, and returns undefined without one', () => {
  expect(createPosterDrawing([background], values)).toMatchObject({
    width: 375,
    height: 667,
    shapes: [{ url: 'https://a.cn/ground.png', width: 375, height: 667 }],
  });
  expect(createPosterDrawing([], values)).toBeUndefined();
});

test.each([
  ['name', '$template 邀请$template', '林小满 邀请林小满'],
  ['price', '¥$template', '¥4599.00'],
  ['tel', '电话$template', '电话'],
  ['other', '$template', '$template'],
])('a text element for "%s" with the content "%s" shows "%s"', (enums, content, text) => {
  const element = { type: 'text', enums, content, fontSize: 32, lineHeight: 44 };
  expect(createShapes(element)).toEqual<PosterText[]>([
    { kind: 'text', left: 10, fontSize: 16, color: '#d9161c', lines: [{ text, baseline: 42 }] },
  ]);
});

test('accepts lengths as strings, with a unit or empty', () => {
  const typed = { type: 'text', content: '会员日', left: '', top: '20px', fontSize: '32', lineHeight: '44' };
  expect(createShapes(typed)).toMatchObject([{ left: 0, fontSize: 16, lines: [{ baseline: 42 }] }]);
});

test('wraps a long text, and ends the last line in "..." if it doesn\'t fit', () => {
  expect(wrapText('一二三四五 六七八', 30, 10, 2)).toEqual(['一二三四', '五六七八']);
  expect(wrapText('一二三四五六七八九', 30, 10, 2)).toEqual(['一二三四', '五六七...']);
  expect(wrapText('一二', 30, 10, 2)).toEqual(['一二']);
});

const getUrls = (shapes: unknown) => (shapes as PosterImage[]).map(({ url }) => url);

test('the QR code is required, and partner shops have a frame behind it', () => {
  const code = { enums: 'code', url: '//a.cn/frame.png', width: 80, height: 80 };
  expect(createShapes(code)).toMatchObject([{ url: 'https://a.cn/code.png', isRequired: true }]);
  expect(getUrls(createShapes(code, { isShop: true }))).toEqual([
    'https://a.cn/frame.png',
    'https://a.cn/code.png',
  ]);
});

test('images without a URL are left out', () => {
  expect(createShapes({ enums: 'item', width: 80, height: 80 })).toEqual([]);
  expect(createShapes({})).toEqual([]);
});

test('the avatar is cropped to a circle', () => {
  expect(createShapes({ enums: 'avatar', width: 80, height: 30 })).toMatchObject([
    { width: 80, height: 80, fit: 'circle' },
  ]);
});
