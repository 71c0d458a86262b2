import { getMemberGrowth } from './growth';

test.each([
  ['without member data', {}, 1, { level: 2, missing: 1000 }, 0, 6],
  ['on the way to V3', { grade: 2, growthValue: 6000 }, 2, { level: 3, missing: 9000 }, 0.4, 6],
  ['on the way to V5', { grade: 4, growthValue: 25_000 }, 4, { level: 5, missing: 25_000 }, 0.5, 8],
  [
    'whose new level is not in effect yet',
    { grade: 1, growthValue: 1200 },
    1,
    { level: 2, missing: 0 },
    1,
    6,
  ],
  ['at the highest level', { grade: 5, growthValue: 60_000 }, 5, undefined, 1, 8],
])(
  'a member %s (%j) has level %d, the next goal %j, progress %d and %d benefits',
  (_, member, grade, next, progress, equityCount) => {
    const growth = getMemberGrowth(member);
    expect(growth).toMatchObject({ grade, progress });
    expect(growth.next).toEqual(next);
    expect(growth.equities).toHaveLength(equityCount);
  },
);
