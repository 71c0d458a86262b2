import { getCodeStatusText, isCodeUsable } from './getCodeStatusText';

const look = (status: number, place: number) =>
  isCodeUsable(status, place) ? '立即使用' : getCodeStatusText(status, place);

test.each([
  [1, ['立即使用', '立即使用', '立即使用']],
  [2, ['立即使用', '已使用', '已过期']],
  [0, ['已使用', '已使用', '已使用']],
  [3, ['已转赠', '已使用', '已转赠']],
  [-1, ['已过期', '已使用', '已过期']],
  [-2, ['已失效', '已使用', '已过期']],
  [9, [undefined, '已使用', '已过期']],
])('a code of status %s among the unused, used and expired ones', (status, expected) => {
  expect([0, 1, 2].map((place) => look(status, place))).toEqual(expected);
});
