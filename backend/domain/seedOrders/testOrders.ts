/*
 * Fills a backend state with orders in many stages, such as unpaid, shipped, under return or
 * presold, by replaying the actions of buyer and seller at past times instead of writing the
 * resulting fields by hand. `createTestOrders` runs five groups, which build their orders through
 * `createOrderTimeline`. That function creates the order with the clock set back and returns a
 * chainable object whose steps run at once on the shared state. The steps of one order therefore
 * have to be written in the sequence in which they happened. A step that a domain function refuses
 * throws, and nothing here catches it.
 */
import type { BackendState } from '../../state';
import { findInvoiceTitle } from '../accounts/invoiceTitles';
import type { AfterSale, AfterSaleTimes } from '../afterSales/afterSale';
import {
  type AfterSaleApplication,
  applyForAfterSale,
  decideAfterSale,
  recordExternalStep,
} from '../afterSales/afterSaleActions';
import { findSku } from '../catalog/catalog';
import { TEST_ITEMS } from '../catalog/testItems';
import { getParcels } from '../ledger';
import { issueInvoice } from '../orders/invoices';
import type { Order } from '../orders/order';
import { cancelOrder, confirmReceipt, deleteOrder } from '../orders/orderChanges';
import { replyToReview, writeReview } from '../orders/writeReview';
import { DAY } from '../seededRandom';
import type { Installation } from '../shipping/parcel';
import { markAsPicked, shipOrder, type Waybill } from '../shipping/ship';
import { createPastOrder, forwardState, payOrder, rewindState, type SeedLine } from './pastOrders';

/** Orders of 13800000001 for special cases. The IDs of their lines are the order's ID with another digit. */
export const TEST_ORDERS = {
  unpaid: 800_101,
  paymentUnconfirmed: 800_102,
  paid: 800_103,
  picked: 800_104,
  sent: 800_105,
  twoParcels: 800_106,
  ownDelivery: 800_107,
  brandDelivery: 800_108,
  soonReceived: 800_109,
  received: 800_110,
  reviewed: 800_111,
  cancelled: 800_112,
  closed: 800_113,
  expired: 800_114,
  deleted: 800_115,

  refundRequested: 800_121,
  refundAgreed: 800_122,
  refundRejected: 800_123,
  refunded: 800_124,
  returnRequested: 800_125,
  returnAgreed: 800_126,
  returnRejected: 800_127,
  sentBack: 800_128,
  goodsAccepted: 800_129,
  goodsRejected: 800_130,
  returned: 800_131,
  refundOnlyRequested: 800_132,
  payoutRejected: 800_133,
  halfReturned: 800_134,

  depositDue: 800_141,
  depositPaid: 800_142,
  finalDue: 800_143,
  finalPaid: 800_144,
  finalMissed: 800_145,

  giftAndServices: 800_151,
  cardCodes: 800_152,
  pledge: 800_153,
  electronicInvoice: 800_154,
  mailedInvoice: 800_155,
  otherShop: 800_156,
  partnerShop: 800_157,
  elsewhere: 800_158,
} as const;

const SHOPPER = 1001;
/**
 * A SKU's ID is the item's ID plus two digits, so this picks variant 01: 17106 becomes 1710601.
 * Dividing by 100 and rounding down leads back to the item.
 */
const sku = (itemId: number) => itemId * 100 + 1;
/**
 * Two pieces, because `twoParcels` ships them one at a time and `halfReturned` sends back one and
 * keeps the other.
 */
const KETTLE: SeedLine[] = [{ skuId: sku(17106), quantity: 2 }];
const FRIDGE: SeedLine[] = [{ skuId: sku(10102), isInstall: true }];
const WASHER: SeedLine[] = [{ skuId: sku(11103), isInstall: true, cuts: { item: 15_000, platform: 8800 } }];
const HOOD: SeedLine[] = [{ skuId: sku(TEST_ITEMS.spendAndSave), cuts: { shop: 20_000, points: 500 } }];

