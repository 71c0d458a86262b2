import { Toast } from 'app/components/overlay/Toast';
import { isWeb } from 'app/core/edition';
import { RequestError } from 'app/core/http/httpClient';
import { goBack } from 'app/core/navigation/actions';
import { needsReportAccess } from 'app/core/navigation/pageRegistry';
import { getCurrentScreen } from 'app/core/navigation/state';
import { type Action, CancelledError } from 'app/core/store/action';
import { isInBackgroundRefresh } from 'app/core/store/effectOrigin';
import { call, put, select } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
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
import * as service from 'app/services/dataCenter';

export interface DataCenterState {
  center: Partial<ReportSummary>;
  trade: { summaryAt?: string; all: Partial<TradeChannelMetrics>; subItems: TradeChannelMetrics[] };
  item: Partial<Record<ItemRanking, Report<ItemRankEntry[]>>>;
  /** The report on visits. Undefined until it has loaded. */
  visitCenter?: Report<VisitTerminalMetrics[]>;
  visit: Partial<Omit<VisitCharts, 'trendChart'>> & {
    /** Charts that compare today with another day, by that day in the form "YYYY-MM-DD". */
    trendChart: Partial<Record<string, VisitCharts['trendChart']>>;
  };
}

export interface DataCenterActions {
  'dataCenter/updateState': Action<{ payload: Partial<DataCenterState> }>;
  'dataCenter/updateItemState': Action<{ payload: DataCenterState['item'] }>;
  'dataCenter/updateVisitState': Action<{ payload: Partial<DataCenterState['visit']> }>;
  'dataCenter/getAll': Action;
  'dataCenter/getTradeAll': Action;
  'dataCenter/getItemTopListByType': Action<{ payload: { type: ItemRanking } }>;
  'dataCenter/getVisitAnalytic': Action<{ payload: { cache?: boolean } }>;
  'dataCenter/getChartData': Action<{ payload: { type: VisitChartType; extra: service.ChartQuery } }>;
}

/**
 * The value of `status` in the response body if the user has no access. Don't check the HTTP status instead, because
 * gateway errors have the same one.
 */
const ACCESS_DENIED_STATUS = 500;
const LEAVE_PAUSE_MS = 600;
let screenLeftAt = 0;

/**
 * Runs a report request. If the user has no access, shows a message and closes the screen. When several requests are
 * rejected at the same time, only one screen is closed.
 */
function* callReportApi<Data>(request: () => Promise<Data>) {
  try {
    return yield* call(request);
  } catch (failure) {
    const isAccessDenied =
      failure instanceof RequestError && Number(failure.response?.body?.status) === ACCESS_DENIED_STATUS;
    if (!isAccessDenied || (yield* isInBackgroundRefresh())) throw failure;
    Toast.info('您无权查看此页面', 2);
    const { router, user } = yield* select((state) => state);
    const isOnReport = needsReportAccess(getCurrentScreen(router).routeName);
    if (isOnReport && Date.now() - screenLeftAt > LEAVE_PAUSE_MS) {
      screenLeftAt = Date.now();
      yield* put({ type: 'router/apply', payload: goBack() });
      if (isWeb) yield* put({ type: 'home/refresh' });
      yield* put({ type: 'user/getUserInfo', userId: user.userId });
    }
    throw new CancelledError();
  }
}

export const dataCenter = createModel({
  namespace: 'dataCenter',
  state: {
    center: {},
    trade: { all: {}, subItems: [] },
    item: {},
    visit: { trendChart: {} },
  },
  reducers: {
    updateState: (state, { payload }) => ({ ...state, ...payload }),
    updateItemState: (state, { payload }) => ({ ...state, item: { ...state.item, ...payload } }),
    updateVisitState: (state, { payload }) => ({ ...state, visit: { ...state.visit, ...payload } }),
  },
  effects: {
    *getAll() {
      const center = yield* callReportApi(service.getAll);
      if (center) yield* put({ type: 'dataCenter/updateState', payload: { center } });
    },
    *getTradeAll() {
      const { summaryAt, data } = yield* callReportApi(service.getTradeAll);
      const trade = {
        summaryAt,
        // If the server sends no total, use an empty one. The screen then shows zeros instead of loading forever.
        all: data.find(({ channel }) => channel === 0) ?? (data.length > 0 ? { channel: 0 } : {}),
        subItems: data.filter(({ channel }) => channel),
      };
      yield* put({ type: 'dataCenter/updateState', payload: { trade } });
    },
    *getItemTopListByType({ payload: { type } }) {
      const ranking = yield* callReportApi(() => service.getItemTopListByType(type));
      yield* put({ type: 'dataCenter/updateItemState', payload: { [type]: ranking } });
    },
    *getVisitAnalytic({ payload: { cache } }) {
      const visitCenter = yield* callReportApi(() => service.getVisitAnalytic(cache));
      yield* put({ type: 'dataCenter/updateState', payload: { visitCenter } });
    },
    *getChartData({ payload: { type, extra } }) {
      const chart = yield* callReportApi(() => service.getChartData(type, extra));
      const { trendChart } = yield* select(({ dataCenter: { visit } }) => visit);
      const response = type === 'trendChart' ? { ...trendChart, [extra.dateCompared]: chart } : chart;
      yield* put({ type: 'dataCenter/updateVisitState', payload: { [type]: response } });
    },
  },
});
