import { channel } from 'app/core/edition';
import type { Fen } from 'app/core/format/money';
import { getErrorMessage, NETWORK_ERROR_MESSAGE } from 'app/core/http/getErrorMessage';
import { httpClient, RequestError } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { RegionNames } from 'app/domain/address';
import type { ClaimableCoupon } from 'app/domain/coupon';
import type { CatalogItem, ItemAdvert, ItemForView, ItemVideoInfo, ValueAddedOffer } from 'app/domain/item';
import { groupAttributes } from 'app/domain/item/attributes';
import type { Paging } from 'app/domain/paging';
import type { FreemixPromotion, ItemPromotions } from 'app/domain/promotion';
import type { Booking, Reminder } from 'app/domain/reminder';
import type { CommentRow, CommentSummary, CommentsQuery, CommentTag } from 'app/domain/review';

/** The server refuses to show the item; `message` is the reason for the user. */
export class ItemUnavailableError extends Error {}

/** Loads an item for a delivery region. Rejects with an `ItemUnavailableError` if the server has a reason for users. */
export async function getItem(itemId: Id, addressId: Id): Promise<ItemForView> {
  try {
    const [forView, detail] = await Promise.all([getItemInfo(itemId, addressId), getItemDetail(itemId)]);
    return { ...forView, ...detail };
  } catch (error) {
    const message = getErrorMessage(error);
    throw message === NETWORK_ERROR_MESSAGE ? error : new ItemUnavailableError(message);
  }
}

/** Loads what depends on the delivery region, such as price and stock. */
export async function getItemInfo(itemId: Id, addressId: Id) {
  const { body } = await httpClient
    .get<Omit<ItemForView, 'itemDetail'>>(url`/api/quorvel/item/${itemId}/for-view`)
    .query({ addressId });
  if (!body?.item?.id) throw new RequestError('The response contains no item', `GET item ${itemId}`);
  const { groupedOtherAttributes: serviceAttributes, ...forView } = body;
  return { ...forView, serviceAttributes };
}

/** Loads the images, description and specifications. */
export async function getItemDetail(itemId: Id) {
  const { body } = await httpClient.get<Pick<ItemForView, 'itemDetail' | 'groupedOtherAttributes'>>(
    url`/api/quorvel/item/${itemId}/detail-info`,
  );
  return { ...body, groupedOtherAttributes: groupAttributes(body?.groupedOtherAttributes) };
}

export const getDeliveryDesc = ({ itemId, regionId }: { itemId: Id; regionId: Id }) =>
  httpClient
    .get<{ desc?: string }>(url`/api/quorvel/item/${itemId}/delivery-fee`)
    .query({ addressId: regionId })
    .body();

export const getAdvertisement = (itemId: Id) =>
  httpClient.get<ItemAdvert>(url`/api/publicite/strategy/item/${itemId}/2`).body();

export const getRecommendations = (itemId: Id) =>
  httpClient.get<CatalogItem[]>(url`/api/recommendations`).query({ itemId, size: 6 }).list();

export const getPromotions = (itemId: Id) =>
  httpClient.get<ItemPromotions>(url`/api/quorvel/item/${itemId}/full-promotion`).query({ channel }).body();

/** Coupons of several promotions. `promotionIds` are joined by commas. */
export const getCouponInfo = (promotionIds: string) =>
  httpClient.get<ClaimableCoupon[]>(url`/api/coupon/find`).query({ promotionIds, channel }).list();

/** The bundle that contains an item. */
export const getMatchPromotionsData = (itemId: Id, addressId: Id) =>
  httpClient
    .get<FreemixPromotion>(url`/api/quorvel/freemix-promotion/item/${itemId}`)
    .query({ addressId, channel })
    .body();

/** A bundle, by the ID of its promotion. */
export const getFreemix = (promotionId: Id, addressId: Id) =>
  httpClient
    .get<FreemixPromotion>(url`/api/quorvel/freemix-promotion/promotion`)
    .query({ promotionId, addressId, channel })
    .body();

/** Books an item, so that the user can buy it when its sale starts. */
export const orderItem = ({ promotionId, skuId, phoneNumber, email }: Booking) =>
  httpClient
    .post(url`/api/booking-promotion/buyer/create`)
    .query({ channel, promotionId, skuId, phoneNumber, email })
    .succeeded();

/** Sets a reminder for a flash sale. */
export const panicBuyingItem = (form: Booking) =>
  httpClient
    .post(url`/api/booking-promotion/buyer/create`)
    .type('form')
    .send({ ...form, channel, quantity: 1 })
    .succeeded();

/** Sets a reminder for when the item is back in stock. */
export const arrivalItem = (reminder: Reminder & RegionNames) =>
  httpClient.post(url`/api/quorvel/subscribe/arrival`).send(reminder).succeeded();

/** Sets a reminder for when the item costs at most `price`. */
export const cutPriceItem = (reminder: Reminder & { price: Fen }) =>
  httpClient.post(url`/api/quorvel/subscribe/reduce`).send(reminder).succeeded();

export async function getCommentsList({
  itemId,
  oldList = [],
  ...query
}: CommentsQuery): Promise<Paging<CommentRow>> {
  const { body } = await httpClient
    .get<Paging<CommentRow> | undefined>(url`/api/comment/item/${itemId}`)
    .query({ hidden: 0, pageNo: 1, pageSize: 10, sortBy: 'index', ...query });
  if (!body) return { total: 0, data: [], empty: true };
  return { ...body, data: [...oldList, ...(body.data ?? [])] };
}

export const getCommentsTags = (itemId: Id) =>
  httpClient.get<CommentTag[]>(url`/api/tags/limit`).query({ itemId, positiveMax: 7, negativeMax: 3 }).list();

export const getCommentsInfo = (itemId: Id) =>
  httpClient.get<CommentSummary>(url`/api/comment/summary/detail/${itemId}`).query({ hidden: 0 }).body();

export const getCommentBest = (itemId: Id) =>
  httpClient.get<Partial<CommentRow>>(url`/api/quorvel/comment/best`).query({ itemId }).body();

export const getVideoInfo = (videoId: Id) =>
  httpClient.get<ItemVideoInfo>(url`/api/quorvel/video/${videoId}`).body();

/** Stock and price in points of an item's variants. */
export const getIntegralStock = (itemId: Id) =>
  httpClient.get<{ skuId: number }[]>(url`/api/quorvel/exchange/integral/items/item/stock/${itemId}`).list();

/** The user's gift certificate for a variant. */
export const getArbitrageCertificate = (skuId: Id) =>
  httpClient.get(url`/api/quorvel/exchange/items/certificate/${skuId}`).then(({ body }) => body);

/** Resolves to whether the buyer has enough points. */
export const checkIntegral = (skuId: Id) =>
  httpClient.post(url`/api/quorvel/exchange/orders/integral/check/${skuId}`).succeeded();

/** Value-added services of a variant, in groups. They are optional, so a failed request resolves to an empty list. */
export async function getExtensionInfo(skuId: Id): Promise<ValueAddedOffer[][]> {
  try {
    const { body } = await httpClient.get<ValueAddedOffer[][]>(url`/api/quorvel/vas/strategies/sku/${skuId}`);
    return body ?? [];
  } catch {
    return [];
  }
}
