import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import type { EffectsOf } from 'app/core/store/model';
import type { ShopOrderDetail } from 'app/domain/order';
import type { Paging } from 'app/domain/paging';
import { getExpressCompanies } from 'app/services/express';
import { getOrderCount, getOrderDetail, getOrderList, type OrderListQuery } from 'app/services/order';

export interface OrderQueryActions {
  'order/getOrderList': Action<{ param: OrderListQuery }, Paging<ShopOrderDetail>>;
  'order/getOrderDetail': Action<{ param: { orderId: Id } }, ShopOrderDetail>;
  'order/getOrderCount': Action;
}

async function carrierNames() {
  const companies = await getExpressCompanies().catch(() => []);
  return Object.fromEntries(companies.map(({ code, name }) => [code, name]));
}

export const orderQueryEffects: EffectsOf<OrderQueryActions> = {
  getOrderList: ({ param }) => call(getOrderList, param),

  *getOrderDetail({ param: { orderId } }) {
    const orderDetail = yield* call(getOrderDetail, orderId);
    yield* put({ type: 'order/success', payload: { orderDetail } });
    const { expressCompaniesMap } = yield* select(({ order }) => order);
    if (orderDetail.shopOrder.extra?.shipmentSerialNo && !Object.keys(expressCompaniesMap).length)
      yield* put({ type: 'order/success', payload: { expressCompaniesMap: yield* call(carrierNames) } });
    return orderDetail;
  },

  *getOrderCount() {
    const orderCount = (yield* call(getOrderCount)) ?? {};
    yield* put({ type: 'order/success', payload: { orderCount } });
  },
};
