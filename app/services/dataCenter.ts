import { httpClient, RequestError } from 'app/core/http/httpClient';
import { type Url, url } from 'app/core/http/url';
import type {
  ItemRankEntry,
  ItemRanking,
  Report,
  ReportSummary,
  TradeChannelMetrics,
  VisitCharts,
  VisitChartType,
  VisitTerminalMetrics,
} from 'app/domain/report';

/** Loads a report. `data` may be missing if it has no rows, but a response without `summaryAt` isn't a report. */
async function fetchReport<Data extends { data: unknown[] }>(path: Url, query: object = {}): Promise<Data> {
  const { body } = await httpClient.get<Report<unknown> | undefined>(path).query(query);
  const report = { data: [], ...body };
  if (!report.summaryAt || !Array.isArray(report.data))
    throw new RequestError('The response is not a report', `GET ${path}`);
  return report as Data;
}

export const getAll = () =>
  httpClient.get<ReportSummary | undefined>(url`/api/quorvel/report/app/main/all`).body();

export const getTradeAll = () =>
  fetchReport<Report<TradeChannelMetrics[]>>(url`/api/quorvel/report/app/trade/analytic`);

const rankingPaths = {
  saleFee: url`/api/quorvel/report/app/item/top/lists/sale/fee`,
  saleQuantity: url`/api/quorvel/report/app/item/top/lists/sale/quantity`,
  addCart: url`/api/quorvel/report/app/item/top/lists/add/cart`,
  visitPv: url`/api/quorvel/report/app/item/top/lists/visit/pv`,
  visitUv: url`/api/quorvel/report/app/item/top/lists/visit/uv`,
};

export const getItemTopListByType = (type: ItemRanking) =>
  fetchReport<Report<ItemRankEntry[]>>(rankingPaths[type]);

/** Loads the number of visits. If `cache` is false, the server calculates it again. */
export const getVisitAnalytic = (cache = true) =>
  fetchReport<Report<VisitTerminalMetrics[]>>(url`/api/quorvel/report/app/visit/analytic`, { cache });

const chartPaths = {
  trendChart: url`/api/quorvel/report/app/visit/trend/chart`,
  sumTrendChart: url`/api/quorvel/report/app/visit/sum/trend/chart`,
  terminalPieChart: url`/api/quorvel/report/app/visit/terminal/pie/chart`,
};

export interface ChartQuery {
  /** In the form "YYYY-MM-DD". Only `trendChart` can be compared with another day. */
  dateCompared: string;
  cache?: boolean;
}

export const getChartData = (type: VisitChartType, { dateCompared, cache = true }: ChartQuery) =>
  fetchReport<VisitCharts[VisitChartType]>(
    chartPaths[type],
    type === 'trendChart' ? { dateCompared, cache } : { cache },
  );
