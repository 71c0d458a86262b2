import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { CommissionStatistics } from 'app/records/commission';
import type { SettleStatistic } from 'app/records/settlement';

export const getIncomesStatistics = ({ month }: { month?: string }) =>
  httpClient.get<CommissionStatistics>(url`/api/quorvel/share/orders/statistics`).query({ month }).body();

export const getO2OShopIncomesStatistics = () =>
  httpClient.get<SettleStatistic>(url`/api/quorvel/settle/statistic`).body();
