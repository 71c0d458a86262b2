import { dialogStack } from 'app/components/dialog/dialogStack';
import { isWeb } from 'app/core/edition';
import { RequestError } from 'app/core/http/httpClient';
import { handleUnknownOutcome } from 'app/core/http/unknownOutcome';
import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put, putAndWait, select } from 'app/core/store/effects';
import { createModel, type SagaGenerator } from 'app/core/store/model';
import { promotionIdOf } from 'app/domain/checkout/promotionChoice';
import type {
  CardBinding,
  CardCodeRequest,
  CardPayment,
  CardResponse,
  CashierParams,
  OrderInfo,
  PayAnswer,
  PayInfo,
  PayResult,
} from 'app/domain/payment';
import { areSameOrders, joinOrderIds, parseOrderIds } from 'app/domain/payment/orderIds';
import { orderInfoQuery } from 'app/domain/payment/orderInfoQuery';
import * as service from 'app/services/pay';
import { leaveForPayment } from 'app/shell/browser/paymentRedirect';
import { redirectToWechat, savePendingPayment } from 'app/shell/browser/pendingPayments';
import { arePaid } from './pay/arePaid';
import { openPaymentProvider, type PaymentCallbacks, showPaymentError } from './pay/openPaymentProvider';

export interface PayState {
  payResult: PayResult;
  /** A payment whose QR code the buyer scans with another phone. */
  qrModalData: PayAnswer | null;
  orderInfo: OrderInfo;
  /** "8": the order is a pledge (认筹), which buys a coupon. */
  itemType: string;
  /** State of the dialog that waits for a payment through the gateway. */
  yiqifuModal: '' | 'open' | 'close';
  yiqifuModalTitle: string;
  bankidCard?: CardBinding;
}

/** The orders that are paid by bank card. */
type CardOrders = Pick<CashierParams, 'orderIds' | 'stage'>;

export interface PayActions {
  'pay/getOrderInfo': Action<{ payload: CashierParams }>;
  /** Starts a payment and opens the payment app or page. Doesn't wait until the buyer has paid. */
  'pay/pay': Action<{
    payload: { param: CashierParams & { channel: string; code?: string } } & PaymentCallbacks;
  }>;
  /** Loads the status of a payment. 1: paid */
  'pay/getPayStatus': Action<{ payload: { orderId: Id; paymentId: Id } }, { status: number }>;
  /** Loads the data of a bank card that was used before, by its number. */
  'pay/queryBankidCard': Action<{ payload: { number: string } }>;
  /** Makes the bank send a verification code to the card holder. */
  'pay/getverificationcode': Action<
    { payload: CardOrders & Omit<CardCodeRequest, 'orderIds' | 'identificationType'> },
    CardResponse
  >;
  /** Pays with the bank card that the last verification code was sent for. */
  'pay/payGoldunion': Action<{ payload: CardOrders & { smsValidationCode: string } }>;
  /** Resets the state when the cashier closes. */
  'pay/reset': Action;
  'pay/querySuccess': Action<{ payload: Partial<PayState> }>;
  /** Sets the result of a payment. Ignored if the cashier shows other orders by now. */
  'pay/togglePayResultModal': Action<{
    payload: { payResult: PayResult; orderIds?: CashierParams['orderIds'] };
  }>;
  /** Opens or closes the dialog that waits for a payment through the gateway. */
  'pay/toggleCpcnResultModal': Action<{
    payload: { yiqifuModal: PayState['yiqifuModal']; yiqifuModalTitle?: string };
  }>;
  'pay/toggleItemType': Action<{ payload: { itemType: string } }>;
}

const initialPayState: PayState = {
  payResult: '',
  qrModalData: null,
  orderInfo: {},
  itemType: '',
  yiqifuModal: '',
  yiqifuModalTitle: '',
};

const setPayState = (payload: Partial<PayState>) => put({ type: 'pay/querySuccess', payload });

/** Returns "no-state" if the response was lost, because the buyer may have been charged anyway. */
function getPayResult(response: CardResponse | undefined): PayResult {
  if (!response) return 'no-state';
  return response.success === true ? 'success' : 'fail';
}

/**
 * Reloads the orders after the server has rejected a payment. If it rejects that as well, for example because an order
 * was cancelled on another device, the cashier shows the reason and no payment methods.
 */
function* reloadPayableOrders(param: CashierParams): SagaGenerator {
  const { orderInfo } = yield* select((state) => state.pay);
  // Do nothing if the buyer has opened the cashier for other orders since.
  if (!areSameOrders(orderInfo.orderIds, param.orderIds)) return;
  try {
    yield* putAndWait({ type: 'pay/getOrderInfo', payload: orderInfoQuery(param) });
  } catch (failure) {
    if (failure instanceof RequestError && failure.isRejection) yield* put({ type: 'pay/reset' });
  }
}