/**
 * `sent` appends the order's last three digits, so orders that share this waybill still get
 * different numbers: order 800105 gets KJ2026001001105.
 */
const WAYBILL: Waybill = { carrier: 'KJSY', number: 'KJ2026001001' };

/**
 * Creates an order in the past, and returns functions that add the next steps. Their first parameter is how many days
 * ago the step happened.
 */
export function createOrderTimeline(
  state: BackendState,
  id: number,
  daysAgo: number,
  bought: SeedLine[],
  changes?: Parameters<typeof createPastOrder>[4],
  buyerId = SHOPPER,
) {
  const order = createPastOrder(rewindState(state, daysAgo), buyerId, id, bought, changes);
  // The latest after-sale request, shared by the steps below: `requestedRefund` sets it, `decided`
  // and `happened` act on it and change nothing while it is unset.
  let request: AfterSale | undefined;
  const timeline = {
    order,
    // Without arguments the payment happens at the age at which the order was created. A presale
    // order is paid twice, so `finalPaid` calls this for the deposit 6 days ago and again with 1
    // for the rest.
    paid(days = daysAgo, isConfirmed = true) {
      payOrder(forwardState(rewindState(state, days)), order, 'wechatpay-app', isConfirmed);
      return timeline;
    },
    // Runs `act` at once, as of `days` ago, and ignores its result. Domain functions that need
    // just the state and the order, such as `markAsPicked`, can be passed as they are; others need
    // a wrapper.
    did(days: number, act: (state: BackendState, order: Order) => unknown) {
      act(rewindState(state, days), order);
      return timeline;
    },
    // Leaving out `pieces` passes undefined on, which makes `shipOrder` fall back to everything
    // unsent. A second parcel of the same order needs another base number, since the suffix
    // depends on the order alone.
    sent: (days: number, waybill = WAYBILL, pieces?: Record<number, number>) =>
      timeline.did(days, (state) =>
        shipOrder(state, order, pieces, {
          ...waybill,
          number: waybill.number && `${waybill.number}${id % 1000}`,
        }),
      ),
    received: (days: number) => timeline.did(days, confirmReceipt),
    requestedRefund: (days: number, type: AfterSale['type'], more: Partial<AfterSaleApplication> = {}) =>
      timeline.did(days, (state) => {
        // `more` is spread last, so it can replace any of these defaults. Type 1 names no line and
        // concerns the order as a whole; the other types concern its first line.
        const application: AfterSaleApplication = {
          requestedBy: 'buyer',
          type,
          line: type === 1 ? undefined : order.lines[0],
          reason: type === 3 ? 4 : 2,
          note: '',
          images: [],
          ...more,
        };
        request = applyForAfterSale(state, order, application);
      }),
    /** The seller decides on the request. `action` is one of the names that `getAfterSalePermissions` returns. */
    decided: (days: number, action: string, refusal?: string) =>
      timeline.did(
        days,
        (state) => request && decideAfterSale(state, order, request, action, 'seller', refusal),
      ),
    happened: (days: number, ...times: (keyof AfterSaleTimes)[]) =>
      timeline.did(days, (state) => {
        for (const time of times) if (request) recordExternalStep(state, order, request, time);
      }),
  };
  return timeline;
}

/**
 * Both limits are days relative to the start of the backend, negative for the past: -1 and 2 mean
 * that the final payment opened a day before the start and closes 2 days after it. Without a
 * campaign for the presale item the promotion's ID is 0.
 */
const presaleOf = (state: BackendState, startsIn: number, endsIn: number) => ({
  promotionId:
    state.campaigns.find(({ coveredIds }) => coveredIds[0] === TEST_ITEMS.presale)?.promotion.id ?? 0,
  finalPaymentStartAt: state.startedAt + startsIn * DAY,
  finalPaymentEndAt: state.startedAt + endsIn * DAY,
  notifyMobile: '13800000001',
});

const PRESOLD: SeedLine[] = [
  { skuId: sku(TEST_ITEMS.presale), deposit: 20_000, isInstall: true, cuts: { item: 104_000 } },
];

