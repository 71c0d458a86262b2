/*
 * Reduces the responses for a shop's orders and refunds, using the same order and line shapes as
 * the buyer's endpoints. `sold` covers the order list and detail, and the refund entries build on
 * `orderLine` directly. Most actions use `emptyBody`, but the two return requests keep the fields
 * of `refundApplied`. `index.ts` spreads this table after `orders`, so a key in both would take
 * its transform from here.
 */
import { attributeValues, operations, orderDetail, orderLine, refundApplied } from './orderFields';
import { arrayOf, emptyBody, pagedListOf, pickFields, type Transform, truthyValue } from './transforms';

/**
 * `names` adds fields to each line and `head` lists those of the `shopOrder` record, so the two
 * strings must not be swapped. The list passes many line fields, such as `paidFee` and
 * `commissionStatus`, while the detail passes an empty string and gets only the common ones. In
 * both, `skuAttrs` is reduced to `attrVal`.
 */
const sold = (names: string, head: string) =>
  orderDetail('orderRemarks', {
    shopOrder: pickFields(head, { extra: pickFields('shipmentCorpCode shipmentSerialNo') }),
    line: orderLine(names, { skuAttrs: attributeValues }),
  });

/** Endpoints for the orders of a partner shop. */
export const sellerOrders: Record<string, Transform> = {
  'GET /api/quorvel/seller/order/paging': pagedListOf(
    sold(
      'paidFee fee depositFee sign source paymentFee paymentStatus commissionStatus',
      'id buyerName channel status fee depositFee dispatchedGlobalDiscount createdAt origin refererType',
    ),
  ),
  'GET /api/quorvel/seller/order/:id/detail': sold(
    '',
    'id shopId status channel buyerName createdAt fee discount integral diffFee depositFee buyerNote',
  ),
  'POST /api/quorvel/seller/order/return': refundApplied,
  'POST /api/quorvel/seller/order/return/confirmed': refundApplied,
  'PUT /api/quorvel/seller/refund/:id/cancel': emptyBody,
  'PUT /api/quorvel/seller/refund/:id/pre': emptyBody,
  'PUT /api/quorvel/seller/refund/:id/agree': emptyBody,
  'PUT /api/quorvel/seller/refund/:id/reject': emptyBody,
  'PUT /api/quorvel/seller/return/:id/agree': emptyBody,
  'PUT /api/quorvel/seller/return/:id/reject': emptyBody,
  'POST /api/quorvel/order/remark': truthyValue,
  'POST /api/quorvel/seller/order/cancel': emptyBody,
  'POST /api/quorvel/seller/ship': emptyBody,
  'GET /api/order/allocation': pickFields(
    `id originFee skuGoodsDiscount skuOrderDiscount skuPlatformDiscount skuIntegralDiscount skuDiffFee paidFee
     quantity price`,
  ),
  'PUT /api/quorvel/order/:id/modify-price': emptyBody,
  'GET /api/quorvel/seller/refund/paging': pagedListOf(
    pickFields('refundRebateInfo', {
      afterSale: pickFields('id buyerName type status createdAt fee paymentFee reasonType refererType'),
      operations,
      skuOrders: arrayOf(
        orderLine('fee source sign paymentFee quorvelSkuRefundCommissionInfo', { skuAttrs: attributeValues }),
      ),
    }),
  ),
  'GET /api/quorvel/seller/refund/:id/detail': pickFields(
    'afterSaleDetail afterSaleTimeRecord refundRebateInfo',
    {
      afterSale: pickFields('id type source status fee reasonType createdAt extra'),
      skuOrderList: arrayOf(orderLine('', { skuAttrs: attributeValues })),
      shopOrder: pickFields('id fee'),
      operations,
    },
  ),
};
