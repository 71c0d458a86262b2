import { list, row, type Say } from './say';

export const operations = list(row('text operator'));
export const values = list(row('attrVal'));
const receivers = list(
  row({
    receiverInfo: row(
      `receiveUserName mobile phone province provinceId city cityId region regionId street streetId detail
       postcode`,
    ),
  }),
);

export const invoiceTitle = row('title', {
  detail: row(
    `type titleType taxRegisterNo companyName registerAddress registerPhone registerBank bankAccount
     receiveUserName mobile phone province city region detail detailAddress`,
  ),
});
const invoices = list(row({ invoice: invoiceTitle, quorvelInvoices: list(row('image')) }));

export const presale = row({ behaviorParams: row('skuWithPresaleTimeInfo') });

/** What every record of a line has in common; each call has its own way to say the line's attributes. */
export const line = (names: string, attributes: Record<string, Say>) =>
  row(`id itemId itemName skuId skuImage originFee quantity ${names}`, {
    extra: row('itemType isInstall isGift giftSkuId commentRefundFee outFrom'),
    ...attributes,
  });

const ORDER = `shopOrderOperations autoCancelTime shipAt confirmAt commentAt isPresale isDepositPay isFinalPay
  dispatchedGlobalDiscount totalDiscountOfSkuOrders`;

/** An order as the shopper and as the shop get it: they differ in the order's head, its lines and a few fields more. */
export const order = (names: string, parts: { shopOrder: Say; line: Say } & Record<string, Say>) => {
  const { line: skuOrder, ...others } = parts;
  const payment = row('status stage channel paidAt paySerialNo');
  return row(`${ORDER} ${names}`, {
    quorvelSkuOrderAndOperationReforms: list(
      row('shipment', {
        skuOrderAndOperations: list(
          row('canFirstComment quorvelWorkOrder quorvelSkuCommissionInfo', {
            skuOrder,
            skuOrderOperations: operations,
            sku: row('id itemId price'),
          }),
        ),
      }),
    ),
    orderReceiverInfos: receivers,
    payment,
    payments: list(payment),
    invoices,
    preSalePromotion: presale,
    ...others,
  });
};

export const applied = row('isCommentOrder invoiceBackStatus');
