import { withStructuralSharing } from './withStructuralSharing';

const lines = () => [
  { id: 1, tags: ['a'] },
  { id: 2, tags: [] },
];

it('`withStructuralSharing` reuses unchanged parts of the previous value', () => {
  const before = { lines: lines(), total: 5 };
  expect(withStructuralSharing(before, { lines: lines(), total: 5 })).toBe(before);

  const next = withStructuralSharing(before, { lines: lines(), total: 6 });
  expect(next).toEqual({ lines: lines(), total: 6 });
  expect(next.lines).toBe(before.lines);
});

it.each([
  ['a list that grew', [1], [1, 2]],
  ['a list that shrank', [1, 2], [1]],
  ['a removed field', { a: 1, b: undefined }, { a: 1 }],
  ['another field that is undefined', { a: undefined }, { b: undefined }],
  ['a list instead of an object', {}, []],
  ['null instead of an object', { a: 1 }, null],
  ['an object instead of undefined', undefined, { a: 1 }],
])('`withStructuralSharing` returns the new value for %s', (_what, before, now) => {
  expect(withStructuralSharing<unknown>(before, now)).toStrictEqual(now);
});
