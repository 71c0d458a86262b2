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
])(
  'with sections at 0, 800, 900, 4000 and 4100 below a header of 45, the scroll offset %i is in section %i',
  (offset, section) => {
    expect(findSectionAt(offset, tops, HEADER)).toBe(section);
  },
);
