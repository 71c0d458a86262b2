/*
 * Turns stored parcels into the tracking data of the app. No route is stored: the steps are
 * computed on each call from the time of sending, the arrival and the current time, so they grow
 * as time passes. `toOrderExpress` gathers the parcels of an order through `toShipment`, while
 * `toShipmentTrack` serves a single parcel; both draw on the same route and installation steps.
 * Mailed invoices follow the same pattern with a fixed delivery time.
 */
import type { InstallOrder, OrderExpress, RouteStep, Shipment, ShipmentTrack } from 'app/domain/shipment';
import type { BackendState } from '../../state';
import { formatDateTime } from '../beijingTime';
import { findGoods, findSku } from '../catalog/catalog';
import { findOrder, getParcels } from '../ledger';
import type { IssuedInvoice } from '../orders/invoices';
import type { Order } from '../orders/order';
import { toSkuOrder } from '../orders/orderDetail';
import { getOrderStatus } from '../orders/orderStatus';
import { getOrderProgress, needsParcel } from '../orders/progress';
import { DAY, HOUR } from '../seededRandom';
import type { Parcel } from './parcel';

/**
 * A code that is missing here gives an empty name in `toShipment`.
 */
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
 * Delays are in milliseconds after `sentAt`. The receipt isn't among the steps because it has no
 * fixed delay; `getParcelRoute` adds it.
 */
const ROUTE_STEPS: [after: number, text: string][] = [
  [0, '商品已出库，等待承运商揽收'],
  [5 * HOUR, '承运商已揽收，正发往转运中心'],
  [DAY, '已到达青岛转运中心'],
  [2 * DAY, '已到达收货地营业部，派送员正在派件'],
];

/** Sorts the steps, newest first, and shows them in Beijing time, as carriers do. */

const toRouteSteps = (steps: [at: number, desc: string][]): RouteStep[] =>
  steps.sort(([one], [other]) => other - one).map(([at, desc]) => ({ desc, time: formatDateTime(at) }));

/** When the parcel arrived. If that wasn't recorded, it is the time when the buyer confirmed the receipt. */
export function getArrivalTime(state: BackendState, { arrivedAt, orderId }: Parcel): number | undefined {
  // A parcel may belong to an exchange or a gift certificate, so finding no order is no error. The
  // arrival is then undefined unless the parcel has one of its own.
  const order = state.ledger.orders.find(({ id }) => id === orderId);
  return arrivedAt ?? (order && getOrderProgress(state, order).receivedAt);
}

export function getParcelRoute(state: BackendState, parcel: Parcel) {
  const { sentAt: at } = parcel;
  const arrivedAt = getArrivalTime(state, parcel);
  // A parcel sent 30 hours ago shows the steps at 0, 5 and 24 hours, but not the one at 48. Once
  // it has arrived, steps planned for the time of arrival or later are left out, so none can
  // follow the receipt.
  const steps = ROUTE_STEPS.map(([after, text]): [number, string] => [at + after, text]).filter(([time]) =>
    arrivedAt ? time < arrivedAt : time <= state.now(),
  );
  if (arrivedAt) steps.push([arrivedAt, '已签收，感谢使用']);
  return { state: arrivedAt ? '已签收' : '运输中', steps: toRouteSteps(steps) };
}

const LETTER_DELIVERY_TIME = 3 * DAY;

/** Tracks a mailed invoice. It always arrives after `LETTER_DELIVERY_TIME`. */
export function getInvoiceLetterRoute(state: BackendState, { issuedAt }: IssuedInvoice) {
  // The arrival is computed, not recorded, so the letter turns from under way to received by
  // itself once 3 days have passed.
  const arrivedAt = issuedAt + LETTER_DELIVERY_TIME;
  const hasArrived = arrivedAt <= state.now();
  const steps: [number, string][] = [[issuedAt, '发票已寄出']];
  if (hasArrived) steps.push([arrivedAt, '发票已签收']);
  return { state: hasArrived ? '已签收' : '运输中', steps: toRouteSteps(steps) };
}

export function toInstallOrders(state: BackendState, order: Order, parcel: Parcel): InstallOrder[] {
  const { installation } = parcel;
  if (!installation) return [];
  // The quantity is missing for lines in other parcels, so an installation is listed with the
  // parcel that carries the goods.
  return order.lines
    .filter(({ id, isInstall }) => isInstall && parcel.quantities[id])
    .map(({ id, skuId }) => ({
      installOrderNo: `AZ${id}`,
      itemName: findSku(state.catalog, skuId).goods.item.name,
      quantity: parcel.quantities[id],
      company: '曜岑青岛服务站',
      contact: '李师傅',
      mobile: '13900001111',
      steps: toRouteSteps([
        [installation.bookedAt, '已预约上门送货安装'],
        ...(installation.doneAt ? [[installation.doneAt, '安装完成'] as [number, string]] : []),
      ]),
    }));
}

function toShipment(state: BackendState, order: Order, parcel: Parcel): Shipment {
  // The number may be missing; the shipment then has no express tracks, while its SKUs and remark
  // are still returned.
  const { carrier = '', number = '', quantities, installation, remark } = parcel;
  const waybill = {
    shipmentCorpCode: carrier,
    shipmentCorpName: CARRIERS[carrier] ?? '',
    shipmentSerialNo: number,
  };
  const skus = order.lines.filter(({ id }) => quantities[id]).map(({ id, skuId }) => [skuId, quantities[id]]);
  return {
    ...waybill,
    skuInfos: Object.fromEntries(skus),
    expressTracks: number ? [{ ...waybill, ...getParcelRoute(state, parcel) }] : [],
    installInfoTracks: toInstallOrders(state, order, parcel),
    extra: { installInfo: installation ? 'true' : undefined, remark },
  };
}

/** The tracking information that anyone who knows the parcel's number can see. */
export function toShipmentTrack(state: BackendState, parcel: Parcel): ShipmentTrack {
  // The order is looked up just for parcels with an installation, so other parcels can be tracked
  // without an order in the ledger.
  const { carrier, number, installation, orderId } = parcel;
  return {
    shipmentCorpCode: carrier,
    shipmentSerialNo: number,
    express: { steps: getParcelRoute(state, parcel).steps },
    ...(installation && { install: toInstallOrders(state, findOrder(state.ledger, orderId), parcel) }),
  };
}

/**
 * Whether the order has this number on this platform. `QVSC` is our own app, other platforms have order numbers of
 * their own.
 */
export const matchesOrderNumber = ({ id, externalOrder }: Order, platform: string, number: string) =>
  externalOrder
    ? externalOrder.platform === platform && externalOrder.number === number
    : platform === 'QVSC' && String(id) === number;

/** The parcels of an order, and the order lines that have to be shipped. */
export function toOrderExpress(state: BackendState, order: Order): OrderExpress {
  const status = getOrderStatus(state, order);
  const lines = order.lines.filter((line) => needsParcel(state, line));
  // SKU 1710601 gives item 17106. The set lists an item once even if several lines have variants
  // of it.
  const itemIds = new Set(lines.map(({ skuId }) => Math.floor(skuId / 100)));
  return {
    shipments: getParcels(state.ledger, order.id).map((parcel) => toShipment(state, order, parcel)),
    skuOrders: lines.map((line) => toSkuOrder(state, order, line, status)),
    items: [...itemIds].map((id) => findGoods(state.catalog, id).item),
  };
}
