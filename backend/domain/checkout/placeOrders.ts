/*
 * Turns a priced checkout into one order per shop and stores them in the ledger. The submitted
 * shops and lines are matched to the priced ones by position, so both must be in the same order.
 * While the order lines are built, each is checked against what the buyer saw, and a failed check
 * throws before the ledger changes. Only then are the orders added, the free ones completed and
 * the bought items taken out of the cart.
 */
import { HttpError } from '../../httpError';
import type { BackendState } from '../../state';
import type { Address } from '../accounts/addresses';
import { findInvoiceTitle } from '../accounts/invoiceTitles';
import { findSku } from '../catalog/catalog';
import { getRegionalSku } from '../catalog/regionalStock';
import { getNextId } from '../ledger';
import { getOriginFee, getPaidFee } from '../orders/amounts';
import { isShippedByStore } from '../orders/goodsSource';
import type { Order, OrderLine } from '../orders/order';
import { completeFreeOrder } from '../payments/pay';
import { isCovered, isRunning } from '../promotions/promotion';
import { getCartLines } from './cart';
import { getServicesFee } from './preview';
import type { PricedCheckout, PricedLine, PricedShop } from './priceCheckout';
import type { PurchaseContext } from './purchaseContext';

/**
 * A line as the checkout showed it to the buyer. Services are lines of their own, before the line that they belong to.
 */
interface SubmittedLine {
  skuId: number;
  quantity: number;
  /**
   * The price of the whole line after its own promotion, but before the shop's and the platform's
   * reductions and points.
   */
  fee: number;
  giftPromotionId?: number;
  extra: { isInstall: 'true' | 'false'; giftSkuId?: number; preSaleNotifyMobile?: string };
}

interface SubmittedShop {
  buyerNote?: string;
  invoiceId?: number;
  quorvelSubmittedSkus: SubmittedLine[];
}

/** Everything that the buyer has entered or selected in the checkout, besides the items. */
export interface CheckoutInput {
  channel: number;
  receiver: Address;
  /**
   * One entry for each priced shop, in the same order.
   */
  submitted: SubmittedShop[];
  isInPartnerShop: boolean;
  /** The shop from whose cart the items are removed. */
  cartShopId: number;
  refererId?: number;
}

const ORDER_IDS = 800_001;
const LINE_IDS = 900_001;
/**
 * All gift and service lines share this object, so their cuts must be replaced and not changed in
 * place.
 */
const NO_CUTS = { item: 0, shop: 0, platform: 0, points: 0, change: 0 };

const createPriceChangedError = () => new HttpError(400, '商品价格已变化，请重新确认订单');

/** Returns the lines without those for services, after checking that the services still have the submitted price. */
function removeServices({ catalog }: BackendState, submitted: SubmittedLine[]) {
  // Filtering keeps the order, so that the remaining entries match the priced lines by index.
  return submitted.filter(({ skuId, quantity, fee }) => {
    const { goods, sku } = findSku(catalog, skuId);
    const isService = goods.item.type === 6;
    if (isService && fee !== sku.price * quantity) throw createPriceChangedError();
    return !isService;
  });
}

/** Rejects the order if the price has changed since the checkout, so that the buyer never pays more than was shown. */
function assertPriceUnchanged(line: PricedLine, submitted: SubmittedLine) {
  // If the line costs 10000 before promotions and its own promotion takes off 1000, the submitted
  // fee must be 9000.
  if (submitted.fee !== getOriginFee(line) - line.cuts.item) throw createPriceChangedError();
  // `getLineDiscounts` sets this mark only on a promotion that the buyer selected although it is
  // for other regions. The preview can show it, but it can't be ordered.
  if (line.discount?.promotion.extra.areaLimited) throw new HttpError(400, '该地区不在活动范围内');
  // Only lines with a deposit need the mobile number, which must have 11 digits and start with 1.
  if (line.discount?.deposit !== undefined && !/^1\d{10}$/.test(submitted.extra.preSaleNotifyMobile ?? ''))
    throw new HttpError(400, '请输入尾款支付信息通知手机号');
}

function findGift({ state, region }: PurchaseContext, { goods }: PricedLine, submitted: SubmittedLine) {
  const { giftSkuId } = submitted.extra;
  if (!giftSkuId) return undefined;
  const { goods: gift, sku } = findSku(state.catalog, giftSkuId);
  const offer = state.giftOffers.find(({ promotion }) => promotion.id === submitted.giftPromotionId);
  // The offer maps item IDs to the number of pieces given. An item that isn't in the offer gives
  // undefined and is rejected below.
  const quantity = offer?.gifts[gift.item.id];
  const isGiven =
    offer &&
    isCovered(offer, goods.item.id) &&
    isRunning(offer, state.now()) &&
    !offer.isOutOfStock &&
    quantity;
  // A gift that is no longer available rejects the whole order, rather than being left out
  // silently.
  if (!isGiven || getRegionalSku(state, gift, sku, region).stockQuantity < quantity)
    throw new HttpError(400, '赠品已领完，请重新选择');
  return { sku, quantity, promotionId: offer.promotion.id };
}

