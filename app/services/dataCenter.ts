import { httpClient, RequestError } from 'app/core/http/httpClient';
import { type Url, url } from 'app/core/http/url';
import type {
  ItemRankEntry,
  ItemRanking,
  Report,
  ReportSummary,
  TradeChannelFigures,
  VisitCharts,
  VisitChartType,
  VisitTerminalFigures,
} from 'app/domain/report';

/** Figures over rows. Without rows a report is an empty one; what doesn't say when it was made is none. */
async function fetchReport<Answer extends { data: unknown[] }>(
  path: Url,
  query: object = {},
): Promise<Answer> {
  const { body } = await httpClient.get<Report<unknown> | undefined>(path).query(query);
  const report = { data: [], ...body };
  if (!report.summaryAt || !Array.isArray(report.data))
    throw new RequestError('The answer is no report', `GET ${path}`);
  return report as Answer;
}

export const getAll = () =>
  httpClient.get<ReportSummary | undefined>(url`/api/quorvel/report/app/main/all`).body();

export const getTradeAll = () =>
  fetchReport<Report<TradeChannelFigures[]>>(url`/api/quorvel/report/app/trade/analytic`);

const rankingPaths = {
  saleFee: url`/api/quorvel/report/app/item/top/lists/sale/fee`,
  saleQuantity: url`/api/quorvel/report/app/item/top/lists/sale/quantity`,
  addCart: url`/api/quorvel/report/app/item/top/lists/add/cart`,
  visitPv: url`/api/quorvel/report/app/item/top/lists/visit/pv`,
  visitUv: url`/api/quorvel/report/app/item/top/lists/visit/uv`,
};

export const getItemTopListByType = (type: ItemRanking) =>
  fetchReport<Report<ItemRankEntry[]>>(rankingPaths[type]);

/** Without `cache` the server counts anew. */
export const getVisitAnalytic = (cache = true) =>
  fetchReport<Report<VisitTerminalFigures[]>>(url`/api/quorvel/report/app/visit/analytic`, { cache });

const chartPaths = {
  trendChart: url`/api/quorvel/report/app/visit/trend/chart`,
  sumTrendChart: url`/api/quorvel/report/app/visit/sum/trend/chart`,
  terminalPieChart: url`/api/quorvel/report/app/visit/terminal/pie/chart`,
};

export interface ChartQuery {
  /** "YYYY-MM-DD"; only the day's trend is compared. */
  dateCompared: string;
  cache?: boolean;
}

export const getChartData = (type: VisitChartType, { dateCompared, cache = true }: ChartQuery) =>
  fetchReport<VisitCharts[VisitChartType]>(
    chartPaths[type],
    type === 'trendChart' ? { dateCompared, cache } : { cache },
  );
