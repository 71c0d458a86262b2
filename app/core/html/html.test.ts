import { escape2Html, htmlToText, replaceHTML } from './htmlText';
import { parseHTML } from './parseHTML';
import type { HtmlNode } from './readTag';
import { stringifyHTML } from './stringifyHTML';
import { parseLevelAST, parseTreeAST } from './walkHTML';

const texts = (fragment: string) => parseLevelAST(parseHTML(fragment), ({ content }) => content);
const tags = (nodes: HtmlNode[]) =>
  parseLevelAST(nodes, ({ name, parentNode }) => name && `${parentNode?.name ?? ''}>${name}`);
/** The parsed nodes without the root element. */
const inside = (fragment: string) => parseHTML(fragment)[0].children ?? [];

test.each([
  ['&lt;b&GT; &amp; &quot;a&nbsp;b&quot;', '<b> & "a b"'],
  ['&amp;lt;', '&lt;'],
  ['&copy;', '&copy;'],
  [undefined, ''],
])('escape2Html turns %p into %p', (text, decoded) => {
  expect(escape2Html(text)).toBe(decoded);
});

test('htmlToText removes tags, but not text that looks like one', () => {
  expect(htmlToText('<b title="a>b">买一送一</b><br/>满&nbsp;1&amp;2 件，&lt;限时&gt;')).toBe(
    '买一送一\n满 1&2 件，<限时>',
  );
});

test.each([
  ['<p>一</p><span>二</span>', '<p>一</p><br/><span>二</span>'],
  ['<a href="/p">一</a>', '<a href="/p">一</a>'],
  [null, ''],
])('replaceHTML turns %p into %p', (html, expected) => {
  expect(replaceHTML(html)).toBe(expected);
});

test('parses tags with their attributes and children', () => {
  const [link] = inside(`<a href="/item?a=1>0" title='say "hi"' hidden>滤网<b>新</b></a>`);
  expect(link).toMatchObject({
    name: 'a',
    attrs: { href: '/item?a=1>0', title: 'say "hi"', hidden: '' },
    children: [
      { type: 'text', content: '滤网' },
      { name: 'b', children: [{ content: '新' }] },
    ],
  });
});

test.each([
  ['a b&nbsp;c', ['a b&nbsp;c']],
  ['<b>a b</b> c d', ['a b', 'cd']],
  ['一<br>二<br/>三', ['一', '二', '三']],
  ['一</p></div></div></div>二<b>三', ['一', '三']],
  ['<!-- 说明 -->一', ['一']],
  ['', []],
])('parses %j into the text nodes %j', (fragment, expected) => {
  expect(texts(fragment)).toEqual(expected);
});

test('parses malicious input without catastrophic backtracking', () => {
  const before = Date.now();
  parseHTML(`<a ${'"'.repeat(5000)}`);
  expect(Date.now() - before).toBeLessThan(500);
});

test('visits parents before their children, and passes the path to each node', () => {
  const nodes = parseHTML('<ul><li>一</li><li><b>二</b></li></ul>');
  expect(tags(nodes)).toEqual(['>div', 'div>ul', 'ul>li', 'ul>li', 'li>b']);
  expect(parseLevelAST(nodes, ({ content }, key) => content && key)).toEqual(['0-0-0-0', '0-0-1-0-0']);
  const depths = parseTreeAST<number>(nodes, (_, path, mapChildren) =>
    Math.max(path.length, ...mapChildren()),
  );
  expect(depths).toEqual([5]);
});

test.each([
  ['<p>一&amp;二</p>', '<p>一&amp;二</p>'],
  [`<p title='a"b'></p>`, '<p title="a&quot;b"></p>'],
  [
    '<img src="1" width="9"><img src="2">字',
    '<img src="1" style="width: 33.33333333333333%"/><img src="2" style="width: 33.33333333333333%"/>字',
  ],
])('stringifyHTML serializes %s as %s', (fragment, html) => {
  expect(stringifyHTML(parseHTML(fragment))).toBe(`<div class="rootTag">${html}</div>`);
});
