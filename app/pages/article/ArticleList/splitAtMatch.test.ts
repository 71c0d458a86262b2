import { splitAtMatch } from './splitAtMatch';

test.each([
  ['the whole title if nothing matches', '保修政策', '安装', ['保修政策', '', '']],
  ['the first match, not the second', '安装与安装费', '安装', ['', '安装', '与安装费']],
  [
    'only the last eight characters before the match',
    '一二三四五六七八九十安装',
    '安装',
    ['...三四五六七八九十', '安装', ''],
  ],
  ['the whole title for an empty search text', '保修政策', '', ['保修政策', '', '']],
])('splitAtMatch returns %s', (_, title, typed, [before, match, after]) => {
  expect(splitAtMatch(title, typed)).toEqual({ before, match, after });
});
