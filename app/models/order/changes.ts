import { hasSubmittedValues, recoverFromServer } from 'app/core/http/unknownOutcome';
import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, refreshInBackground } from 'app/core/store/effects';
import type { EffectsOf, SagaGenerator } from 'app/core/store/model';
import type { ExchangeRequest } from 'app/domain/exchange';
import type { OrderReceiver } from 'app/domain/order';
import * as service from 'app/services/order';

/** Resolves to whether the server changed the order. Rejects if it returns an error. */
type OrderChange = Action<{ param: { orderId: Id } }, boolean>;

export interface OrderChangeActions {
  'order/cancelOrder': OrderChange;
  'order/confirmOrder': OrderChange;
  'order/delayOrder': OrderChange;
  'order/refreshOrderPay': OrderChange;
  'order/deleteOrder': OrderChange;
  /** Resolves to whether the delivery address can still be changed. */
  'order/getReceiverInfo': Action<{ orderId: Id }, boolean>;
  /** Resolves to whether the delivery address was changed. */
  'order/updateReceiverInfo': Action<{ orderId: Id; receiverInfo: OrderReceiver }, boolean>;
  /** Pays for an item with points or a gift certificate. Resolves to whether this succeeded. */
  'order/createExchangeOrder': Action<{ params: ExchangeRequest }, boolean>;
}

function* changeOrder(run: (orderId: Id) => Promise<unknown>, orderId: Id): SagaGenerator<boolean> {
  const response = yield* call(run, orderId);
  yield* refreshInBackground({ type: 'order/getOrderCount' });
  return !!response;
}

export const orderChangeEffects: EffectsOf<OrderChangeActions> = {
  *cancelOrder({ param: { orderId } }) {
    const isCancelled = yield* changeOrder(service.cancelOrder, orderId);
    yield* refreshInBackground({ type: 'member/getUserMemberInfo' });
    return isCancelled;
  },
  *confirmOrder({ param: { orderId } }) {
    const isConfirmed = yield* changeOrder(service.confirmOrder, orderId);
    // The buyer earns points by receiving goods. Update the Me tab, which shows the points and the latest
    // shipment.
    yield* refreshInBackground({ type: 'member/getUserMemberInfo' });
    yield* refreshInBackground({ type: 'user/getExpressTop' });
    return isConfirmed;
  },
  delayOrder: ({ param: { orderId } }) => changeOrder(service.delayOrder, orderId),
  refreshOrderPay: ({ param: { orderId } }) => changeOrder(service.refreshOrderPay, orderId),
  deleteOrder: ({ param: { orderId } }) => changeOrder(service.deleteOrder, orderId),

  getReceiverInfo: ({ orderId }) => call(service.getReceiverInfo, orderId),
  *updateReceiverInfo({ orderId, receiverInfo }) {
    return yield* call(
      recoverFromServer,
      () => service.updateReceiverInfo(orderId, receiverInfo),
      async () => {
        const { orderReceiverInfos } = await service.getOrderDetail(orderId);
        return hasSubmittedValues(receiverInfo, orderReceiverInfos?.[0]?.receiverInfo);
      },
    );
  },

  *createExchangeOrder({ params: { skuId, certificateId, receiverInfoId } }) {
    const request = { skuId, certificateId, receiverInfoId };
    try {
      return yield* call(service.createExchangeOrder, request);
    } finally {
      yield* refreshInBackground({ type: 'member/getUserMemberInfo' });
    }
  },
};
