import { type Id, sameId } from 'app/core/id';
import { isTrue, parseJson } from 'app/core/parse';
import { type CatalogItem, ItemType, type Sku } from 'app/domain/item';
import { getOnlineStock } from 'app/domain/item/skuRules';
import type { CurrentPromotion } from 'app/domain/promotion';
import { PromotionType } from 'app/domain/promotion/promotionTypes';

/** Everything that determines which buy buttons are shown. */
export interface BuyState {
  item: Partial<CatalogItem>;
  hasStock: boolean;
  selectedSku: Sku | null;
  currentPromotion: CurrentPromotion | null;
  regionId: Id;
  /** Whether the buttons are in the sheet for selecting a variant. */
  isSkuSelector?: boolean;
  loading?: boolean;
  /** Text of the main button during a sale. By default, "立即抢购". */
  btnText?: string;
}

/** Action of a button. `default` is the main action of the screen or sheet that contains it. */
export type BuyAction = 'default' | 'addCart' | 'exchange' | 'book' | 'remindOfArrival';

export interface BuyButtonEntry {
  text: string;
  type?: 'primary' | 'warning' | 'disabled';
  action?: BuyAction;
  /** The message of a button without an action. By default, the button's text. */
  tipText?: string;
}

/** The buy buttons, or `custom` for those that the caller of `BuyButtons` passes in. */
type BuyButtonSet = BuyButtonEntry[] | 'custom';

const infoButton = (text: string, tipText?: string): BuyButtonEntry[] => [{ text, tipText }];
const disabledButton = (text: string, tipText?: string): BuyButtonEntry[] => [
  { text, tipText, type: 'disabled' },
];
const buyButton = (text: string): BuyButtonEntry[] => [{ text, type: 'warning', action: 'default' }];

const soldOut = disabledButton('已抢光', '抱歉已抢光，下次记得早来哟～');
const limitReached = disabledButton('已达限购数量', '您已达限购数量，下次再来吧～');

const buyWithCart = ({ isSkuSelector, btnText = '立即抢购' }: BuyState): BuyButtonEntry[] => [
  ...(isSkuSelector ? [] : [{ text: '加入购物车', action: 'addCart' } as const]),
  ...buyButton(btnText),
];

/** Returns the buttons for items that can't be bought normally, regardless of their promotion. */
function getItemButtons({ item, hasStock, currentPromotion }: BuyState): BuyButtonSet | undefined {
  if (item.status === -1) return infoButton('该商品已下架');
  if (item.status === -2) return infoButton('该商品已冻结');
  if (item.status === -3) return infoButton('该商品已删除');
  switch (item.type) {
    case ItemType.gift:
      return disabledButton('赠品不支持购买');
    case ItemType.points:
    case ItemType.exchange:
      return hasStock ? [{ text: '立即兑换', action: 'exchange' }] : disabledButton('已兑完');
    case ItemType.valueAdded:
      return infoButton('增值服务产品不允许单独购买');
    case ItemType.activity:
      if (currentPromotion?.promotion.type !== PromotionType.pledge) return infoButton('活动已结束');
  }
  return item.channel === 1 ? soldOut : undefined;
}

/**
 * Whether a promotion's list of regions contains this one. Undefined if the list is missing or isn't valid JSON, so
 * that it doesn't restrict the sale.
 */
function isInRegions(list: string | undefined, regionId: Id): boolean | undefined {
  const ids = parseJson<Id[] | undefined>(list);
  return Array.isArray(ids) ? ids.some((id) => sameId(id, regionId)) : undefined;
}

function getBookingButtons(state: BuyState, promotion: CurrentPromotion): BuyButtonSet | undefined {
  const { bookingStatus, hasBooked } = promotion.currentSkuInfo?.promotionInfo ?? {};
  if (bookingStatus === 1 && hasBooked) return infoButton('已预约');
  if (bookingStatus === 1)
    return state.isSkuSelector ? buyButton('确定') : [{ text: '立即预约', type: 'warning', action: 'book' }];
  if (bookingStatus === 2) return infoButton('等待抢购', '活动马上开始，请耐心等待～');
  return state.hasStock ? buyWithCart(state) : undefined;
}

function getFlashSaleButtons({ regionId }: BuyState, promotion: CurrentPromotion): BuyButtonSet {
  const { whiteRegionIds, blackRegionIds } = promotion.promotion.extra ?? {};
  const isOutsideRegion =
    isInRegions(whiteRegionIds, regionId) === false || isInRegions(blackRegionIds, regionId) === true;
  if (isOutsideRegion) return infoButton('当前地区不在活动范围内');
  const { remainStockQuantity = 0, canBuyQuantity = 0 } = promotion.currentSkuInfo?.promotionInfo ?? {};
  if (remainStockQuantity <= 0) return soldOut;
  return canBuyQuantity > 0 ? buyButton('立即抢购') : limitReached;
}

/** Returns the buttons of a running promotion, or undefined if it has none of its own. */
function getPromotionButtons(state: BuyState, promotion: CurrentPromotion): BuyButtonSet | undefined {
  const { item, selectedSku, hasStock } = state;
  const stock = getOnlineStock(selectedSku) ?? item.stockQuantity ?? 0;
  switch (promotion.promotion.type) {
    case PromotionType.booking:
      return getBookingButtons(state, promotion);
    case PromotionType.companyPurchase:
      return stock ? buyButton('立即下单') : undefined;
    case PromotionType.staffPurchase:
      return stock ? buyButton('立即尊享') : undefined;
    case PromotionType.flashSale:
      return getFlashSaleButtons(state, promotion);
    case PromotionType.pledge: {
      if ((item.stockQuantity ?? 0) <= 0) return undefined;
      const canBuy = promotion.currentSkuInfo?.promotionInfo?.canBuyQuantity ?? 0;
      return canBuy > 0 ? buyButton('立即抢购') : limitReached;
    }
    case PromotionType.presale:
      return hasStock ? buyButton('立即付定金') : undefined;
    case PromotionType.reduction:
      return hasStock && isTrue(promotion.promotion.extra?.buyTitleEnable) ? buyWithCart(state) : undefined;
  }
  return undefined;
}

/** Returns the buy buttons for an item. Buttons without an action show why it can't be bought. */
export function getBuyButtons(state: BuyState): BuyButtonSet {
  const { currentPromotion: promotion, hasStock, loading } = state;
  const fixedButtons = getItemButtons(state) ?? (promotion?.isStart && getPromotionButtons(state, promotion));
  if (fixedButtons) return fixedButtons;
  const isUpcomingPledge = promotion?.isStart === false && promotion.promotion.type === PromotionType.pledge;
  if (isUpcomingPledge || hasStock || loading) return 'custom';
  return [{ text: '到货通知', action: 'remindOfArrival' }];
}
