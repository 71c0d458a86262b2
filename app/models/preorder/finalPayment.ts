import { dialogStack } from 'app/components/dialog/dialogStack';
import { Toast } from 'app/components/overlay/Toast';
import { type Fen, formatPriceShort } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { Navigation } from 'app/core/navigation/navigation';
import { parseJson } from 'app/core/parse';
import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import type { EffectsOf } from 'app/core/store/model';
import { findPromotion, NO_PROMOTION, promotionIdOf } from 'app/domain/checkout/promotionChoice';
import type { CashierParams } from 'app/domain/payment';
import type { Promotion } from 'app/domain/promotion';
import * as service from 'app/services/checkout';
import { emptyFinalPayment } from './state';

/** Params for the final payment of a presale. */
export interface FinalPaymentParams {
  orderId: Id;
  /** In fen. */
  fee: Id;
  /** The order lines, or a JSON string of them. */
  quorvelSubmittedSkus: { id: Id }[] | string;
  orderType?: Id;
  channel?: Id;
}

export interface FinalPaymentActions {
  /** Loads the promotions for the final payment, and selects the first one. */
  'preorder/getFinnalPayPromotions': Action<{ routeParams: Pick<FinalPaymentParams, 'orderId' | 'fee'> }>;
  /** Selects the promotion for the final payment; -1 means none. */
  'preorder/refreshPresalePromotion': Action<{ currentPromotionId: Id }>;
  /** Submits the selected promotion, then opens the cashier. */
  'preorder/onSubmitFinnal': Action<{ params: { navigation: Navigation; payment: FinalPaymentParams } }>;
}

/** Amounts of promotions can be numbers or strings. */
const parseFen = (amount: unknown) => Number.parseInt(String(amount ?? ''), 10) || 0;

/** Whether the order amount is high enough for the promotion. A promotion without a minimum amount can't be used. */
const isReached = ({ conditionParams }: Promotion, fee: Fen) =>
  conditionParams?.conditionFee !== undefined && parseFen(conditionParams.conditionFee) <= fee;

export const finalPaymentEffects: EffectsOf<FinalPaymentActions> = {
  *getFinnalPayPromotions({ routeParams: { orderId, fee } }) {
    yield* put({ type: 'preorder/setValue', payload: { ...emptyFinalPayment } });
    const preOrderPromotions = yield* call(service.getPreSaleFinalPayPromotion, orderId);
    const preOrderFee = parseFen(fee);
    yield* put({
      type: 'preorder/setValue',
      payload: { preOrderPromotions, preOrderOriginFee: preOrderFee, preOrderFee },
    });
    const [first] = preOrderPromotions;
    if (first) yield* put({ type: 'preorder/refreshPresalePromotion', currentPromotionId: first.id });
  },

  *refreshPresalePromotion({ currentPromotionId }) {
    const { preOrderPromotions, preOrderOriginFee } = yield* select(({ preorder }) => preorder);
    const promotion = findPromotion(preOrderPromotions, promotionIdOf(currentPromotionId));
    if (promotion && !isReached(promotion, preOrderOriginFee)) {
      const threshold = parseFen(promotion.conditionParams?.conditionFee);
      return Toast.info(`订单满${formatPriceShort(threshold)}元才可使用该券`);
    }
    const reduction = parseFen(promotion?.behaviorParams?.reduceFee);
    const preOrderDiscount = Math.min(reduction, preOrderOriginFee);
    yield* put({
      type: 'preorder/setValue',
      payload: {
        preOrderCurrentPromotionId: promotion?.id ?? NO_PROMOTION,
        preOrderDiscount,
        preOrderFee: preOrderOriginFee - preOrderDiscount,
      },
    });
  },

  *onSubmitFinnal({ params: { navigation, payment } }) {
    const { preOrderFee, preOrderCurrentPromotionId } = yield* select(({ preorder }) => preorder);
    if (preOrderFee <= 0) return Toast.info('下单失败，订单总金额必须大于0', 1);
    const { orderId, orderType, quorvelSubmittedSkus } = payment;
    const promotionId = promotionIdOf(preOrderCurrentPromotionId);
    const lines =
      typeof quorvelSubmittedSkus === 'string'
        ? parseJson<{ id: Id }[]>(quorvelSubmittedSkus, [])
        : quorvelSubmittedSkus;
    yield* call(service.setPreSaleFinalPayPromotion, {
      promotionId,
      quorvelSubmittedSkusByShops: [{ id: orderId, quorvelSubmittedSkus: lines }],
    });
    const params: CashierParams = {
      orderIds: [orderId],
      fee: preOrderFee,
      orderType,
      promotionId,
      stage: 2,
      stageName: 'Final',
    };
    // Close the "Leave checkout?" dialog if it is open, because it would cover the cashier.
    dialogStack.closeDismissible();
    yield* call(() => navigation.navigate('Cashier', params));
  },
};
