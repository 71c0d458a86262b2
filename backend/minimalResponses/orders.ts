/*
 * Reduces the responses for a buyer's orders, refunds, shipments and comments. `bought` fills the
 * shared `orderDetail` with the buyer's fields, and the constants after it describe shapes that
 * occur in several endpoints. The table combines them by method and route pattern. Endpoints that
 * only report success use `truthyValue` or `emptyBody` instead of picking fields.
 */
import {
  attributeValues,
  invoiceTitle,
  operations,
  orderDetail,
  orderLine,
  refundApplied,
} from './orderFields';
import {
  arrayOf,
  emptyBody,
  jsonAsRecord,
  pagedListOf,
  pickFields,
  type Transform,
  truthyValue,
} from './transforms';

/**
 * The order head in the buyer's view, used by both the order list and the order detail. The refund
 * endpoints need only the `id` and pick that themselves.
 */
const shopOrder = pickFields(
  `id shopId shopName status type orderType fee originFee discount shipFee integral diffFee depositFee hasRefund
   buyerNote createdAt updatedAt`,
  {
    extra: pickFields(
      'itemType shipmentAutoConfirmAt buyerDelayInfo shipmentCorpCode shipmentSerialNo showSearchButton',
    ),
  },
);

const BOUGHT = 'fee paidFee status commented shopId shopName source sign';
/**
 * Only the attributes of the lines differ between the two callers. The order list passes `() =>
 * []`, which ignores its input, so `skuAttrs` becomes an empty list there and the attributes come
 * from `skuAttributes`, which goes through `jsonAsRecord`. The order detail passes a transform
 * that picks `attrValue` from `skuAttrs`.
 */
const bought = (attributes: Record<string, Transform>) =>
  orderDetail('globalPromotionId shopPhoneNumber', { shopOrder, line: orderLine(BOUGHT, attributes) });

/**
 * One shape for three preview endpoints, including the seller's, which is why that key is in this
 * table and not in `sellerOrders`. The empty string adds no names to those that `orderLine` has
 * already.
 */
const refundPreview = pickFields('maxCanRefundFee maxRefundQuantity', {
  skuOrderList: arrayOf(orderLine('', { skuAttrs: attributeValues })),
  invoices: arrayOf(invoiceTitle),
  shopOrder: pickFields('id'),
  orderOperations: operations,
});

/**
 * Steps have the same two fields for parcels and installations. The constant is used as a
 * shorthand key, so its name is also the response field.
 */
const steps = arrayOf(pickFields('desc time'));
const route = pickFields('state', { steps });
/**
 * Serves three places: `install` in a track, `installInfoTracks` in the order's shipments, and the
 * installation endpoint itself, where it is the whole response.
 */
const installations = arrayOf(
  pickFields('installOrderNo itemName quantity company contact mobile', { steps }),
);
/**
 * The lookup by serial number returns one track and the lookup by order a list of them.
 */
const track = pickFields('shipmentCorpCode shipmentSerialNo', {
  express: pickFields({ steps }),
  install: installations,
});

/**
 * Replies have the same shape as the comment they belong to, so this one transform covers the
 * order comments and the replies endpoint.
 */
const comment = pickFields(
  `id parentId belongUserType createdAt userName userAvatar describe express service context canAddComment shopName`,
  {
    images: arrayOf(pickFields('url')),
    commentTags: arrayOf(pickFields('id tagName')),
    extra: pickFields('days'),
  },
);