/** Creates the order line of an item, and the lines of its gift and services. */
function createLines(
  context: PurchaseContext,
  line: PricedLine,
  submitted: SubmittedLine,
  firstId: number,
  isInPartnerShop: boolean,
): OrderLine[] {
  assertPriceUnchanged(line, submitted);
  const { sku, price, quantity, discount, cuts } = line;
  const gift = findGift(context, line, submitted);
  // Services are bought once per piece, so they take the line's quantity. The gift's quantity
  // comes from the offer and doesn't grow with the line's.
  const attachedLines = [
    ...line.services.map((service) => ({ skuId: service.id, quantity, price: service.price })),
    ...(gift
      ? [{ skuId: gift.sku.id, quantity: gift.quantity, price: 0, promotionId: gift.promotionId }]
      : []),
  ];
  // The item comes first, followed by its services and the gift with consecutive IDs. With
  // `firstId` 900010, two services and a gift, the IDs are 900010 to 900013, and the caller
  // continues at 900014.
  return [
    {
      id: firstId,
      skuId: sku.id,
      quantity,
      price,
      promotionId: discount?.promotion.id,
      deposit: discount?.deposit,
      isInstall: submitted.extra.isInstall === 'true',
      isShippedByStore: isShippedByStore(line.goods, isInPartnerShop),
      cuts,
    },
    ...attachedLines.map(
      (one, index): OrderLine => ({ id: firstId + index + 1, parentLineId: firstId, cuts: NO_CUTS, ...one }),
    ),
  ];
}

function getPresale(
  context: PurchaseContext,
  { lines }: PricedShop,
  submitted: SubmittedLine[],
): Order['presale'] {
  // The first line is enough, because `priceLines` offers promotions with a deposit only if the
  // shop has a single line.
  const { discount } = lines[0];
  if (discount?.deposit === undefined) return undefined;
  const { timeInfo } = context.state.campaigns.find(({ promotion }) => promotion.id === discount.promotion.id)
    ?.presale ?? { timeInfo: undefined };
  if (!timeInfo) return undefined;
  return {
    promotionId: discount.promotion.id,
    finalPaymentStartAt: timeInfo.finalPaymentStartAt,
    finalPaymentEndAt: timeInfo.finalPaymentEndAt,
    notifyMobile: submitted[0].extra.preSaleNotifyMobile ?? '',
  };
}

/**
 * Places one order for each shop. Stock, coupons and points aren't changed here, because they are always calculated
 * from the orders.
 */
export function placeOrders(
  context: PurchaseContext,
  priced: PricedCheckout,
  placement: CheckoutInput,
): Order[] {
  const { state, buyer } = context;
  const { ledger } = state;
  const { channel, receiver, submitted, isInPartnerShop, cartShopId, refererId } = placement;
  // Services are added separately, because promotions and points reduce only the price of the
  // items.
  const toPay = priced.shops
    .flatMap(({ lines }) => lines)
    .reduce((sum, line) => sum + getPaidFee(line) + getServicesFee(line), 0);
  // The limit applies to all shops together. The order of a single shop may still cost nothing,
  // which is why `completeFreeOrder` runs below.
  if (toPay <= 0) throw new HttpError(400, '下单失败，订单总金额必须大于0');

  // The orders get consecutive IDs, and the first one also becomes the `checkoutId` that they all
  // share.
  const firstId = getNextId(ledger.orders, ORDER_IDS);
  // Counted up by hand, because the new lines aren't in the ledger yet and a second call of
  // `getNextId` would return the same ID.
  let lineId = getNextId(
    ledger.orders.flatMap(({ lines }) => lines),
    LINE_IDS,
  );
  const orders = priced.shops.map((shop, index): Order => {
    const { buyerNote = '', invoiceId, quorvelSubmittedSkus } = submitted[index];
    const goods = removeServices(state, quorvelSubmittedSkus);
    const lines = shop.lines.flatMap((line, index) => {
      const added = createLines(context, line, goods[index], lineId, isInPartnerShop);
      lineId += added.length;
      return added;
    });
    // The receiver and the invoice title are copied, so that later changes to the buyer's address
    // or title don't alter the order.
    return {
      id: firstId + index,
      checkoutId: firstId,
      shopId: shop.shopId,
      buyerId: buyer.id,
      channel,
      placedAt: state.now(),
      refererId,
      isInPartnerShop,
      receiver: { ...receiver },
      invoice: invoiceId
        ? structuredClone(findInvoiceTitle(state.invoiceTitles, buyer.id, invoiceId))
        : undefined,
      note: buyerNote.slice(0, 200),
      shopPromotionId: shop.discount?.promotion.id,
      platformPromotionId: priced.discount?.promotion.id,
      presale: getPresale(context, shop, goods),
      lines,
      timestamps: {},
    };
  });
  // Added only after every order has been built, so that an error in the second shop doesn't leave
  // the first shop's order behind.
  ledger.orders.push(...orders);
  for (const order of orders) completeFreeOrder(state, order);
  removeFromCart(state, buyer.id, cartShopId, orders);
  return orders;
}

/**
 * Takes the ordered quantity off the cart: of 5 pieces in the cart, ordering 3 leaves 2. This
 * relies on `getCartLines` returning the stored list, because its lines are changed in place.
 */
function removeFromCart(state: BackendState, personId: number, shopId: number, orders: Order[]) {
  const cart = getCartLines(state, personId, shopId);
  // Gifts and services have a parent line and are skipped.
  for (const { skuId, quantity } of orders.flatMap(({ lines }) =>
    lines.filter(({ parentLineId }) => !parentLineId),
  )) {
    const line = cart.find((one) => one.skuId === skuId);
    // Items that were bought without being in the cart have nothing to remove.
    if (!line) continue;
    line.quantity -= quantity;
    if (line.quantity <= 0) cart.splice(cart.indexOf(line), 1);
  }
}
