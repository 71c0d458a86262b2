import type { FrontCategoryNode } from 'app/domain/category';
import { getGroupCategories } from './groupCategories';

const category = (id: number, level: number, ...children: FrontCategoryNode[]): FrontCategoryNode => ({
  current: { id, name: `${id}`, level },
  children,
});
const nodes = [category(12, 1, category(121, 2), category(122, 2)), category(15, 2), category(121, 2), {}];

test.each([
  ['12,15,12', [121, 122, 15]],
  ['121,12', [121, 122]],
  ['99, 15', []],
  [undefined, []],
])('a group with the IDs %p shows the categories %p', (ids, cells) => {
  expect(getGroupCategories(ids, nodes).map(({ id }) => id)).toEqual(cells);
});
