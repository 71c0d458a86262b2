import { getNetworkDomain } from './http/baseUrl';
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
])('formatCdn turns %j into %j', (url, expected) => {
  expect(formatCdn(url, 300.25, 149.5)).toBe(expected);
});

test('replaces or removes the size of a URL that already has one', () => {
  const sized = formatCdn('//img.yaocen.example/1.jpg?v=2', 80, 80, 100, 'jpeg');
  expect(sized).toBe(`${origin}/1.jpg?v=2&size=80x80,fixed,q100,jpeg`);
  expect(formatCdn(sized, 720, 0, undefined, undefined, 'lfit')).toBe(`${origin}/1.jpg?v=2&size=720x0,lfit`);
  expect(formatCdnWithoutCompress(sized)).toBe(`${origin}/1.jpg?v=2`);
});

test('replaceHtmlProtocol loads images over https and changes nothing else', () => {
  const html = (image: string, ownImage: string) =>
    `<a href="http://shop.example"><img src="${image}"><img src=${ownImage}></a><i style="background:url(${image})"></i>
    <svg xmlns="http://www.w3.org/2000/svg"></svg>`;
  const shown = html('https://elsewhere.example/1.jpg', `${origin}/1.jpg`);
  expect(replaceHtmlProtocol(html('http://elsewhere.example/1.jpg', 'http://img.yaocen.example/1.jpg'))).toBe(
    shown,
  );
  expect(replaceHtmlProtocol(html('//elsewhere.example/1.jpg', '//img.yaocen.example/1.jpg'))).toBe(shown);
});
