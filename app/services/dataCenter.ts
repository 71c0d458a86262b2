import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type {
  ItemRankEntry,
  ItemRanking,
  Report,
  ReportSummary,
  TradeChannelFigures,
  VisitCharts,
  VisitChartType,
  VisitTerminalFigures,
} from 'app/records/report';

export const getAll = () => httpClient.get<ReportSummary>(url`/api/quorvel/report/app/main/all`).body();

export const getTradeAll = () =>
  httpClient.get<Report<TradeChannelFigures[]>>(url`/api/quorvel/report/app/trade/analytic`).body();

const rankings = {
  saleFee: url`/api/quorvel/report/app/item/top/lists/sale/fee`,
  saleQuantity: url`/api/quorvel/report/app/item/top/lists/sale/quantity`,
  addCart: url`/api/quorvel/report/app/item/top/lists/add/cart`,
  visitPv: url`/api/quorvel/report/app/item/top/lists/visit/pv`,
  visitUv: url`/api/quorvel/report/app/item/top/lists/visit/uv`,
};

export const getItemTopListByType = (type: ItemRanking) =>
  httpClient.get<Report<ItemRankEntry[]>>(rankings[type]).body();

/** Without `cache` the server counts anew. */
export const getVisitAnalytic = (cache = true) =>
  httpClient
    .get<Report<VisitTerminalFigures[]>>(url`/api/quorvel/report/app/visit/analytic`)
    .query({ cache })
    .body();

const charts = {
  trendChart: url`/api/quorvel/report/app/visit/trend/chart`,
  sumTrendChart: url`/api/quorvel/report/app/visit/sum/trend/chart`,
  terminalPieChart: url`/api/quorvel/report/app/visit/terminal/pie/chart`,
};

export interface ChartQuery {
  /** "YYYY-MM-DD"; only the day's trend is compared. */
  dateCompared?: string;
  cache?: boolean;
}

export const getChartData = (type: VisitChartType, { dateCompared, cache = true }: ChartQuery) =>
  httpClient
    .get<VisitCharts[VisitChartType]>(charts[type])
    .query(type === 'trendChart' ? { dateCompared, cache } : { cache })
    .body();
