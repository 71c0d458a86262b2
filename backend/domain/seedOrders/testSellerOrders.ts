/*
 * Adds orders at one partner shop, so that the seller's side has cases in different stages. It
 * reuses `createOrderTimeline` through a local helper that fixes the shop and the buyer, and it
 * stops several orders right before a decision of the seller.
 */
import type { BackendState } from '../../state';
import { findInvoiceTitle } from '../accounts/invoiceTitles';
import { issueInvoice } from '../orders/invoices';
import type { SeedLine } from './pastOrders';
import { createOrderTimeline } from './testOrders';

/** Orders of 13800000017 at the partner shop of 13800000005, for each decision that a seller can make. */
export const TEST_SELLER_ORDERS = {
  unpaid: 800_201,
  toShip: 800_202,
  sent: 800_203,
  received: 800_204,
  refundRequested: 800_211,
  returnRequested: 800_212,
  refundOnlyRequested: 800_213,
  returnRejected: 800_214,
  refunded: 800_215,
  goodsAccepted: 800_216,
} as const;

const SHOP = 57;
const CUSTOMER = 1017;
const COMPANY = 1001;

/**
 * The SKU is variant 01 of item 17106, the same kettle as in the shopper's orders, but marked as
 * shipped by the store.
 */
const kettles: SeedLine[] = [{ skuId: 1_710_601, quantity: 2, isShippedByStore: true }];
const fridge: SeedLine = { skuId: 1_010_201, isInstall: true };

export function createTestSellerOrders(state: BackendState) {
  // `changes` is spread after the shop's fields, so it adds a note or an invoice and could also
  // replace the shop.
  const sold = (id: number, began: number, bought: SeedLine[], changes = {}) =>
    createOrderTimeline(
      state,
      id,
      began,
      bought,
      { shopId: SHOP, isInPartnerShop: true, ...changes },
      CUSTOMER,
    );
  // Received 11 days ago; the requests below follow at 9 or 8 days.
  const atHome = (id: number) => sold(id, 16, kettles).paid().sent(15).received(11);

  sold(TEST_SELLER_ORDERS.unpaid, 0.005, [{ ...kettles[0], cuts: { item: 1000, platform: 2000 } }, fridge]);
  sold(TEST_SELLER_ORDERS.toShip, 1, [{ ...kettles[0], gift: 9_010_101 }, fridge], {
    note: '送货前请电话联系',
  }).paid();
  sold(TEST_SELLER_ORDERS.sent, 4, kettles).paid().sent(2);
  // The title is looked up under the company's ID, not under that of the customer who buys.
  sold(TEST_SELLER_ORDERS.received, 20, kettles, {
    invoice: structuredClone(findInvoiceTitle(state.invoiceTitles, COMPANY, 603)),
  })
    .paid()
    .sent(19)
    .received(15)
    .did(14, (state, order) => issueInvoice(state, order, { carrier: 'YHKD', number: 'YH2026900204' }));

  const { refundRequested, returnRequested, refundOnlyRequested, returnRejected, refunded, goodsAccepted } =
    TEST_SELLER_ORDERS;
  sold(refundRequested, 2, kettles).paid().requestedRefund(1, 1, { note: '地址填错了' });
  atHome(returnRequested).requestedRefund(9, 3, { note: '煮饭夹生', quantity: 1 });
  atHome(refundOnlyRequested).requestedRefund(8, 2, { reason: 15, fee: 3000, note: '降价了' });
  atHome(returnRejected).requestedRefund(9, 3).decided(8, 'returnApplyReject', '商品已使用，影响二次销售');
  sold(refunded, 5, kettles).paid().requestedRefund(4, 1).decided(3, 'refundApplyAgree').decided(2, 'refund');
  // Ends with the goods accepted and adds no 'refund' decision.
  atHome(goodsAccepted)
    .requestedRefund(9, 3)
    .decided(8, 'returnApplyAgree')
    .happened(6, 'buyerReturnedAt')
    .happened(3, 'sellerConfirmedAt');
}
