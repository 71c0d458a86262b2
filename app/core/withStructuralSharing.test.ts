import { withStructuralSharing } from './withStructuralSharing';

const lines = () => [
  { id: 1, tags: ['a'] },
  { id: 2, tags: [] },
];

it('takes what is said again from the last answer, and the news from this one', () => {
  const before = { lines: lines(), total: 5 };
  expect(withStructuralSharing(before, { lines: lines(), total: 5 })).toBe(before);

  const next = withStructuralSharing(before, { lines: lines(), total: 6 });
  expect(next).toEqual({ lines: lines(), total: 6 });
  expect(next.lines).toBe(before.lines);
});

it.each([
  ['a list that grew', [1], [1, 2]],
  ['a list that shrank', [1, 2], [1]],
  ['a field that is gone', { a: 1, b: undefined }, { a: 1 }],
  ['another field that holds nothing', { a: undefined }, { b: undefined }],
  ['a list in place of fields', {}, []],
  ['nothing in place of something', { a: 1 }, null],
  ['something in place of nothing', undefined, { a: 1 }],
])('takes %s as it is now', (_what, before, now) => {
  expect(withStructuralSharing<unknown>(before, now)).toStrictEqual(now);
});
