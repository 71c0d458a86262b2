import type { CartShop } from 'app/domain/cart';
import { HttpError } from '../../httpError';
import type { BackendState } from '../../state';
import type { Person } from '../accounts/people';
import { findGoods, findSku, type Goods, getServiceItemIds, type Sku } from '../catalog/catalog';
import { getRegionalSku } from '../catalog/regionalStock';
import { TEST_ITEMS } from '../catalog/testItems';
import { findCampaigns } from '../promotions/campaigns';
import { isCovered, isRunning } from '../promotions/promotion';
import type { Region } from '../regions';

export interface CartLine {
  skuId: number;
  quantity: number;
  /** The price when the line was added, in fen. */
  snapshotPrice: number;
  /** Variant IDs of the value-added services. Each service is bought once per piece. */
  services: number[];
}

/** The keys are the ID of the person and of the shop, such as "1001 1". */
export type Carts = Map<string, CartLine[]>;

const getFirstSkuId = (itemId: number) => itemId * 100 + 1;

/** The cart of 13800000001 has a line for each special case. */
export const createCarts = (): Carts =>
  new Map([
    [
      '1001 1',
      [
        {
          skuId: getFirstSkuId(TEST_ITEMS.giftPromotion),
          quantity: 1,
          snapshotPrice: 899_900,
          services: [9020101],
        },
        { skuId: getFirstSkuId(TEST_ITEMS.spendAndSave), quantity: 1, snapshotPrice: 359_900, services: [] },
        { skuId: getFirstSkuId(17106), quantity: 2, snapshotPrice: 19_900, services: [] },
        { skuId: getFirstSkuId(TEST_ITEMS.soldOut), quantity: 1, snapshotPrice: 119_900, services: [] },
        { skuId: getFirstSkuId(TEST_ITEMS.offShelf), quantity: 1, snapshotPrice: 229_900, services: [] },
      ],
    ],
  ]);

export function getCartLines({ carts }: BackendState, personId: number, shopId: number): CartLine[] {
  const key = `${personId} ${shopId}`;
  const lines = carts.get(key) ?? [];
  carts.set(key, lines);
  return lines;
}

/** How many pieces of a variant one order may contain, regardless of the stock. */
export function getPurchaseLimit(
  { campaigns, configuration }: BackendState,
  { id, itemId }: Sku,
  person?: Person,
): number {
  const perOrder = findCampaigns(campaigns, itemId, person).flatMap(({ promotion }) => {
    const entries: { skuId: number; quantityPerOrder?: number }[] = JSON.parse(
      promotion.behaviorParams.skusWithDiscount ?? '[]',
    );
    return entries.find(({ skuId }) => skuId === id)?.quantityPerOrder ?? [];
  });
  const max = Number(configuration['purchase.limit.quantity']);
  return Math.min(max || Number.POSITIVE_INFINITY, ...perOrder);
}

export function assertSellable({ item }: Goods) {
  if (item.status !== 1) throw new HttpError(400, '商品已下架');
  if (item.type === 3) throw new HttpError(400, '赠品不支持购买');
  if (item.type === 6) throw new HttpError(400, '增值服务产品不允许单独购买');
  if (item.type !== 1) throw new HttpError(400, '该商品不支持加入购物车');
}

export interface CartAddition {
  skuId: number;
  /** The change of the quantity; negative to remove pieces. */
  quantity: number;
  services?: number[];
}

