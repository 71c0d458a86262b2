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
  /** A payment whose code is scanned with another phone. */
  qrModalData: PayAnswer | null;
  orderInfo: OrderInfo;
  /** '8': the order buys a pledge's coupon. */
  itemType: string;
  /** The dialog that waits for the gateway's payment. */
  yiqifuModal: '' | 'open' | 'close';
  yiqifuModalTitle: string;
  bankidCard?: CardBinding;
}

/** What the card's calls are about. */
type CardOrders = Pick<CashierParams, 'orderIds' | 'stage'>;

export interface PayActions {
  'pay/getOrderInfo': Action<{ payload: CashierParams }>;
  /** Begins a payment and hands it over to where it is made; nobody waits for its end. */
  'pay/pay': Action<{
    payload: { param: CashierParams & { channel: string; code?: string } } & PaymentCallbacks;
  }>;
  /** Status 1 is paid. */
  'pay/getPayStatus': Action<{ payload: { orderId: Id; paymentId: Id } }, { status: number }>;
  'pay/queryBankidCard': Action<{ payload: { number: string } }>;
  'pay/getverificationcode': Action<
    { payload: CardOrders & Omit<CardCodeRequest, 'orderIds' | 'identificationType'> },
    CardResponse
  >;
  'pay/payGoldunion': Action<{ payload: CardOrders & { smsValidationCode: string } }>;
  /** Nobody pays any more. */
  'pay/reset': Action;
  'pay/querySuccess': Action<{ payload: Partial<PayState> }>;
  /** What came of the payment of these orders; it counts while they are the ones that are being paid. */
  'pay/togglePayResultModal': Action<{
    payload: { payResult: PayResult; orderIds?: CashierParams['orderIds'] };
  }>;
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

/** Without an answer the money may be gone all the same. */
function getPayResult(response: CardResponse | undefined): PayResult {
  if (!response) return 'no-state';
  return response.success === true ? 'success' : 'fail';
}

/** An order that was cancelled on another device leaves the cashier with the reason and without ways to pay. */
function* reloadPayableOrders(param: CashierParams): SagaGenerator {
  const { orderInfo } = yield* select((state) => state.pay);
  // Another cashier may have been opened since.
  if (!areSameOrders(orderInfo.orderIds, param.orderIds)) return;
  try {
    yield* putAndWait({ type: 'pay/getOrderInfo', payload: orderInfoQuery(param) });
  } catch (failure) {
    if (failure instanceof RequestError && failure.isRejection) yield* put({ type: 'pay/reset' });
  }
}

/** Of the server's time to pay only its length counts: the two clocks may differ. */
const getDeadline = (seconds: number | '' | undefined) =>
  seconds === undefined || seconds === '' ? undefined : Date.now() + seconds * 1000;

export const pay = createModel({
  namespace: 'pay',
  state: initialPayState,
  reducers: {
    reset: () => initialPayState,
    querySuccess: (state, { payload }) => ({ ...state, ...payload }),
    // Whoever waited for the gateway knows now.
    togglePayResultModal: (state, { payload: { payResult, orderIds } }) =>
      payResult === '' || areSameOrders(orderIds, state.orderInfo.orderIds)
        ? { ...state, payResult, yiqifuModal: 'close' }
        : state,
    toggleCpcnResultModal: (state, { payload }) => ({ ...state, ...payload }),
    toggleItemType: (state, { payload }) => ({ ...state, ...payload }),
  },
  effects: {
    *getOrderInfo({ payload: { promotionId, stageName, fee, ...given } }) {
      const orderIds = parseOrderIds(given.orderIds);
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
        // Whoever came back from a payment app without a word may have paid there.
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
      // The payment app would open over the question whether to leave.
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