/** Calculates the deadline from the remaining seconds, because the device's clock may differ from the server's. */
const getDeadline = (seconds: number | '' | undefined) =>
  seconds === undefined || seconds === '' ? undefined : Date.now() + seconds * 1000;

export const pay = createModel({
  namespace: 'pay',
  state: initialPayState,
  reducers: {
    reset: () => initialPayState,
    querySuccess: (state, { payload }) => ({ ...state, ...payload }),
    // Also closes the dialog that waits for the gateway.
    togglePayResultModal: (state, { payload: { payResult, orderIds } }) =>
      payResult === '' || areSameOrders(orderIds, state.orderInfo.orderIds)
        ? { ...state, payResult, yiqifuModal: 'close' }
        : state,
    toggleCpcnResultModal: (state, { payload }) => ({ ...state, ...payload }),
    toggleItemType: (state, { payload }) => ({ ...state, ...payload }),
  },
  effects: {
    *getOrderInfo({ payload: { promotionId, stageName, fee, ...params } }) {
      const orderIds = parseOrderIds(params.orderIds);
      const { orderInfo } = yield* select((state) => state.pay);
      if (!areSameOrders(orderInfo.orderIds, orderIds)) yield* put({ type: 'pay/reset' });
      const info: Partial<PayInfo> =
        orderIds.length > 0
          ? yield* call(service.getOrderInfo, orderIds, promotionIdOf(promotionId) || undefined)
          : {};
      const shownFee = Number(fee) > 0 ? { fee: Number(fee) } : {};
      const payUntil = getDeadline(info.payExpireSeconds);
      yield* setPayState({ orderInfo: { ...info, ...shownFee, orderIds, stageName, payUntil } });
    },

    *pay({ payload: { param, ...screen } }) {
      const { channel, orderIds, code, stage } = param;
      if (channel === 'wechatpay-jsapi' && !code) return yield* call(redirectToWechat, param);
      const promotionId = promotionIdOf(param.promotionId);
      const response = yield* call(service.pay, {
        channel,
        orderIds: parseOrderIds(orderIds),
        ...(code && { code }),
        ...(stage !== undefined && { stage }),
        ...(promotionId && { promotionId }),
      });
      if (!response.success) {
        showPaymentError(response);
        // The buyer may have paid in a payment app and returned without a result.
        if (yield* call(() => arePaid(orderIds, stage).catch(() => false)))
          return yield* put({
            type: 'pay/togglePayResultModal',
            payload: { payResult: 'success', orderIds },
          });
        return yield* reloadPayableOrders(param);
      }
      const { orderInfo } = yield* select((state) => state.pay);
      if (!areSameOrders(orderInfo.orderIds, orderIds)) return;
      if (isWeb) {
        yield* call(savePendingPayment, param, { ...response, createTime: orderInfo.createTime });
        if (response.result?.redirectUrl) return yield* call(leaveForPayment, response.result.redirectUrl);
      }
      yield* put({ type: 'pay/toggleItemType', payload: { itemType: response.itemType ?? '' } });
      // Close the "Leave the cashier?" dialog, so that it isn't open below the payment app.
      dialogStack.closeDismissible();
      const payResult = yield* openPaymentProvider(channel, response, screen);
      if (payResult) yield* put({ type: 'pay/togglePayResultModal', payload: { payResult, orderIds } });
    },

    getPayStatus: ({ payload: { orderId, paymentId } }) => call(service.getPayStatus, orderId, paymentId),

    *queryBankidCard({ payload: { number } }) {
      yield* setPayState({ bankidCard: undefined });
      yield* setPayState({ bankidCard: yield* call(service.queryBankidCard, number) });
    },

    getverificationcode: ({ payload: { orderIds, ...card } }) =>
      call(service.getverificationcode, {
        ...card,
        orderIds: [joinOrderIds(orderIds)],
        identificationType: 0,
      }),

    *payGoldunion({ payload: { orderIds, smsValidationCode, stage } }) {
      const payment: CardPayment = { orderIds: [joinOrderIds(orderIds)], smsValidationCode, stage };
      const response = yield* call(
        handleUnknownOutcome,
        () => service.payGoldunion(payment),
        () => undefined,
      );
      yield* put({
        type: 'pay/togglePayResultModal',
        payload: { payResult: getPayResult(response), orderIds },
      });
    },
  },
  latest: ['getOrderInfo', 'queryBankidCard'],
  leading: ['getverificationcode'],
  leadingByKey: {
    pay: ({ payload }) => joinOrderIds(payload.param.orderIds),
    payGoldunion: ({ payload }) => joinOrderIds(payload.orderIds),
  },
});
