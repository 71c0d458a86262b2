import { sameId } from 'app/core/id';
import type { FrontCategoryNode } from 'app/domain/category';

export type Category = NonNullable<FrontCategoryNode['current']>;

const TOP_LEVEL = 1;

export const parseIds = (ids = '') => ids.split(',');

/**
 * Returns the categories to show for a group's IDs, without duplicates. A top category is replaced by its
 * subcategories.
 */
export function getGroupCategories(ids: string | undefined, nodes: readonly FrontCategoryNode[]): Category[] {
  const cells: Category[] = [];
  for (const id of new Set(parseIds(ids))) {
    const node = nodes.find(({ current }) => current && String(current.id) === id);
    const categories = node?.current?.level === TOP_LEVEL ? (node.children ?? []) : [node];
    for (const category of categories) {
      const { current } = category ?? {};
      if (current && !cells.some((cell) => sameId(cell.id, current.id))) cells.push(current);
    }
  }
  return cells;
}