/** An appointment for the installation, booked three days in advance. */
const createInstallation = ({ receiver }: Order, appointmentTime: number): Installation => ({
  bookedAt: appointmentTime - 3 * DAY,
  appointmentTime,
  appointmentRange: 2,
  receiveUserName: receiver.receiveUserName,
  mobile: receiver.mobile,
});

function orderedAndSent(state: BackendState) {
  const { unpaid, paymentUnconfirmed, paid, picked, sent, twoParcels, ownDelivery, brandDelivery } =
    TEST_ORDERS;
  createOrderTimeline(state, unpaid, 0.005, WASHER);
  createOrderTimeline(state, paymentUnconfirmed, 0.01, HOOD).paid(undefined, false);
  createOrderTimeline(state, paid, 0.5, WASHER, { note: '请在周末送货，谢谢' }).paid();
  createOrderTimeline(state, picked, 1, KETTLE).paid().did(0.5, markAsPicked);
  const { order } = createOrderTimeline(state, sent, 5, FRIDGE).paid().did(4, markAsPicked).sent(3);
  // Shipping books no installation, so the appointment is written onto the parcel afterwards.
  const [parcel] = getParcels(state.ledger, order.id);
  // An appointment for tomorrow was booked 3 days before it, thus 2 days ago, which is after the
  // parcel left 3 days ago.
  parcel.installation = createInstallation(order, state.startedAt + DAY);
  const three = createOrderTimeline(state, twoParcels, 6, [...KETTLE, ...HOOD, ...WASHER]).paid();
  // Lines are expected in the order of `bought`. One kettle goes into each parcel, the hood into
  // the second, and the washer stays unsent, so the order is partly shipped.
  const [kettle, hood] = three.order.lines;
  three
    .sent(4, WAYBILL, { [kettle.id]: 1 })
    .sent(3, { carrier: 'YHKD', number: 'YH77' }, { [kettle.id]: 1, [hood.id]: 1 });
  const own = createOrderTimeline(state, ownDelivery, 4, WASHER).paid();
  // Calls `shipOrder` directly because `sent` would append 107 to the number 9999.
  own.did(2, (state) => shipOrder(state, own.order, undefined, { carrier: 'TCPS', number: '9999' }));
  createOrderTimeline(state, brandDelivery, 4, FRIDGE)
    .paid()
    .sent(2, { carrier: 'QVXX', number: 'QV', remark: '由曜岑物流配送，送货前会与您电话联系' });
}

function receivedOrEnded(state: BackendState) {
  const { soonReceived, received, reviewed, cancelled, closed, expired, deleted } = TEST_ORDERS;
  createOrderTimeline(state, soonReceived, 9.5, KETTLE).paid().sent(8.5);
  createOrderTimeline(state, received, 20, [{ skuId: sku(TEST_ITEMS.reviewCashBack) }, ...KETTLE])
    .paid()
    .sent(19)
    .received(15);
  const { order } = createOrderTimeline(state, reviewed, 25, [{ skuId: sku(17102) }])
    .paid()
    .sent(24)
    .received(20);
  const shopper = state.people.find(({ id }) => id === SHOPPER);
  const [kettle] = order.lines;
  if (shopper)
    writeReview(rewindState(state, 18), shopper, kettle, {
      context: '包装很严实，用了几天很顺手，声音也不大。',
      images: [],
      tagIds: [1, 3],
    });
  replyToReview(rewindState(state, 17), kettle, '感谢您的认可！有任何使用问题，随时联系我们。');
  createOrderTimeline(state, cancelled, 3, HOOD).did(2.99, (state, one) => cancelOrder(state, one, 'buyer'));
  createOrderTimeline(state, closed, 3, WASHER).did(2.99, (state, one) => cancelOrder(state, one, 'seller'));
  // Gets no step after its creation, just like `unpaid`, so its age of 2 days has to make the
  // difference from that order's 7 minutes.
  createOrderTimeline(state, expired, 2, KETTLE);
  createOrderTimeline(state, deleted, 12, KETTLE).did(11, deleteOrder);
}

