import { applied, invoiceTitle, line, operations, order, values } from './order';
import { done, list, page, parsed, row, type Say, yes } from './say';

const shopOrder = row(
  `id shopId shopName status type orderType fee originFee discount shipFee integral diffFee depositFee hasRefund
   buyerNote createdAt updatedAt`,
  {
    extra: row(
      'itemType shipmentAutoConfirmAt buyerDelayInfo shipmentCorpCode shipmentSerialNo showSearchButton',
    ),
  },
);

const BOUGHT = 'fee paidFee status commented shopId shopName source sign';
const bought = (attributes: Record<string, Say>) =>
  order('globalPromotionId shopPhoneNumber', { shopOrder, line: line(BOUGHT, attributes) });

const refundPreview = row('maxCanRefundFee maxRefundQuantity', {
  skuOrderList: list(line('', { skuAttrs: values })),
  invoices: list(invoiceTitle),
  shopOrder: row('id'),
  orderOperations: operations,
});

const steps = list(row('desc time'));
const route = row('state', { steps });
const installations = list(row('installOrderNo itemName quantity company contact mobile', { steps }));
const track = row('shipmentCorpCode shipmentSerialNo', {
  express: row({ steps }),
  install: installations,
});

const comment = row(
  `id parentId belongUserType createdAt userName userAvatar describe express service context canAddComment shopName`,
  { images: list(row('url')), commentTags: list(row('id tagName')), extra: row('days') },
);

export const orders: Record<string, Say> = {
  'GET /api/quorvel/buyer/order/paging': page(bought({ skuAttrs: () => [], skuAttributes: parsed(values) })),
  'GET /api/quorvel/order/:id/detail': bought({ skuAttrs: list(row('attrValue')) }),
  'GET /api/quorvel/order/count': row(
    'waitPay waitDelivery waitReceipt waitCommentSku commentedSku auditRetailer',
  ),
  'POST /api/quorvel/buyer/order/cancel': yes,
  'POST /api/buyer/confirm': yes,
  'PUT /api/buyer/:id/delay': yes,
  'GET /api/quorvel/order/pay/refresh': done,
  'POST /api/quorvel/buyer/order/delete': done,
  'GET /api/quorvel/buyer/order/receiver-infos': yes,
  'POST /api/quorvel/buyer/order/receiver-infos/:id': yes,

  'GET /api/refund/preview': refundPreview,
  'GET /api/quorvel/refund/preview': refundPreview,
  'GET /api/quorvel/seller/refund/preview': refundPreview,
  'POST /api/buyer/order/refund': applied,
  'POST /api/quorvel/buyer/order/return': applied,
  'POST /api/quorvel/buyer/order/return/confirmed': applied,
  'GET /api/quorvel/comment/refund/apply/check': yes,
  'GET /api/quorvel/customer/invoiceBack/getInvoiceBackAddress': row(
    'receiverName receiverMobile receiverAddress',
  ),
  'GET /api/buyer/refund/paging': page(
    row('dispatchedGlobalDiscount', {
      afterSale: row('id status'),
      operations: list(row('text')),
      skuOrders: list(row('id itemId itemName skuAttr skuImage fee originFee quantity status type shopName')),
    }),
  ),
  'GET /api/buyer/refund/:id/detail': row('afterSaleDetail afterSaleTimeRecord', {
    afterSale: row('id type source orderType status fee reasonType createdAt extra'),
    skuOrderList: list(line('source', { skuAttrs: list(row('attrValue')) })),
    shopOrder: row('id'),
    operations,
  }),
  'PUT /api/buyer/refund/:id/cancel': done,

  'GET /api/quorvel/express/top': (shipment) => {
    const { orderExpressTrack, ...rest } = shipment as { orderExpressTrack: { lastStep: object } };
    return {
      ...(row('orderId images')(rest) as object),
      orderExpressTrack: row('state')(orderExpressTrack),
      lastStep: orderExpressTrack.lastStep,
    };
  },
  'GET /api/quorvel/order/express': row({
    shipments: list(
      row('shipmentCorpCode shipmentCorpName shipmentSerialNo skuInfos', {
        expressTracks: list(row('shipmentCorpCode shipmentCorpName shipmentSerialNo state', { steps })),
        installInfoTracks: installations,
        extra: row('installInfo remark'),
      }),
    ),
    skuOrders: list(line('source', { skuAttrs: values })),
    items: list(row('id name mainImage')),
  }),
  'GET /api/quorvel/express': route,
  'GET /api/quorvel/quorvelLogisticExpress': route,
  'GET /api/quorvel/expressBySN': track,
  'GET /api/quorvel/expressByOrder': list(track),
  'GET /api/quorvel/install/info/:id': installations,
  'GET /api/express-companies/list': list(row('code name')),

  'GET /api/quorvel/comment/order/paging': page(
    row('canAddComment', {
      skuOrder: row('id itemId itemName skuImage originFee quantity shopId shopName', { skuAttrs: values }),
      orderCommentWithReply: row({ comment, replies: list(comment) }),
    }),
  ),
  'GET /api/quorvel/comment/replies': list(comment),
  'POST /api/comment': yes,
  'PUT /api/buyer/comment/status/update': done,
  'POST /api/quorvel/order/extract/send-sms': done,
  'POST /api/quorvel/order/extract/verify-sms': done,
};
