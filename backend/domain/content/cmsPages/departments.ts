import { getBannerUrl } from '../../../images/imageUrls';
import type { Catalog } from '../../catalog/catalog';
import { SPARE_PARTS } from '../../catalog/departments';
import { categoryLink, createLayout, createWidget, itemCards, PAGE_MARGIN } from './widgets';

type Banner = Parameters<typeof getBannerUrl> extends [unknown, ...infer Rest] ? Rest : never;

/**
 * How many item cards a widget contains. The app renders widgets only when the user scrolls near them, so small ones
 * render faster.
 */
const GROUP = 6;

function* groupsOf(itemIds: number[]) {
  for (let at = 0; at < itemIds.length; at += GROUP) yield itemIds.slice(at, at + GROUP);
}

const grid = (catalog: Catalog, itemIds: number[]) =>
  [...groupsOf(itemIds)].map((group) => itemCards(catalog, 'half', ...group));

/** The bestsellers of all departments. */
export function picksLayout(catalog: Catalog) {
  const best = [...catalog.values()]
    .filter(
      ({ item, category }) =>
        category !== SPARE_PARTS && item.type === 1 && item.status === 1 && item.stockQuantity > 0,
    )
    .sort((a, b) => b.item.saleQuantity - a.item.saleQuantity)
    .slice(0, 24);
  // Mix the order, so that similar items aren't next to each other.
  const mixed = best.map(({ item }, index) => ({ id: item.id, order: (index * 7) % best.length }));
  return createLayout(
    ...grid(
      catalog,
      mixed.sort((a, b) => a.order - b.order).map(({ id }) => id),
    ),
  );
}

/** A department's page: its banner, then its items. */
export function departmentLayout(catalog: Catalog, departmentId: number, ...banner: Banner) {
  const itemIds = [...catalog.values()]
    .filter(
      ({ item, category }) =>
        Math.floor(category.id / 10) === departmentId && item.type === 1 && item.status === 1,
    )
    .map(({ item }) => item.id);
  return createLayout(
    createWidget(
      'multipleImage',
      {
        changeSwitch: false,
        proportionBase: 1,
        items: [{ proportion: 1, src: getBannerUrl('702x220', ...banner), url: categoryLink(departmentId) }],
      },
      {
        style: {
          padding: { paddingLeft: PAGE_MARGIN, paddingRight: PAGE_MARGIN, paddingTop: 8, paddingBottom: 0 },
          img: { height: 118, borderRadius: 12 },
        },
      },
    ),
    ...grid(catalog, itemIds),
  );
}