function sentBack(state: BackendState) {
  const { refundRequested, refundAgreed, refundRejected, refunded, returnRequested, returnAgreed } =
    TEST_ORDERS;
  const { returnRejected, sentBack: onItsWay, goodsAccepted, goodsRejected, returned } = TEST_ORDERS;
  const { refundOnlyRequested, payoutRejected, halfReturned } = TEST_ORDERS;
  // Type 1 is requested here before anything was shipped. While it is undecided, `shipOrder`
  // treats the lines it covers as not shippable.
  createOrderTimeline(state, refundRequested, 2, HOOD).paid().requestedRefund(1, 1);
  createOrderTimeline(state, refundAgreed, 3, HOOD)
    .paid()
    .requestedRefund(2, 1)
    .decided(1, 'refundApplyAgree');
  createOrderTimeline(state, refundRejected, 3, HOOD)
    .paid()
    .requestedRefund(2, 1)
    .decided(1, 'refundApplyReject', '商品已安排出库');
  // A refund takes two decisions: agreeing leaves the order where `refundAgreed` stops, and
  // 'refund' follows a day later.
  createOrderTimeline(state, refunded, 4, HOOD)
    .paid()
    .requestedRefund(3, 1)
    .decided(2, 'refundApplyAgree')
    .decided(1, 'refund');

  // Received 11 days ago, so requests added to this have to be more recent than that.
  const atHome = (id: number) => createOrderTimeline(state, id, 16, WASHER).paid().sent(15).received(11);
  // Ends 7 days ago, so callers continue with day 6, while `returnAgreed` adds nothing.
  const agreed = (id: number) =>
    atHome(id)
      .requestedRefund(9, 3, { note: '滚筒有异响', quantity: 1 })
      .decided(8, 'returnApplyAgree')
      .happened(7, 'quorvelAgreedAt');
  atHome(returnRequested).requestedRefund(9, 3);
  agreed(returnAgreed);
  const [{ skuId }] = WASHER;
  const pictures = findSku(state.catalog, skuId).goods.skus.map(({ image }) => image);
  atHome(returnRejected)
    .requestedRefund(9, 3, { note: '用了三天，脱水时整台机器都在跳', images: pictures })
    .decided(8, 'returnApplyReject', '商品已使用，影响二次销售');
  agreed(onItsWay).happened(6, 'buyerReturnedAt');
  agreed(goodsAccepted).happened(6, 'buyerReturnedAt').happened(3, 'sellerConfirmedAt');
  agreed(goodsRejected).happened(6, 'buyerReturnedAt').happened(3, 'sellerRejectConfirmedAt');
  agreed(returned).happened(6, 'buyerReturnedAt').happened(3, 'sellerConfirmedAt').decided(2, 'refund');
  atHome(refundOnlyRequested).requestedRefund(5, 2, { reason: 15, fee: 10_000, note: '降价了' });
  atHome(payoutRejected)
    .requestedRefund(9, 2, { reason: 15, fee: 10_000 })
    .decided(8, 'refundApplyAgree')
    .happened(7, 'quorvelAgreedAt', 'payoutRejectedAt');
  // One of two kettles is returned and the other is kept. The three external steps share day 10
  // and come before the refund on day 9.
  createOrderTimeline(state, halfReturned, 18, KETTLE)
    .paid()
    .sent(17)
    .received(14)
    .requestedRefund(12, 3, { quantity: 1 })
    .decided(11, 'returnApplyAgree')
    .happened(10, 'quorvelAgreedAt', 'buyerReturnedAt', 'sellerConfirmedAt')
    .decided(9, 'refund');
}

/**
 * The orders differ in where today lies relative to the window for the final payment: it opens in
 * 2 days, is open now, or closed 3 days ago with just the deposit paid.
 */
