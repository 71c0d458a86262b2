import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import type { EffectRun, EffectsOf } from 'app/core/store/model';
import { messageOf } from 'app/onError';
import type { Bill } from 'app/records/bill';
import type {
  CommissionProduct,
  CommissionQuery,
  MemberReward,
  SalesRankEntry,
  ShareOrder,
} from 'app/records/commission';
import type { Paging } from 'app/records/paging';
import {
  getCommissionRuleDescInfo,
  getFullBusinessRuleDescImgs,
  getHistoryCommissionInfo,
  getHistoryCommissionReceipt,
  getSalesRank,
  getSellerOwnBillList,
  getSellerRebateBillList,
  getSellerRefundsOrderList,
  getSellerShareOrderList,
  getShareOrderList,
  getShareRefundsList,
} from 'app/services/commission';
import { getIncomesStatistics } from 'app/services/income';
import { noSettlement } from './state';

type Month = { payload: { settleMonth: string } };
type ListOf<Row> = Action<{ params?: CommissionQuery }, Paging<Row>>;
type ProductPage = Partial<Paging<CommissionProduct>>;

export interface CommissionActions {
  'user/getFullBusinessInfo': Action;
  'user/getSalesRank': Action<Record<never, never>, SalesRankEntry[]>;
  'user/getFullBusinessRuleDescImgs': Action;
  'user/getHistoryCommissionInfo': Action<Month>;
  'user/getHistoryCommissionReceipt': Action<Month>;
  'user/getCommissionRuleDescInfo': Action<
    { payload: { params?: CommissionQuery } },
    Paging<CommissionProduct>
  >;
  /** The products with the highest commission first, page by page out of one answer. */
  'user/getCommissionRuleDescInfoNoPage': Action<
    { payload: { params: CommissionQuery & { pageNo: number; pageSize: number } } },
    ProductPage
  >;
  'user/getShareOrderList': ListOf<ShareOrder>;
  'user/getShareRefundsList': ListOf<ShareOrder>;
  'user/getSellerShareOrderList': ListOf<MemberReward>;
  'user/getSellerRefundsOrderList': ListOf<MemberReward>;
  'user/getSellerOwnBillList': ListOf<Bill>;
  'user/getSellerRebateBillList': ListOf<Bill>;
}

const PRODUCTS_PER_PAGE = 20;
const ALL_PRODUCTS = 2000;

const isRetailer = () => select(({ user }) => user.isRetailer);

function* sortedProducts(params: CommissionQuery): EffectRun<ProductPage> {
  const query = { ...params, pageSize: ALL_PRODUCTS };
  const page = yield* call(getCommissionRuleDescInfo, query, yield* isRetailer());
  const data = [...page.data].sort((one, other) => (other.commission ?? 0) - (one.commission ?? 0));
  const sorted = { ...page, data };
  yield* put({ type: 'user/setCommissionRuleDescInfo', payload: sorted });
  return sorted;
}

export const commissionEffects: EffectsOf<CommissionActions> = {
  *getFullBusinessInfo() {
    const fullBusinessInfo = yield* call(getIncomesStatistics, {});
    yield* put({ type: 'user/success', payload: { fullBusinessInfo } });
  },

  *getSalesRank() {
    const salesRankList = yield* call(getSalesRank);
    yield* put({ type: 'user/success', payload: { salesRankList } });
    return salesRankList;
  },

  *getFullBusinessRuleDescImgs() {
    const answer = yield* call(getFullBusinessRuleDescImgs);
    if (answer?.values) yield* put({ type: 'user/success', payload: { ruleDescImgs: answer.values } });
  },

  *getHistoryCommissionInfo({ payload: { settleMonth } }) {
    const page = yield* call(getHistoryCommissionInfo, { settleMonth });
    const salesHistory = page?.total === 1 ? page.data[0] : noSettlement;
    yield* put({ type: 'user/success', payload: { salesHistory } });
  },

  *getHistoryCommissionReceipt({ payload: { settleMonth } }) {
    yield* put({ type: 'user/success', payload: { historyCommissionReceipt: { loading: true } } });
    let historyCommissionReceipt = {};
    try {
      historyCommissionReceipt = { url: (yield* call(getHistoryCommissionReceipt, { settleMonth })) || null };
    } catch (failure) {
      console.error(messageOf(failure));
    }
    yield* put({ type: 'user/success', payload: { historyCommissionReceipt } });
  },

  *getCommissionRuleDescInfo({ payload: { params } }) {
    const query = { ...params, pageSize: PRODUCTS_PER_PAGE };
    return yield* call(getCommissionRuleDescInfo, query, yield* isRetailer());
  },

  *getCommissionRuleDescInfoNoPage({ payload: { params } }) {
    const { pageNo, pageSize } = params;
    const page =
      pageNo === 1 ? yield* sortedProducts(params) : yield* select(({ user }) => user.commissionRuleDescInfo);
    return { ...page, data: page.data?.slice((pageNo - 1) * pageSize, pageNo * pageSize) ?? [] };
  },

  *getShareOrderList({ params = {} }) {
    return yield* call(getShareOrderList, params);
  },
  *getShareRefundsList({ params = {} }) {
    return yield* call(getShareRefundsList, params);
  },
  *getSellerShareOrderList({ params = {} }) {
    return yield* call(getSellerShareOrderList, params, yield* isRetailer());
  },
  *getSellerRefundsOrderList({ params = {} }) {
    return yield* call(getSellerRefundsOrderList, params, yield* isRetailer());
  },
  *getSellerOwnBillList({ params = {} }) {
    return yield* call(getSellerOwnBillList, params);
  },
  *getSellerRebateBillList({ params = {} }) {
    return yield* call(getSellerRebateBillList, params);
  },
};
