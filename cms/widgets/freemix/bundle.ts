import { parseJson } from 'app/core/parse';
import type { CatalogItem, Sku } from 'app/domain/item';
import { type BundleEntry, toBundleSku } from 'app/domain/promotion/toBundleSku';

interface BundleItem {
  item: Pick<CatalogItem, 'id' | 'listMainImage'>;
  skus: BundleEntry[];
}

/** A bundle of items, in the format of the page designer. */
export interface BundleRecord {
  /** `mixed` is JSON with the variants that can be added to the main item, such as `{"skuIds":"12,15"}`. */
  promotion?: { id: number; skuScopeParams?: { mixed?: string } };
  mainItemWithSkus: BundleItem;
  mixedItemsWithSkus: BundleItem[];
}

export interface BundlePart extends Sku {
  image?: string;
}

const toParts = ({ item, skus }: BundleItem): BundlePart[] =>
  skus.map((entry) => {
    const sku = toBundleSku(entry);
    return { ...sku, image: sku.image || item.listMainImage };
  });

/**
 * Returns the main item of a bundle and its extras. If the operators have selected extras, users can't change the
 * selection: they see at most the first two, but buy all of them.
 */
export function readBundle(record: BundleRecord, selectedByOperators: readonly number[]) {
  const { skuIds = '' } = parseJson<{ skuIds?: string }>(record.promotion?.skuScopeParams?.mixed, {});
  const offered = skuIds.split(',').map(Number);
  const isFixed = selectedByOperators.some((id) => offered.includes(id));
  const [first, second] = selectedByOperators;
  const fixed = offered.includes(first) ? [first, second] : [];
  const visibleIds = isFixed && offered.length > 1 ? offered.filter((id) => fixed.includes(id)) : offered;
  const extras = record.mixedItemsWithSkus.flatMap(toParts);
  return {
    main: toParts(record.mainItemWithSkus)[0],
    extras,
    visibleExtras: extras.filter(({ id }) => visibleIds.includes(id)),
    isFixed,
  };
}

/** Returns the price of the main item and the selected extras, as a bundle and if bought separately. */
export function getBundleTotals(main: BundlePart, selected: readonly BundlePart[]) {
  const sum = (getPrice: (part: BundlePart) => number) =>
    selected.reduce(
      (total, part) => total + getPrice(part) * (part.freeMixInfo?.quantity ?? 1),
      getPrice(main),
    );
  return { bundlePrice: sum(getBundlePrice), separatePrice: sum(({ price }) => price) };
}

export const getBundlePrice = ({ freeMixInfo, price }: BundlePart) => freeMixInfo?.price ?? price;
