import { formatCdn, formatCdnWithoutCompress } from './imageAddress';
import { settings } from './settings';

const origin = settings.imageOrigin;

test.each([
  ['//img.yaocen.example/goods/1.jpg', `${origin}/goods/1.jpg?size=300x150,fixed`],
  ['http://img.yaocen.example/goods/1.jpg', `${origin}/goods/1.jpg?size=300x150,fixed`],
  ['img.yaocen.example/goods/1.jpg', `${origin}/goods/1.jpg?size=300x150,fixed`],
  ['//img.yaocen.example/goods/1.jpg?v=2', `${origin}/goods/1.jpg?v=2&size=300x150,fixed`],
  ['//elsewhere.example/1.jpg', 'https://elsewhere.example/1.jpg'],
  [
    'https://img.yaocen.example.elsewhere.example/1.jpg',
    'https://img.yaocen.example.elsewhere.example/1.jpg',
  ],
  ['data:image/png;base64,AAAA', 'data:image/png;base64,AAAA'],
  ['', ''],
])('asks for a size where the picture is ours: %s', (address, expected) => {
  expect(formatCdn(address, 300, 150)).toBe(expected);
});

test('an address that was sized before takes the new size, or none', () => {
  const sized = formatCdn('//img.yaocen.example/1.jpg?v=2', 80, 80, 100, 'jpeg');
  expect(sized).toBe(`${origin}/1.jpg?v=2&size=80x80,fixed,q100,jpeg`);
  expect(formatCdn(sized, 720, 0, undefined, undefined, 'lfit')).toBe(`${origin}/1.jpg?v=2&size=720x0,lfit`);
  expect(formatCdnWithoutCompress(sized)).toBe(`${origin}/1.jpg?v=2`);
});
