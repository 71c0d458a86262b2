import { splitAtMatch } from './splitAtMatch';

test.each([
  ['the whole title without a match', '保修政策', '安装', ['保修政策', '', '']],
  ['a match at its first place', '安装与安装费', '安装', ['', '安装', '与安装费']],
  [
    'the last eight characters before it',
    '一二三四五六七八九十安装',
    '安装',
    ['...三四五六七八九十', '安装', ''],
  ],
  ['blanks are no text', '保修政策', '', ['保修政策', '', '']],
])('%s', (_, title, typed, [before, match, after]) => {
  expect(splitAtMatch(title, typed)).toEqual({ before, match, after });
});
