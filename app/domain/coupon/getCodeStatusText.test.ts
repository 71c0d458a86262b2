/*
 * Runs each status through all three tabs, since the button text depends on both.
 */
import { getCodeStatusText, isCodeUsable } from './getCodeStatusText';

/**
 * Usability comes first: `getCodeStatusText` alone would give 已使用 for status 1 in the second tab.
 */
const getButtonText = (status: number, tabIndex: number) =>
  isCodeUsable(status, tabIndex) ? '立即使用' : getCodeStatusText(status, tabIndex);

test.each([
  [1, ['立即使用', '立即使用', '立即使用']],
  [2, ['立即使用', '已使用', '已过期']],
  [0, ['已使用', '已使用', '已使用']],
  [3, ['已转赠', '已使用', '已转赠']],
  [-1, ['已过期', '已使用', '已过期']],
  [-2, ['已失效', '已使用', '已过期']],
  [9, [undefined, '已使用', '已过期']],
])('a Q code with status %s shows %j in the tabs 未使用, 已使用 and 已过期', (status, expected) => {
  expect([0, 1, 2].map((tabIndex) => getButtonText(status, tabIndex))).toEqual(expected);
});
