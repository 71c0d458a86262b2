import { channel } from 'app/core/edition';
import { httpClient, RequestError } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type {
  BuyerScore,
  FinalPayment,
  InstallService,
  OrderSubmission,
  PlatformPromotionRequest,
  PreOrderPreview,
  PromotionChoice,
  PromotionPrice,
  RichSkusByShop,
  ShopPromotionRequest,
  SkuIdAndQuantity,
} from 'app/domain/checkout';
import type { GiftItems, GiftSku } from 'app/domain/gift';
import type { InvoiceTitle } from 'app/domain/invoice';
import type { Promotion } from 'app/domain/promotion';

/** Request for the prices of an order. If the checkout is opened by a link, the lines are a JSON string. */
export interface PreviewQuery {
  skuIdAndQuantity: SkuIdAndQuantity[] | string;
  receiverInfoId?: Id;
  /** `PromotionType` of the promotion that the buyer came from. */
  type?: Id;
  /**
   * The gifts that were selected before the page was reloaded, by the variant ID of the order line. They aren't sent to
   * the server.
   */
  gifts?: Record<string, GiftSku | undefined>;
  /** The invoice titles that were selected before the page was reloaded, by shop ID. They aren't sent to the server. */
  invoices?: Record<string, InvoiceTitle>;
}

/** Adds missing lists, because the server omits empty ones. Drops lines without a variant or item. */
const completeShop = ({ richSkus = [], shopPromotions = [], ...shop }: RichSkusByShop): RichSkusByShop => ({
  ...shop,
  shopPromotions,
  richSkus: richSkus
    .filter(({ sku, item }) => sku?.id && item)
    .map(({ skuPromotions = [], ...line }) => ({ ...line, skuPromotions })),
});

export async function getPreOrder({
  skuIdAndQuantity,
  receiverInfoId,
  type,
}: PreviewQuery): Promise<PreOrderPreview> {
  const data = typeof skuIdAndQuantity === 'string' ? skuIdAndQuantity : JSON.stringify(skuIdAndQuantity);
  const { body } = await httpClient
    .get<PreOrderPreview | undefined>(url`/api/quorvel/order/preview`)
    .query({ data, channel, receiverInfoId, type });
  const shops = body?.richSkusByShops?.filter(({ shop }) => shop?.id).map(completeShop);
  if (!body || !shops?.length) throw new RequestError('The response contains no order', 'GET order preview');
  return { ...body, richSkusByShops: shops };
}

export const getBuyerScore = (lines: SkuIdAndQuantity[]) =>
  httpClient.post<BuyerScore>(url`/api/quorvel/point/buyer/order`).send(lines).body();

/** Places one order per shop, and resolves to their IDs. */
export const submitOrder = (order: OrderSubmission) =>
  httpClient.post<Id[]>(url`/api/quorvel/order`).send(order).list();

export const getSkuPrice = (query: { skuId: Id; quantity: number; promotionId: PromotionChoice }) =>
  httpClient.get<PromotionPrice>(url`/api/promotion/sku/fee/o2o`).query(query).body();

export const getShopPrice = (request: ShopPromotionRequest) =>
  httpClient.post<PromotionPrice>(url`/api/promotion/shop/fee/o2o`).send(request).body();

export const getPlatformPrice = (request: PlatformPromotionRequest) =>
  httpClient.post<PromotionPrice>(url`/api/quorvel/promotion/global/fee/o2o`).send(request).body();

export const getShopPromotions = (request: ShopPromotionRequest) =>
  httpClient.post<Promotion[]>(url`/api/promotion/shop/o2o`).send(request).list();

export const getPlatformPromotions = (request: PlatformPromotionRequest) =>
  httpClient.post<Promotion[]>(url`/api/quorvel/promotion/global/o2o`).send(request).list();

/** Loads the delivery options of several items. `itemIds` are joined by commas. */
export const getInstallService = (query: { itemIds: string; regionId?: Id }) =>
  httpClient.get<InstallService[]>(url`/api/quorvel/install/checkInstallAddress`).query(query).list();

export const getPreOrderGifts = (query: {
  itemId: Id;
  promotionId?: Id;
  receiverInfoId?: Id;
  addressId: Id;
}) => httpClient.get<GiftItems>(url`/api/quorvel/gift-promotion/gift-items`).query(query).body();

export const getPreSaleFinalPayPromotion = (orderId: Id) =>
  httpClient
    .get<Promotion[]>(url`/api/quorvel/presale-promotion/final-pay/promotion`)
    .query({ orderId, channel })
    .list();

export const setPreSaleFinalPayPromotion = (payment: FinalPayment) =>
  httpClient.put(url`/api/quorvel/order/presale/final`).send(payment).succeeded();
