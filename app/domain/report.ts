import type { Fen } from 'app/core/format/money';

/** Today's numbers, and those of the day before with the suffix "Yesterday". Rates are in hundredths of a percent. */
type WithYesterday<Names extends string> = Partial<Record<Names | `${Names}Yesterday`, number>>;

/** When the numbers were calculated: a date and a time. */
interface Summed {
  summaryAt?: string;
}

export interface ReportSummary
  extends Summed,
    WithYesterday<'orderFee' | 'orderCount' | 'payFeePerUser' | 'orderToPayTakeRate' | 'pv' | 'uv'> {
  payFee?: Fen;
  payCount?: number;
}

export type TradeMetric = 'orderFee' | 'orderCount' | 'payFee' | 'payCount' | 'orderToPayTakeRate';

export interface TradeChannelMetrics extends WithYesterday<TradeMetric> {
  /** Index in `flowChannels`; 0: all channels */
  channel: number;
}

export type ItemRanking = 'saleFee' | 'saleQuantity' | 'addCart' | 'visitPv' | 'visitUv';

export interface ItemRankEntry extends WithYesterday<'fee' | 'quantity' | 'pv' | 'uv'> {
  mainImage?: string;
  name?: string;
  specification?: string;
}

/** Page views (`pv`) or unique visitors (`uv`). */
export type VisitMetric = 'pv' | 'uv';

export interface VisitTerminalMetrics extends WithYesterday<VisitMetric> {
  subTerminal: string;
  /** Change compared to the same time yesterday. */
  pvCurrentRate?: number;
  uvCurrentRate?: number;
  /** Change compared to all of yesterday. */
  pvRate?: number;
  uvRate?: number;
}

/** Number of visits in one hour. If there were none, `pv` and `uv` may be missing. */
export interface VisitChartPoint extends Partial<Record<VisitMetric, number>> {
  showTime: string;
  subTerminal: string;
}

export interface TerminalShare {
  terminal: string;
  subTerminal: string;
  pvRate?: number;
  uvRate?: number;
}

export type VisitChartType = 'trendChart' | 'sumTrendChart' | 'terminalPieChart';

export interface VisitCharts {
  trendChart: { data: VisitChartPoint[]; compared?: VisitChartPoint[] };
  sumTrendChart: { data: VisitChartPoint[] };
  terminalPieChart: { data: TerminalShare[] };
}

export type Report<Rows> = Summed & { data: Rows };
