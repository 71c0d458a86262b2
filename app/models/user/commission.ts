import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import type { EffectsOf, SagaGenerator } from 'app/core/store/model';
import type { Bill } from 'app/domain/bill';
import type {
  CommissionProduct,
  CommissionQuery,
  MemberReward,
  MonthlySettlement,
  SalesRankEntry,
  ShareOrder,
} from 'app/domain/commission';
import { emptyStatistics, getSettlement } from 'app/domain/commission/settlement';
import type { Paging } from 'app/domain/paging';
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
import { loadAccountWithRoles } from './loadAccountWithRoles';

type Month = { payload: { settleMonth: string } };
type ListOf<Row> = Action<{ params?: CommissionQuery }, Paging<Row>>;
type ProductPage = Partial<Paging<CommissionProduct>>;

export interface CommissionActions {
  'user/getFullBusinessInfo': Action;
  'user/getSalesRank': Action<Record<never, never>, SalesRankEntry[]>;
  'user/getFullBusinessRuleDescImgs': Action;
  /** The settlement of a month. All amounts are 0 if the month isn't settled yet. */
  'user/getHistoryCommissionInfo': Action<Month, MonthlySettlement>;
  /** The image URL of the month's receipt, or an empty string if there is none yet. */
  'user/getHistoryCommissionReceipt': Action<Month, string>;
  'user/getCommissionRuleDescInfo': Action<
    { payload: { params?: CommissionQuery } },
    Paging<CommissionProduct>
  >;
  /**
   * Products sorted by commission, highest first. The app sorts them, so page 1 loads all products, and further pages
   * are taken from the state.
   */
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

function* isRetailer(): SagaGenerator<boolean> {
  return (yield* loadAccountWithRoles()).isRetailer;
}

function* loadSortedProducts(params: CommissionQuery): SagaGenerator<ProductPage> {
  const query = { ...params, pageSize: ALL_PRODUCTS };
  const page = yield* call(getCommissionRuleDescInfo, query, yield* isRetailer());
  const data = [...page.data].sort((one, other) => (other.commission ?? 0) - (one.commission ?? 0));
  const sorted = { ...page, data };
  yield* put({ type: 'user/setCommissionRuleDescInfo', payload: sorted });
  return sorted;
}

export const commissionEffects: EffectsOf<CommissionActions> = {
  *getFullBusinessInfo() {
    const fullBusinessInfo = { ...emptyStatistics, ...(yield* call(getIncomesStatistics, {})) };
    yield* put({ type: 'user/success', payload: { fullBusinessInfo } });
  },

  getSalesRank: () => call(getSalesRank),

  *getFullBusinessRuleDescImgs() {
    const { values } = (yield* call(getFullBusinessRuleDescImgs)) ?? {};
    if (!Array.isArray(values)) return;
    yield* put({ type: 'user/success', payload: { ruleDescImgs: values.filter(({ value }) => value) } });
  },

  *getHistoryCommissionInfo({ payload: { settleMonth } }) {
    return getSettlement(yield* call(getHistoryCommissionInfo, { settleMonth }));
  },

  getHistoryCommissionReceipt: ({ payload: { settleMonth } }) =>
    call(getHistoryCommissionReceipt, { settleMonth }),

  *getCommissionRuleDescInfo({ payload: { params } }) {
    const query = { ...params, pageSize: PRODUCTS_PER_PAGE };
    return yield* call(getCommissionRuleDescInfo, query, yield* isRetailer());
  },

  *getCommissionRuleDescInfoNoPage({ payload: { params } }) {
    const { pageNo, pageSize } = params;
    const page =
      pageNo === 1
        ? yield* loadSortedProducts(params)
        : yield* select(({ user }) => user.commissionRuleDescInfo);
    return { ...page, data: page.data?.slice((pageNo - 1) * pageSize, pageNo * pageSize) ?? [] };
  },

  getShareOrderList: ({ params = {} }) => call(getShareOrderList, params),
  getShareRefundsList: ({ params = {} }) => call(getShareRefundsList, params),
  *getSellerShareOrderList({ params = {} }) {
    return yield* call(getSellerShareOrderList, params, yield* isRetailer());
  },
  *getSellerRefundsOrderList({ params = {} }) {
    return yield* call(getSellerRefundsOrderList, params, yield* isRetailer());
  },
  getSellerOwnBillList: ({ params = {} }) => call(getSellerOwnBillList, params),
  getSellerRebateBillList: ({ params = {} }) => call(getSellerRebateBillList, params),
};
