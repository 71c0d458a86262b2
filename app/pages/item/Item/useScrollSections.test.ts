import { findSectionAt } from './useScrollSections';

const HEADER = 45;
const tops = [0, 800, 900, 4000, 4100];

test.each([
  [-30, 0],
  [700, 0],
  [755, 1],
  [855, 2],
  [3900, 2],
  [3955, 3],
  [9000, 4],
])('at scroll offset %i, the current section is %i', (offset, section) => {
  expect(findSectionAt(offset, tops, HEADER)).toBe(section);
});
