/*
 * Checks how reviews are shown: masked names, average ratings, and the grouping of replies under
 * the review or follow-up they answer.
 */
import { getCommentsGropuSort } from 'app/components/review/getCommentsGropuSort';
import type { Comment } from 'app/domain/review';
import { getScore, handleName } from './reviewer';

// A one-character name is both first and last character, so it appears twice.
test.each([
  ['true', '林晓', '匿名'],
  [true, '林晓', '匿名'],
  [undefined, '林晓', '匿名'],
  ['false', '陈先生', '陈**生'],
  ['false', 'M', 'M**M'],
  ['false', '', '**'],
])('handleName(%j, %j) returns %s', (anonymous, name, shown) => {
  expect(handleName(anonymous, name)).toBe(shown);
});

test('getScore counts a missing rating as 5', () => {
  expect(getScore({ express: 5, service: 4, describe: 4 })).toBe('4.3333');
  // 0 counts as missing too, not as the worst rating.
  expect(getScore({ describe: 0 }, 'describe')).toBe('5.0000');
});

test('getCommentsGropuSort returns the review and its follow-ups, oldest first, each with its own replies', () => {
  const entry = (id: number, belongUserType: number, createdAt: number, parentId = 1) =>
    ({ id, belongUserType, createdAt, parentId }) as Comment;
  const comment = entry(1, 1, 0);
  // Reply 3 answers follow-up 2, and 6 and 4 answer the review. Reply 7 has an unknown parent, so
  // it appears in no group.
  const replies = [
    entry(2, 1, 30),
    entry(3, 2, 50, 2),
    entry(4, 2, 40),
    entry(5, 1, 20),
    entry(6, 2, 10),
    entry(7, 2, 1, 99),
  ];
  const read = (hasPursue?: boolean) =>
    getCommentsGropuSort({ comment, replies, hasPursue }).map(({ id, replyList }) => [
      id,
      ...replyList.map((reply) => reply.id),
    ]);
  expect(read()).toEqual([[1, 6, 4], [5], [2, 3]]);
  expect(read(false)).toEqual([[1, 6, 4]]);
});
