import { isWeb } from 'app/core/edition';
import { checkUserIsLogin } from 'app/core/http/loginStatus';
import type { Id } from 'app/core/id';
import { hasMissingParams } from 'app/core/navigation/definePage';
import { pageRegistry } from 'app/core/navigation/pageRegistry';
import type { Dispatch } from 'app/core/store/action';
import { runAsPreload } from 'app/core/store/effectRuns';
import { orderInfoQuery } from 'app/domain/payment/orderInfoQuery';
import type { ParamsOf, RouteName } from 'app/pages/index';

type Load<Name extends RouteName> = (dispatch: Dispatch, params: ParamsOf<Name>) => unknown;

const loadCart = (dispatch: Dispatch) => {
  dispatch({ type: 'cart/getUserCart' });
  dispatch({ type: 'cart/getCartCoupon' });
  dispatch({ type: 'system/appConfig' });
};

/**
 * Requests that start as soon as the user opens a screen, before it renders. A screen that loads its data with
 * `useStoreRequest` needs an entry only if it is slow; the action must then be the same in both places.
 */
const entries: { [Name in RouteName]?: Load<Name> } = {
  Home(dispatch, { shareId, action, date, isCsd }) {
    dispatch({ type: 'user/setTrackShare', payload: isWeb ? { shareId, action, date, isCsd } : {} });
    dispatch({ type: 'home/refresh' });
  },
  Cart: loadCart,
  ItemCart: loadCart,
  PreOrder(dispatch, routeParams) {
    dispatch({ type: 'preorder/open', routeParams });
    dispatch({ type: 'invoice/getInvoiceList' });
  },
  PreSaleFinalPay: (dispatch, routeParams) =>
    dispatch({ type: 'preorder/getFinnalPayPromotions', routeParams }),
  async Me(dispatch) {
    try {
      await checkUserIsLogin();
    } catch {
      return;
    }
    const { isLogin, isBuildState, isNormal } = await dispatch({ type: 'user/getUser' });
    if (!isLogin) return;
    dispatch({ type: 'order/getOrderCount' });
    dispatch({ type: 'user/getExpressTop' });
    dispatch({ type: 'member/getUserMemberInfo' });
    if (isBuildState && !isNormal) dispatch({ type: 'wallet/getWalletAmount' });
  },
  /** The list of bills loads itself. Reload the balance too, because a payout changes both. */
  BillFlow: (dispatch) => dispatch({ type: 'wallet/getWalletAmount' }),
  MemberCenter(dispatch) {
    dispatch({ type: 'member/getUserMemberInfo' });
    dispatch({ type: 'member/getRecommendations' });
  },
  MemberLevelDescription: (dispatch) => dispatch({ type: 'member/getUserMemberInfo' }),
  Cashier(dispatch, params) {
    // After a payment the cashier first checks the result, because a paid order has no amount due any more.
    if (!params.claimedResult) dispatch({ type: 'pay/getOrderInfo', payload: orderInfoQuery(params) });
  },
  OrderDetail: (dispatch, { orderId }) =>
    dispatch({ type: 'order/getOrderDetail', param: { orderId: orderId as Id } }),
  SellerOrderDetail: (dispatch, { orderId }) =>
    dispatch({ type: 'seller/getSellerOrderDetail', payload: { orderId } }),
  SellerRefundDetail: (dispatch, { id }) =>
    dispatch({ type: 'seller/getRefundDetail', payload: { afterSaleId: id as Id } }),
  EvaluationPublish: (dispatch, { itemId }) =>
    dispatch({ type: 'order/getCommentsTagsList', payload: { itemId: itemId as Id } }),
  News: (dispatch) => dispatch({ type: 'news/getNewTypes' }),
  RefundDetail: (dispatch, { afterSaleId }) =>
    dispatch({ type: 'refund/getRefundDetail', afterSaleId: afterSaleId as Id }),
  ArbitrageList(dispatch) {
    dispatch({ type: 'arbitrage/resetGift' });
    dispatch({ type: 'arbitrage/getGradeMap' });
  },
  Invoice(dispatch) {
    dispatch({ type: 'invoice/resetModelState' });
    dispatch({ type: 'invoice/getInvoiceList' });
  },
  NewInvoice: (dispatch) => dispatch({ type: 'invoice/getDefaultReceiverAddress' }),
  UserFeedback: (dispatch) => dispatch({ type: 'feedback/getCatetory' }),
  RetailerCenter(dispatch) {
    dispatch({ type: 'member/getUserMemberInfo' });
    dispatch({ type: 'retailer/loadRetailerInfo' });
  },
  SecKilling(dispatch, { times }) {
    dispatch({ type: 'seckilling/resetListModelState' });
    dispatch({ type: 'seckilling/getSeckillingList', payload: { times } });
  },
  RuleDesc: (dispatch) => dispatch({ type: 'user/getFullBusinessRuleDescImgs' }),
  ActivityList: (dispatch) => dispatch({ type: 'activity/getActivitCount' }),
};

export function loadInitialData<Name extends RouteName>(
  dispatch: Dispatch,
  { routeName, params }: { routeName: Name; params: object },
) {
  if (hasMissingParams(pageRegistry[routeName], params)) return;
  runAsPreload(() => (entries[routeName] as Load<Name> | undefined)?.(dispatch, params as ParamsOf<Name>));
}
