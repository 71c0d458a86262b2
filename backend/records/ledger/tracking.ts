/*
 * Tells where parcels, installations and mailed invoices are. No route is stored: the steps are
 * worked out on each call from the time of sending, the mall's clock and the arrival, so the same
 * parcel shows more steps as time passes. routeOf serves both the order's own view, through
 * expressOf and shipmentOf, and the view by parcel number in shipmentTrackOf.
 */
import type { InstallOrder, OrderExpress, RouteStep, Shipment, ShipmentTrack } from 'app/records/shipment';
import type { MallState } from '../../state';
import { goodsById, skuById } from '../catalogue';
import { DAY, HOUR } from '../seeded';
import { wallTime } from '../wallClock';
import { orderById, parcelsOf } from './book';
import type { IssuedInvoice } from './invoices';
import type { Order } from './order';
import { skuOrderOf } from './orderRecord';
import { standingOf } from './orderStatus';
import type { Parcel } from './parcel';
import { isSent, progressOf } from './progress';

export const CARRIERS: Record<string, string> = {
  KJSY: '快捷速运',
  YHKD: '远航快递',
  TCPS: '同城配送',
  QVXX: '曜岑物流',
  JD: '京东物流',
  SF: '顺丰物流',
  BD: '德邦物流',
};

/**
 * Each time counts from the sending of the parcel, not from the step before.
 */
const WAY: [after: number, text: string][] = [
  [0, '商品已出库，等待承运商揽收'],
  [5 * HOUR, '承运商已揽收，正发往转运中心'],
  [DAY, '已到达青岛转运中心'],
  [2 * DAY, '已到达收货地营业部，派送员正在派件'],
];

/** Beijing's, as carriers write it. */

const newestFirst = (steps: [at: number, desc: string][]): RouteStep[] =>
  steps.sort(([one], [other]) => other - one).map(([at, desc]) => ({ desc, time: wallTime(at) }));

/** What somebody has confirmed to have received has arrived. */
export function arrivalOf(state: MallState, { arrivedAt, orderId }: Parcel): number | undefined {
  // Looked up with find, so a parcel whose order is not in the book has no arrival unless it
  // carries its own.
  const order = state.book.orders.find(({ id }) => id === orderId);
  // The parcel's own arrival goes before the order's receipt, which stands in for each parcel of
  // the order that has none.
  return arrivedAt ?? (order && progressOf(state, order).receivedAt);
}

export function routeOf(state: MallState, parcel: Parcel) {
  const { at } = parcel;
  const arrivedAt = arrivalOf(state, parcel);
  // An arrival cuts the planned way short. For a parcel that arrived 30 hours after sending, the
  // steps at 0, 5 and 24 hours stay and the one at 48 hours goes, so nothing is dated after the
  // signature. Without an arrival, the steps up to now are shown.
  const steps = WAY.map(([after, text]): [number, string] => [at + after, text]).filter(([time]) =>
    arrivedAt ? time < arrivedAt : time <= state.now(),
  );
  if (arrivedAt) steps.push([arrivedAt, '已签收，感谢使用']);
  return { state: arrivedAt ? '已签收' : '运输中', steps: newestFirst(steps) };
}

const LETTER_TAKES = 3 * DAY;

/** A mailed invoice travels by itself. */
export function letterRouteOf(state: MallState, { at }: IssuedInvoice) {
  const arrivedAt = at + LETTER_TAKES;
  // Decided by the clock alone: no receipt is asked for, and from the third full day on the letter
  // counts as signed for.
  const hasArrived = arrivedAt <= state.now();
  const steps: [number, string][] = [[at, '发票已寄出']];
  if (hasArrived) steps.push([arrivedAt, '发票已签收']);
  return { state: hasArrived ? '已签收' : '运输中', steps: newestFirst(steps) };
}

export function installOrdersOf(state: MallState, order: Order, parcel: Parcel): InstallOrder[] {
  const { installation } = parcel;
  if (!installation) return [];
  // Keeps the lines to be installed that have pieces in this very parcel, so an order sent in two
  // parcels shows each installation with the parcel that brings the goods.
  return order.lines
    .filter(({ id, isInstall }) => isInstall && parcel.pieces[id])
    .map(({ id, skuId }) => ({
      installOrderNo: `AZ${id}`,
      itemName: skuById(state.catalogue, skuId).goods.item.name,
      quantity: parcel.pieces[id],
      company: '曜岑青岛服务站',
      contact: '李师傅',
      mobile: '13900001111',
      steps: newestFirst([
        [installation.bookedAt, '已预约上门送货安装'],
        ...(installation.doneAt ? [[installation.doneAt, '安装完成'] as [number, string]] : []),
      ]),
    }));
}

function shipmentOf(state: MallState, order: Order, parcel: Parcel): Shipment {
  const { carrier = '', number = '', pieces, installation, remark } = parcel;
  // Shared by the shipment and its track. A carrier that is not in CARRIERS keeps its code and
  // gets an empty name; without a number the shipment has no track at all.
  const waybill = {
    shipmentCorpCode: carrier,
    shipmentCorpName: CARRIERS[carrier] ?? '',
    shipmentSerialNo: number,
  };
  const skus = order.lines.filter(({ id }) => pieces[id]).map(({ id, skuId }) => [skuId, pieces[id]]);
  return {
    ...waybill,
    skuInfos: Object.fromEntries(skus),
    expressTracks: number ? [{ ...waybill, ...routeOf(state, parcel) }] : [],
    installInfoTracks: installOrdersOf(state, order, parcel),
    extra: { installInfo: installation ? 'true' : undefined, remark },
  };
}

/** What is told of a parcel to whoever knows its number. */
export function shipmentTrackOf(state: MallState, parcel: Parcel): ShipmentTrack {
  // Carrier and number stay undefined here when the parcel has none, unlike in shipmentOf. The
  // order is looked up only for a parcel with an installation.
  const { carrier, number, installation, orderId } = parcel;
  return {
    shipmentCorpCode: carrier,
    shipmentSerialNo: number,
    express: { steps: routeOf(state, parcel).steps },
    ...(installation && { install: installOrdersOf(state, orderById(state.book, orderId), parcel) }),
  };
}

/** The order of that number, bought on that platform or here. */
export const isBoughtAs = ({ id, elsewhere }: Order, platform: string, number: string) =>
  elsewhere
    ? elsewhere.platform === platform && elsewhere.number === number
    : platform === 'QVSC' && String(id) === number;

/** The parts of an order that need a parcel. */
export function expressOf(state: MallState, order: Order): OrderExpress {
  // Worked out once and handed to each line.
  const standing = standingOf(state, order);
  const lines = order.lines.filter((line) => isSent(state, line));
  // The last two digits of a sku's id tell it from others of the same item: 70101 and 70102 both
  // give 701, and the set lists that item once.
  const itemIds = new Set(lines.map(({ skuId }) => Math.floor(skuId / 100)));
  return {
    shipments: parcelsOf(state.book, order.id).map((parcel) => shipmentOf(state, order, parcel)),
    skuOrders: lines.map((line) => skuOrderOf(state, order, line, standing)),
    items: [...itemIds].map((id) => goodsById(state.catalogue, id).item),
  };
}
