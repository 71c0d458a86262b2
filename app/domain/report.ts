import type { Fen } from 'app/core/format/money';

/** Figures of today, and each under the same name with "Yesterday" of the day before. Rates are hundredths of a percent. */
type WithYesterday<Names extends string> = Partial<Record<Names | `${Names}Yesterday`, number>>;

/** When the figures were made: a day and a time of day. */
interface Summed {
  summaryAt?: string;
}

export interface ReportSummary
  extends Summed,
    WithYesterday<'orderFee' | 'orderCount' | 'payFeePerUser' | 'orderToPayTakeRate' | 'pv' | 'uv'> {
  payFee?: Fen;
  payCount?: number;
}

export type TradeFigure = 'orderFee' | 'orderCount' | 'payFee' | 'payCount' | 'orderToPayTakeRate';

export interface TradeChannelFigures extends WithYesterday<TradeFigure> {
  /** The place in `flowChannels`; 0 for all together. */
  channel: number;
}

export type ItemRanking = 'saleFee' | 'saleQuantity' | 'addCart' | 'visitPv' | 'visitUv';

export interface ItemRankEntry extends WithYesterday<'fee' | 'quantity' | 'pv' | 'uv'> {
  mainImage?: string;
  name?: string;
  specification?: string;
}

/** Page views or visitors. */
export type VisitFigure = 'pv' | 'uv';

export interface VisitTerminalFigures extends WithYesterday<VisitFigure> {
  subTerminal: string;
  /** Against yesterday at the same time of day. */
  pvCurrentRate?: number;
  uvCurrentRate?: number;
  /** Of the whole of yesterday. */
  pvRate?: number;
  uvRate?: number;
}

/** An hour without visits may leave them out. */
export interface VisitChartPoint extends Partial<Record<VisitFigure, number>> {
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