export const orders: Record<string, Transform> = {
  'GET /api/quorvel/buyer/order/paging': pagedListOf(
    bought({ skuAttrs: () => [], skuAttributes: jsonAsRecord(attributeValues) }),
  ),
  'GET /api/quorvel/order/:id/detail': bought({ skuAttrs: arrayOf(pickFields('attrValue')) }),
  'GET /api/quorvel/order/count': pickFields(
    'waitPay waitDelivery waitReceipt waitCommentSku commentedSku auditRetailer',
  ),
  'POST /api/quorvel/buyer/order/cancel': truthyValue,
  'POST /api/buyer/confirm': truthyValue,
  'PUT /api/buyer/:id/delay': truthyValue,
  'GET /api/quorvel/order/pay/refresh': emptyBody,
  'POST /api/quorvel/buyer/order/delete': emptyBody,
  'GET /api/quorvel/buyer/order/receiver-infos': truthyValue,
  'POST /api/quorvel/buyer/order/receiver-infos/:id': truthyValue,

  'GET /api/refund/preview': refundPreview,
  'GET /api/quorvel/refund/preview': refundPreview,
  'GET /api/quorvel/seller/refund/preview': refundPreview,
  'POST /api/buyer/order/refund': refundApplied,
  'POST /api/quorvel/buyer/order/return': refundApplied,
  'POST /api/quorvel/buyer/order/return/confirmed': refundApplied,
  'GET /api/quorvel/comment/refund/apply/check': truthyValue,
  'GET /api/quorvel/customer/invoiceBack/getInvoiceBackAddress': pickFields(
    'receiverName receiverMobile receiverAddress',
  ),
  'GET /api/buyer/refund/paging': pagedListOf(
    pickFields('dispatchedGlobalDiscount', {
      afterSale: pickFields('id status'),
      operations: arrayOf(pickFields('text')),
      skuOrders: arrayOf(
        pickFields('id itemId itemName skuAttr skuImage fee originFee quantity status type shopName'),
      ),
    }),
  ),
  'GET /api/buyer/refund/:id/detail': pickFields('afterSaleDetail afterSaleTimeRecord', {
    afterSale: pickFields('id type source orderType status fee reasonType createdAt extra'),
    skuOrderList: arrayOf(orderLine('source', { skuAttrs: arrayOf(pickFields('attrValue')) })),
    shopOrder: pickFields('id'),
    operations,
  }),
  'PUT /api/buyer/refund/:id/cancel': emptyBody,

  'GET /api/quorvel/express/top': (shipment) => {
    // Moves `lastStep` from inside `orderExpressTrack` to the top level, next to the reduced
    // track. For example, `{ orderId: 7, orderExpressTrack: { state: 3, lastStep: s } }` gives
    // `orderId` 7, a track with `state` 3, and `lastStep: s`. The cast checks nothing at run time:
    // `orderExpressTrack` has to be present, because reading `lastStep` of undefined throws.
    const { orderExpressTrack, ...rest } = shipment as { orderExpressTrack: { lastStep: object } };
    return {
      ...(pickFields('orderId images')(rest) as object),
      orderExpressTrack: pickFields('state')(orderExpressTrack),
      lastStep: orderExpressTrack.lastStep,
    };
  },
  'GET /api/quorvel/order/express': pickFields({
    shipments: arrayOf(
      pickFields('shipmentCorpCode shipmentCorpName shipmentSerialNo skuInfos', {
        expressTracks: arrayOf(
          pickFields('shipmentCorpCode shipmentCorpName shipmentSerialNo state', { steps }),
        ),
        installInfoTracks: installations,
        extra: pickFields('installInfo remark'),
      }),
    ),
    skuOrders: arrayOf(orderLine('source', { skuAttrs: attributeValues })),
    items: arrayOf(pickFields('id name mainImage')),
  }),
  'GET /api/quorvel/express': route,
  'GET /api/quorvel/quorvelLogisticExpress': route,
  'GET /api/quorvel/expressBySN': track,
  'GET /api/quorvel/expressByOrder': arrayOf(track),
  'GET /api/quorvel/install/info/:id': installations,
  'GET /api/express-companies/list': arrayOf(pickFields('code name')),

  'GET /api/quorvel/comment/order/paging': pagedListOf(
    pickFields('canAddComment', {
      skuOrder: pickFields('id itemId itemName skuImage originFee quantity shopId shopName', {
        skuAttrs: attributeValues,
      }),
      orderCommentWithReply: pickFields({ comment, replies: arrayOf(comment) }),
    }),
  ),
  'GET /api/quorvel/comment/replies': arrayOf(comment),
  'POST /api/comment': truthyValue,
  'PUT /api/buyer/comment/status/update': emptyBody,
  'POST /api/quorvel/order/extract/send-sms': emptyBody,
  'POST /api/quorvel/order/extract/verify-sms': emptyBody,
};
