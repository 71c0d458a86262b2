import { getMemberGrowth } from './growth';

test.each([
  ['without a record', {}, 1, { level: 2, missing: 1000 }, 0, 6],
  ['on the way to V3', { grade: 2, growthValue: 6000 }, 2, { level: 3, missing: 9000 }, 0.4, 6],
  ['on the way to V5', { grade: 4, growthValue: 25_000 }, 4, { level: 5, missing: 25_000 }, 0.5, 8],
  [
    'whose level comes later than their growth',
    { grade: 1, growthValue: 1200 },
    1,
    { level: 2, missing: 0 },
    1,
    6,
  ],
  ['at the top', { grade: 5, growthValue: 60_000 }, 5, undefined, 1, 8],
])('a member %s', (_, member, grade, next, done, equityCount) => {
  const growth = getMemberGrowth(member);
  expect(growth).toMatchObject({ grade, progress: done });
  expect(growth.next).toEqual(next);
  expect(growth.equities).toHaveLength(equityCount);
});
