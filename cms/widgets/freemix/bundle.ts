import { parseJson } from 'app/core/parse';
import type { CatalogItem, Sku } from 'app/domain/item';
import { type BundleEntry, toBundleSku } from 'app/domain/promotion/toBundleSku';

interface BundleItem {
  item: Pick<CatalogItem, 'id' | 'listMainImage'>;
  skus: BundleEntry[];
}

/** A combination as the server gives it to the page designer. */
export interface BundleRecord {
  /** JSON texts, each with the variants it is about: "12,15". */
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
    return { ...sku, picture: sku.image || item.listMainImage };
  });

/**
 * The main part and those that go with it: the operators' own choice of them is fixed, otherwise people choose. Of a fixed
 * choice the first two are shown at most; all of it is bought.
 */
export function readBundle(record: BundleRecord, chosenByOperators: readonly number[]) {
  const { skuIds = '' } = parseJson<{ skuIds?: string }>(record.promotion?.skuScopeParams?.mixed, {});
  const offered = skuIds.split(',').map(Number);
  const isFixed = chosenByOperators.some((id) => offered.includes(id));
  const [first, second] = chosenByOperators;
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

/** What the main part and the chosen ones cost together, and what they would cost alone. */
export function getBundleTotals(main: BundlePart, chosen: readonly BundlePart[]) {
  const sum = (getPrice: (part: BundlePart) => number) =>
    chosen.reduce(
      (total, part) => total + getPrice(part) * (part.freeMixInfo?.quantity ?? 1),
      getPrice(main),
    );
  return { together: sum(getBundlePrice), alone: sum(({ price }) => price) };
}

export const getBundlePrice = ({ freeMixInfo, price }: BundlePart) => freeMixInfo?.price ?? price;