function presold(state: BackendState) {
  const { depositDue, depositPaid, finalDue, finalPaid, finalMissed } = TEST_ORDERS;
  createOrderTimeline(state, depositDue, 0.004, PRESOLD, { presale: presaleOf(state, 2, 5) });
  createOrderTimeline(state, depositPaid, 0.5, PRESOLD, { presale: presaleOf(state, 2, 5) }).paid();
  createOrderTimeline(state, finalDue, 4, PRESOLD, { presale: presaleOf(state, -1, 2) }).paid();
  // The second payment is 1 day old and so falls into the window, which opened 3 days ago and
  // closes in half a day.
  createOrderTimeline(state, finalPaid, 6, PRESOLD, { presale: presaleOf(state, -3, 0.5) })
    .paid()
    .paid(1);
  createOrderTimeline(state, finalMissed, 9, PRESOLD, { presale: presaleOf(state, -6, -3) }).paid();
}

function specialGoods(state: BackendState) {
  const { giftAndServices, cardCodes, pledge, electronicInvoice, mailedInvoice } = TEST_ORDERS;
  const { otherShop, partnerShop, elsewhere } = TEST_ORDERS;
  // The title is cloned, so that a later change to the stored title doesn't alter the order, nor
  // the other way round.
  const invoice = (id: number) => ({
    invoice: structuredClone(findInvoiceTitle(state.invoiceTitles, SHOPPER, id)),
  });
  createOrderTimeline(state, giftAndServices, 7, [
    { ...FRIDGE[0], services: [9020101, 9020201], gift: sku(90101) },
  ])
    .paid()
    .sent(5);
  createOrderTimeline(state, cardCodes, 2, [{ skuId: sku(TEST_ITEMS.cardCodes), quantity: 2 }]).paid();
  createOrderTimeline(state, pledge, 12, [{ skuId: sku(TEST_ITEMS.pledgeEnded) }]).paid();
  createOrderTimeline(state, electronicInvoice, 14, KETTLE, invoice(601))
    .paid()
    .sent(13)
    .received(10)
    .did(9, issueInvoice);
  createOrderTimeline(state, mailedInvoice, 14, WASHER, invoice(603))
    .paid()
    .sent(13)
    .received(10)
    .did(9, (state, order) => issueInvoice(state, order, { carrier: 'YHKD', number: 'YH2026900155' }));
  const byStore = (itemId: number): SeedLine[] => [{ skuId: sku(itemId), isShippedByStore: true }];
  createOrderTimeline(state, otherShop, 3, byStore(TEST_ITEMS.otherShop), {
    shopId: 2,
    ...invoice(602),
  }).paid();
  createOrderTimeline(state, partnerShop, 3, [...byStore(17106), ...FRIDGE], {
    shopId: 57,
    isInPartnerShop: true,
    ...invoice(601),
  }).paid();
  // With an external order, `matchesOrderNumber` compares just this platform and number, so 800158
  // doesn't match the order there.
  const foreign = createOrderTimeline(state, elsewhere, 14, [...WASHER, ...KETTLE], {
    externalOrder: { platform: 'SUNINGPOP', number: 'SN20260001' },
  }).paid();
  const [washer, kettle] = foreign.order.lines;
  foreign
    .sent(13, { carrier: 'JD', number: 'JD2026' }, { [washer.id]: 1 })
    .sent(12, { carrier: 'SF', number: 'SF2026' }, { [kettle.id]: 2 })
    .received(10);
  // The washer was shipped first and is expected first in the list. The installation has to be on
  // its parcel, because the kettles aren't marked for installation and `toInstallOrders` would
  // list nothing for them.
  const [heavy] = getParcels(state.ledger, elsewhere);
  heavy.installation = {
    ...createInstallation(foreign.order, state.startedAt - 9 * DAY),
    doneAt: state.startedAt - 9 * DAY,
  };
}

export function createTestOrders(state: BackendState) {
  for (const write of [orderedAndSent, receivedOrEnded, sentBack, presold, specialGoods]) write(state);
}
