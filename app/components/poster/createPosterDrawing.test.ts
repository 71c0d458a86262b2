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
const drawn = (element: Partial<PosterElement>, more = {}) =>
  createPosterDrawing([background, { key: '', type: 'img', left: 10, top: 20, ...element }], {
    ...values,
    ...more,
  })?.shapes.slice(1);

test('the background alone sizes the canvas', () => {
  expect(createPosterDrawing([background], values)).toMatchObject({
    width: 375,
    height: 667,
    shapes: [{ address: 'https://a.cn/ground.png', width: 375, height: 667 }],
  });
  expect(createPosterDrawing([], values)).toBeUndefined();
});

test.each([
  ['name', '$template 邀请$template', '林小满 邀请林小满'],
  ['price', '¥$template', '¥4599.00'],
  ['tel', '电话$template', '电话'],
  ['other', '$template', '$template'],
])('a text about its %s', (enums, content, text) => {
  const element = { type: 'text', enums, content, fontSize: 32, lineHeight: 44 };
  expect(drawn(element)).toEqual<PosterText[]>([
    { kind: 'text', left: 10, fontSize: 16, color: '#d9161c', lines: [{ text, baseline: 42 }] },
  ]);
});

test('lengths come as they were typed', () => {
  const typed = { type: 'text', content: '会员日', left: '', top: '20px', fontSize: '32', lineHeight: '44' };
  expect(drawn(typed)).toMatchObject([{ left: 0, fontSize: 16, lines: [{ baseline: 42 }] }]);
});

test('a long text breaks where a line has grown over the width, and ends in dots where the lines end', () => {
  expect(wrapText('一二三四五 六七八', 30, 10, 2)).toEqual(['一二三四', '五六七八']);
  expect(wrapText('一二三四五六七八九', 30, 10, 2)).toEqual(['一二三四', '五六七...']);
  expect(wrapText('一二', 30, 10, 2)).toEqual(['一二']);
});

const addresses = (shapes: unknown) => (shapes as PosterImage[]).map(({ address: url }) => url);

test('pictures: the code alone must be there, and only a shop has a frame under it', () => {
  const code = { enums: 'code', url: '//a.cn/frame.png', width: 80, height: 80 };
  expect(drawn(code)).toMatchObject([{ address: 'https://a.cn/code.png', isRequired: true }]);
  expect(addresses(drawn(code, { isShop: true }))).toEqual([
    'https://a.cn/frame.png',
    'https://a.cn/code.png',
  ]);
  expect(drawn({ enums: 'item', width: 80, height: 80 })).toEqual([]);
  expect(drawn({})).toEqual([]);
  expect(drawn({ enums: 'avatar', width: 80, height: 30 })).toMatchObject([
    { width: 80, height: 80, fit: 'circle' },
  ]);
});
