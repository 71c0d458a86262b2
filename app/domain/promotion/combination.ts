import type { Fen } from 'app/core/format/money';
import { type Id, sameId } from 'app/core/id';
import type { SkuIdAndQuantity } from 'app/domain/checkout';
import type { Sku } from 'app/domain/item';
import type { FreemixItem, FreemixPromotion } from 'app/domain/promotion';
import { toBundleSku } from './toBundleSku';

/** An item of a bundle, with the selected variant. Only items with `isChecked` are bought. */
export interface SelectedItem extends Omit<FreemixItem, 'skus'> {
  skus: Sku[];
  isMain: boolean;
  isChecked: boolean;
  sku?: Sku;
}

const getBundleSkus = ({ skus }: FreemixItem): Sku[] => skus.map(toBundleSku);

interface InitialChoice {
  mainSkuId?: Id;
  /** Variants of the other items, joined by commas. */
  skuIds?: string;
}

/** Creates the initial selection of a bundle. Other items are selected if they are in `skuIds` and in stock. */
export function createCombination(
  { mainItemWithSkus, mixedItemsWithSkus = [] }: Partial<FreemixPromotion>,
  { mainSkuId, skuIds = '' }: InitialChoice,
): SelectedItem[] {
  if (!mainItemWithSkus) return [];
  const mainSkus = getBundleSkus(mainItemWithSkus);
  const main: SelectedItem = {
    ...mainItemWithSkus,
    skus: mainSkus,
    isMain: true,
    isChecked: true,
    sku: mainSkuId ? mainSkus.find(({ id }) => sameId(id, mainSkuId)) : mainSkus[0],
  };
  const others = mixedItemsWithSkus.map((mixed): SelectedItem => {
    const skus = getBundleSkus(mixed);
    const preselected = skus.find(({ id }) => skuIds.split(',').includes(String(id)));
    return {
      ...mixed,
      skus,
      isMain: false,
      isChecked: (preselected?.stockQuantity ?? 0) > 0,
      sku: preselected ?? skus[0],
    };
  });
  return [main, ...others];
}

/** How many pieces of the variant one set of the bundle contains. */
export const getPiecesPerSet = (sku: Sku | undefined) => sku?.freeMixInfo?.quantity ?? 1;

/** Number of pieces in one set. `isBundle` is false if only the main item is selected, because that is no bundle. */
export function countCombination(items: SelectedItem[]): { count: number; isBundle: boolean } {
  const main = getPiecesPerSet(items.find(({ isMain }) => isMain)?.sku);
  const others = items
    .filter(({ isMain, isChecked }) => !isMain && isChecked)
    .reduce((sum, { sku }) => sum + (sku?.freeMixInfo?.quantity ?? 0), 0);
  return { count: main + others, isBundle: others > 0 };
}

/** Price of several sets, and what the user saves compared to buying the items separately. */
export function getCombinationPrice(items: SelectedItem[], sets: number): { bundlePrice: Fen; saved: Fen } {
  const selected = countCombination(items).isBundle ? items.filter(({ isChecked }) => isChecked) : [];
  const total = (priceOfOne: (sku: Sku) => Fen) =>
    selected.reduce((sum, { sku }) => sum + (sku ? priceOfOne(sku) * getPiecesPerSet(sku) * sets : 0), 0);
  const bundlePrice = total(({ price, freeMixInfo }) => freeMixInfo?.price ?? price);
  return { bundlePrice, saved: total(({ price }) => price) - bundlePrice };
}

/** The selected items as order lines. The main item must come first. */
export const toOrderLines = (items: SelectedItem[], sets: number, shopPromotionId: Id): SkuIdAndQuantity[] =>
  [...items]
    .sort((one, other) => Number(other.isMain) - Number(one.isMain) || one.item.id - other.item.id)
    .flatMap(({ isChecked, sku }) =>
      isChecked && sku ? [{ skuId: sku.id, quantity: getPiecesPerSet(sku) * sets, shopPromotionId }] : [],
    );
