/*
 * Describes the reduced answers for a shop's orders and refunds. `sold` combines the shared
 * `order` and `line` shapes for the order list and the order detail, while the refund entries use
 * `line` directly. Most actions answer with `done`, so their result is undefined. A remark answers
 * with `yes`, which turns true into `[1]`, another truthy value into true, and leaves a falsy
 * value as it is.
 */
import { applied, line, operations, order, values } from './order';
import { done, list, page, row, type Say, yes } from './say';

/**
 * `names` extends the order's lines and `head` lists the fields of `shopOrder`. With empty
 * `names`, as in the detail, a line keeps its seven common fields plus `extra` and `skuAttrs`.
 */
const sold = (names: string, head: string) =>
  order('orderRemarks', {
    shopOrder: row(head, { extra: row('shipmentCorpCode shipmentSerialNo') }),
    line: line(names, { skuAttrs: values }),
  });

/** What a shop sees of its orders. */
export const sales: Record<string, Say> = {
  'GET /api/quorvel/seller/order/paging': page(
    sold(
      'paidFee fee depositFee sign source paymentFee paymentStatus commissionStatus',
      'id buyerName channel status fee depositFee dispatchedGlobalDiscount createdAt origin refererType',
    ),
  ),
  'GET /api/quorvel/seller/order/:id/detail': sold(
    '',
    'id shopId status channel buyerName createdAt fee discount integral diffFee depositFee buyerNote',
  ),
  'POST /api/quorvel/seller/order/return': applied,
  'POST /api/quorvel/seller/order/return/confirmed': applied,
  'PUT /api/quorvel/seller/refund/:id/cancel': done,
  'PUT /api/quorvel/seller/refund/:id/pre': done,
  'PUT /api/quorvel/seller/refund/:id/agree': done,
  'PUT /api/quorvel/seller/refund/:id/reject': done,
  'PUT /api/quorvel/seller/return/:id/agree': done,
  'PUT /api/quorvel/seller/return/:id/reject': done,
  'POST /api/quorvel/order/remark': yes,
  'POST /api/quorvel/seller/order/cancel': done,
  'POST /api/quorvel/seller/ship': done,
  'GET /api/order/allocation': row(
    `id originFee skuGoodsDiscount skuOrderDiscount skuPlatformDiscount skuIntegralDiscount skuDiffFee paidFee
     quantity price`,
  ),
  'PUT /api/quorvel/order/:id/modify-price': done,
  'GET /api/quorvel/seller/refund/paging': page(
    row('refundRebateInfo', {
      afterSale: row('id buyerName type status createdAt fee paymentFee reasonType refererType'),
      operations,
      skuOrders: list(
        line('fee source sign paymentFee quorvelSkuRefundCommissionInfo', { skuAttrs: values }),
      ),
    }),
  ),
  'GET /api/quorvel/seller/refund/:id/detail': row('afterSaleDetail afterSaleTimeRecord refundRebateInfo', {
    afterSale: row('id type source status fee reasonType createdAt extra'),
    skuOrderList: list(line('', { skuAttrs: values })),
    shopOrder: row('id fee'),
    operations,
  }),
};
