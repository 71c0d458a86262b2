import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { CommissionStatistics } from 'app/domain/commission';
import type { PageQuery, Paging } from 'app/domain/paging';
import type { SettleMemberReward } from 'app/domain/sellerOrder';
import type { SettleStatistic } from 'app/domain/shopIncome';

export const getIncomesStatistics = ({ month }: { month?: string }) =>
  httpClient.get<CommissionStatistics>(url`/api/quorvel/share/orders/statistics`).query({ month }).body();

export const getO2OShopIncomesStatistics = () =>
  httpClient.get<SettleStatistic>(url`/api/quorvel/settle/statistic`).body();

/** A partner shop's rewards for new members. */
export const getShopRewards = (query: PageQuery) =>
  httpClient
    .get<Paging<SettleMemberReward>>(url`/api/quorvel/settle/member/reward/paging`)
    .query(query)
    .page();

export const getShopRewardRefunds = (query: PageQuery) =>
  httpClient
    .get<Paging<SettleMemberReward>>(url`/api/quorvel/settle/member/reward/refund/paging`)
    .query(query)
    .page();
