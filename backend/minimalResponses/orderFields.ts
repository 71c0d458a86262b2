/*
 * Builds the order shapes that the buyer's and the seller's endpoints share. `orderDetail`
 * assembles a whole order from fixed parts plus what its caller passes, and `orderLine` makes the
 * line that callers hand to it as `line`. The smaller shapes are also exported for refunds and
 * promotions, so a change here reaches several endpoint tables.
 */
import { arrayOf, pickFields, type Transform } from './transforms';

export const operations = arrayOf(pickFields('text operator'));
/**
 * Picks `attrVal`. Some refund and detail endpoints pick `attrValue` instead, so the two are not
 * interchangeable.
 */
export const attributeValues = arrayOf(pickFields('attrVal'));
const receivers = arrayOf(
  pickFields({
    receiverInfo: pickFields(
      `receiveUserName mobile phone province provinceId city cityId region regionId street streetId detail
       postcode`,
    ),
  }),
);

/**
 * Used under `invoice` in an order, but directly on each element of `invoices` in the refund
 * preview.
 */
export const invoiceTitle = pickFields('title', {
  detail: pickFields(
    `type titleType taxRegisterNo companyName registerAddress registerPhone registerBank bankAccount
     receiveUserName mobile phone province city region detail detailAddress`,
  ),
});
const invoices = arrayOf(
  pickFields({ invoice: invoiceTitle, quorvelInvoices: arrayOf(pickFields('image')) }),
);

export const presale = pickFields({ behaviorParams: pickFields('skuWithPresaleTimeInfo') });

/** Fields that order lines have in all endpoints. `names` and `attributes` add those of a single endpoint. */
export const orderLine = (names: string, attributes: Record<string, Transform>) =>
  pickFields(`id itemId itemName skuId skuImage originFee quantity ${names}`, {
    extra: pickFields('itemType isInstall isGift giftSkuId commentRefundFee outFrom'),
    ...attributes,
  });

const ORDER = `shopOrderOperations autoCancelTime shipAt confirmAt commentAt isPresale isDepositPay isFinalPay
  dispatchedGlobalDiscount totalDiscountOfSkuOrders`;

/** An order in the buyer's or the seller's view. `names` and `parts` contain the fields in which they differ. */
export const orderDetail = (
  names: string,
  parts: { shopOrder: Transform; line: Transform } & Record<string, Transform>,
) => {
  // `line` is taken out because it belongs deep in the response as `skuOrder`. Left in `others`,
  // it would become a top-level field named `line`.
  const { line: skuOrder, ...others } = parts;
  const payment = pickFields('status stage channel paidAt paySerialNo');
  // `others` comes last, so a part named like a fixed field, such as `payment`, replaces that
  // field's transform. `shopOrder` also arrives this way.
  return pickFields(`${ORDER} ${names}`, {
    quorvelSkuOrderAndOperationReforms: arrayOf(
      pickFields('shipment', {
        skuOrderAndOperations: arrayOf(
          pickFields('canFirstComment quorvelWorkOrder quorvelSkuCommissionInfo', {
            skuOrder,
            skuOrderOperations: operations,
            sku: pickFields('id itemId price'),
          }),
        ),
      }),
    ),
    orderReceiverInfos: receivers,
    payment,
    payments: arrayOf(payment),
    invoices,
    preSalePromotion: presale,
    ...others,
  });
};

export const refundApplied = pickFields('isCommentOrder invoiceBackStatus');
