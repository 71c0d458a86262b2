import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel, type SagaGenerator } from 'app/core/store/model';
import type { ReceiverInfo } from 'app/domain/address';
import type { PageQuery, Paging } from 'app/domain/paging';
import type { Probation, ProbationReport, ProbationRule } from 'app/domain/probation';
import { getReceiverInfo } from 'app/services/address';
import * as service from 'app/services/probation';

export interface ProbationState {
  /** Number of rows of the list that was loaded last, and whether it is empty. */
  total: number;
  empty: boolean;
  probationItemList: Probation[];
  myProbationList: Probation[];
  probationReportList: ProbationReport[];
  /** HTML; undefined while it loads. */
  probationItemDetailInfo?: unknown;
  probationItemBaseInfo: Partial<Probation>;
  probationReportDetail: Partial<ProbationReport>;
  probationRule: ProbationRule;
  defaultAddress?: ReceiverInfo;
  /** Whether the server accepted the user's last application. */
  applyStatus: boolean;
}

interface PageOf<Row, Query = PageQuery> {
  params: Query;
  /** The rows that are already loaded. */
  oldList: Row[];
}

export interface ProbationActions {
  'probation/success': Action<{ payload: Partial<ProbationState> }>;
  'probation/getProbationItemList': Action<{ payload: PageOf<Probation> }>;
  'probation/getMyProbationList': Action<{ payload: PageOf<Probation, PageQuery & { type: number }> }>;
  'probation/getProbationReportList': Action<PageOf<ProbationReport>>;
  'probation/getProbationItemDetailInfo': Action<{ payload: { id: Id } }>;
  'probation/getProbationItemBaseInfo': Action<{ payload: { id: Id } }>;
  'probation/getProbationReportDetail': Action<{ payload: { id: Id } }>;
  'probation/getProbationRule': Action;
  'probation/getUserDefaultAddress': Action;
  /** Resolves to whether the server accepted the application. */
  'probation/applyProbation': Action<{ payload: { params: object } }, boolean>;
}

const emptyRule: ProbationRule = { advertise: '', detail: '' };

const store = (payload: Partial<ProbationState>) => put({ type: 'probation/success', payload });

/** Loads a page and appends it to the list. Page 1 clears the list first. */
function* loadPage<Row>(
  { params, oldList }: PageOf<Row>,
  load: () => Promise<Paging<Row>>,
  toState: (rows: Row[]) => Partial<ProbationState>,
): SagaGenerator {
  if (params.pageNo === 1) yield* store({ total: 0, empty: true, ...toState([]) });
  const { data, total, empty } = yield* call(load);
  yield* store({ total, empty, ...toState([...oldList, ...data]) });
}

/** Product trials: users apply for free products, and publish reports about them. */
export const probation = createModel({
  namespace: 'probation',
  state: {
    total: 0,
    empty: true,
    probationItemList: [],
    myProbationList: [],
    probationReportList: [],
    probationItemBaseInfo: {},
    probationReportDetail: {},
    probationRule: emptyRule,
    applyStatus: true,
  },
  reducers: {
    success: (state, { payload }) => ({ ...state, ...payload }),
  },
  effects: {
    *getProbationItemList({ payload }) {
      yield* loadPage(
        payload,
        () => service.getProbationItemList(payload.params),
        (probationItemList) => ({ probationItemList }),
      );
    },
    *getMyProbationList({ payload }) {
      yield* loadPage(
        payload,
        () => service.getMyProbationList(payload.params),
        (myProbationList) => ({ myProbationList }),
      );
    },
    *getProbationReportList({ params, oldList }) {
      yield* loadPage(
        { params, oldList },
        () => service.getProbationReportList(params),
        (probationReportList) => ({ probationReportList }),
      );
    },
    *getProbationItemDetailInfo({ payload: { id } }) {
      yield* store({ probationItemDetailInfo: undefined });
      yield* store({ probationItemDetailInfo: yield* call(service.getProbationItemBaseInfo, id) });
    },
    *getProbationItemBaseInfo({ payload: { id } }) {
      yield* store({ probationItemBaseInfo: {} });
      yield* store({ probationItemBaseInfo: yield* call(service.getProbationItemDetailInfo, id) });
    },
    *getProbationReportDetail({ payload: { id } }) {
      yield* store({ probationReportDetail: {} });
      yield* store({ probationReportDetail: yield* call(service.getProbationReportDetail, id) });
    },
    *getProbationRule() {
      yield* store({ probationRule: (yield* call(service.getProbationRule)) ?? emptyRule });
    },
    *getUserDefaultAddress() {
      const addresses = yield* call(getReceiverInfo);
      yield* store({ defaultAddress: addresses.findLast(({ isDefault }) => isDefault) });
    },
    *applyProbation({ payload: { params } }) {
      const applyStatus = yield* call(service.applyProbation, params);
      yield* store({ applyStatus });
      return applyStatus;
    },
  },
  latest: ['getProbationItemDetailInfo', 'getProbationItemBaseInfo', 'getProbationReportDetail'],
  leading: ['applyProbation'],
});