export function addToCart(
  state: BackendState,
  lines: CartLine[],
  person: Person,
  region: Region[],
  addition: CartAddition,
) {
  const { goods, sku } = findSku(state.catalog, addition.skuId);
  assertSellable(goods);
  const offered = getServiceItemIds(goods).flatMap((itemId) => findGoods(state.catalog, itemId).skus);
  const foreign = addition.services?.find((service) => !offered.some(({ id }) => id === service));
  if (foreign) throw new HttpError(400, `service ${foreign} isn't offered with SKU ${sku.id}`);

  const line = lines.find(({ skuId }) => skuId === sku.id);
  const quantity = (line?.quantity ?? 0) + addition.quantity;
  const { stockQuantity } = getRegionalSku(state, goods, sku, region);
  if (quantity < 1) throw new HttpError(400, '商品数量不能小于1');
  if (addition.quantity > 0 && quantity > stockQuantity) throw new HttpError(400, '库存不足');
  if (addition.quantity > 0 && quantity > getPurchaseLimit(state, sku, person))
    throw new HttpError(400, '您的购买数量超出限购数量');

  if (!line)
    lines.unshift({ skuId: sku.id, quantity, snapshotPrice: sku.price, services: addition.services ?? [] });
  else
    Object.assign(line, {
      quantity,
      services: addition.services?.length ? addition.services : line.services,
    });
}

/**
 * Adds a guest's cart lines to the user's cart after the login. Reduces quantities to the purchase limit and the stock,
 * and skips items that aren't for sale.
 */
export function mergeCart(
  state: BackendState,
  lines: CartLine[],
  guest: CartAddition[],
  person: Person,
  region: Region[],
) {
  for (const { skuId, quantity, services } of guest) {
    const { goods, sku } = findSku(state.catalog, skuId);
    const has = lines.find((line) => line.skuId === skuId)?.quantity ?? 0;
    const max =
      Math.min(
        getPurchaseLimit(state, sku, person),
        getRegionalSku(state, goods, sku, region).stockQuantity,
      ) - has;
    if (goods.item.status !== 1 || max <= 0) continue;
    addToCart(state, lines, person, region, { skuId, services, quantity: Math.min(quantity, max) });
  }
}

export const toServiceRelation = (state: BackendState, serviceId: number, quantity: number) => {
  const { goods, sku } = findSku(state.catalog, serviceId);
  return {
    valueAddSkuId: sku.id,
    valueAddQuantity: quantity,
    valueAddSkuName: sku.attrs[1].attrVal,
    valueAddSkuPrice: sku.price,
    valueAddMainImage: goods.item.mainImage,
    valueAddTopCategoryName: goods.category.name,
    skuCode: sku.skuCode,
  };
};

/** Returns the cart as the API sends it: lines with current prices and stock, grouped by shop. */
export function priceCart(
  state: BackendState,
  lines: CartLine[],
  region: Region[],
  person?: Person,
): CartShop[] {
  const now = state.now();
  const priced = lines.map(({ skuId, quantity, snapshotPrice, services }) => {
    const { goods, sku } = findSku(state.catalog, skuId);
    const { id, name, mainImage, shopId } = goods.item;
    const campaigns = findCampaigns(state.campaigns, id, person).filter((campaign) =>
      isRunning(campaign, now),
    );
    const line = {
      cartItem: { skuId, quantity, snapshotPrice },
      sku: getRegionalSku(state, goods, sku, region),
      itemName: name,
      itemImage: sku.image || mainImage,
      skuPromotions: campaigns.map(({ promotion }) => promotion),
      shopPromotions: state.shopOffers
        .filter((offer) => isCovered(offer, id))
        .map(({ promotion }) => promotion),
      giftPromotion: state.giftOffers.find((offer) => isCovered(offer, id))?.promotion.id ?? null,
      valueAddRelations: services.map((service) => toServiceRelation(state, service, quantity)),
    };
    return { shopId, line };
  });

  return [...new Set(priced.map(({ shopId }) => shopId))].map((shopId) => {
    const cartItems = priced.filter((one) => one.shopId === shopId).map(({ line }) => line);
    const promotions = new Set(cartItems.map(({ shopPromotions }) => shopPromotions[0]));
    return {
      cartItems,
      promotionGroups: [...promotions].map((promotion) => ({
        promotion,
        cartItems: cartItems.filter(({ shopPromotions }) => shopPromotions[0] === promotion),
      })),
    };
  });
}
