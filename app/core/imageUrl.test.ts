import { getNetworkDomain } from './http/mallHost';
import { formatCdn, formatCdnWithoutCompress, replaceHtmlProtocol } from './imageUrl';
import { settings } from './settings';

const origin = settings.imageOrigin;

test.each([
  ['//img.yaocen.example/goods/1.jpg', `${origin}/goods/1.jpg?size=300x150,fixed`],
  ['http://img.yaocen.example/goods/1.jpg', `${origin}/goods/1.jpg?size=300x150,fixed`],
  ['img.yaocen.example/goods/1.jpg', `${origin}/goods/1.jpg?size=300x150,fixed`],
  ['//img.yaocen.example/goods/1.jpg?v=2', `${origin}/goods/1.jpg?v=2&size=300x150,fixed`],
  ['//elsewhere.example/1.jpg', 'https://elsewhere.example/1.jpg'],
  ['http://elsewhere.example/1.jpg', 'https://elsewhere.example/1.jpg'],
  [`${getNetworkDomain()}/1.jpg`, `${getNetworkDomain()}/1.jpg`],
  [
    'https://img.yaocen.example.elsewhere.example/1.jpg',
    'https://img.yaocen.example.elsewhere.example/1.jpg',
  ],
  ['data:image/png;base64,AAAA', 'data:image/png;base64,AAAA'],
  ['', ''],
])('asks for a size where the picture is ours: %s', (address, expected) => {
  expect(formatCdn(address, 300.25, 149.5)).toBe(expected);
});

test('an address that was sized before takes the new size, or none', () => {
  const sized = formatCdn('//img.yaocen.example/1.jpg?v=2', 80, 80, 100, 'jpeg');
  expect(sized).toBe(`${origin}/1.jpg?v=2&size=80x80,fixed,q100,jpeg`);
  expect(formatCdn(sized, 720, 0, undefined, undefined, 'lfit')).toBe(`${origin}/1.jpg?v=2&size=720x0,lfit`);
  expect(formatCdnWithoutCompress(sized)).toBe(`${origin}/1.jpg?v=2`);
});

test('pictures in HTML load without a scheme or with the older one, and nothing else is changed', () => {
  const html = (picture: string, own: string) =>
    `<a href="http://shop.example"><img src="${picture}"><img src=${own}></a><i style="background:url(${picture})"></i>
    <svg xmlns="http://www.w3.org/2000/svg"></svg>`;
  const shown = html('https://elsewhere.example/1.jpg', `${origin}/1.jpg`);
  expect(replaceHtmlProtocol(html('http://elsewhere.example/1.jpg', 'http://img.yaocen.example/1.jpg'))).toBe(
    shown,
  );
  expect(replaceHtmlProtocol(html('//elsewhere.example/1.jpg', '//img.yaocen.example/1.jpg'))).toBe(shown);
});
