import type { Paging } from 'app/records/paging';

/** What a paged call answers; a bare list is the complete result. */
export type PageAnswer<Row> = Partial<Paging<Row>> | readonly Row[] | null | undefined;

export interface PageRequest {
  pageNo: number;
  /** Starts over, in place of what is loaded. */
  reload: boolean;
}

interface Loaded<Row> {
  rows: readonly Row[];
  /** The newest page that has arrived; 0 while there is none. */
  page: number;
  /** How many rows the newest answer said there are. */
  total: number;
}

export interface PagerState<Row> extends Loaded<Row> {
  status: 'firstLoad' | 'waiting' | 'loading' | 'allLoaded' | 'failed';
  /** A reload is out. */
  refreshing: boolean;
  /** Why the page that failed last did. */
  failure?: unknown;
}

export interface PagerOptions<Row> {
  /** Sends a request and hands its answer to `answered`; then it resolves. A rejection is a page that failed. */
  ask: (request: PageRequest) => Promise<unknown>;
  isLast: (loaded: Loaded<Row>) => boolean;
}

function readAnswer<Row>(answer: PageAnswer<Row>) {
  if (Array.isArray(answer)) return { data: answer as Row[], total: answer.length, isComplete: true };
  const { data, total = 0 } = (answer ?? {}) as Partial<Paging<Row>>;
  return { data: Array.isArray(data) ? data : [], total, isComplete: false };
}

/**
 * The workings of every paged list: which page is asked for next, and what becomes of an answer. Only the newest
 * request counts; whatever an older one brings is dropped.
 */
export function createPager<Row>({ ask, isLast }: PagerOptions<Row>) {
  let state: PagerState<Row> = { rows: [], page: 0, total: 0, status: 'firstLoad', refreshing: false };
  let current: PageRequest | undefined;
  let failed: PageRequest | undefined;
  const listeners = new Set<() => void>();

  const set = (changes: Partial<PagerState<Row>>) => {
    state = { ...state, ...changes };
    for (const listener of [...listeners]) listener();
  };
  /** Answers, once the request is over, whether it succeeded. */
  const send = async (request: PageRequest): Promise<boolean> => {
    current = request;
    failed = undefined;
    try {
      await ask(request);
      return true;
    } catch (failure) {
      if (request === current) {
        current = undefined;
        failed = request;
        set({ status: 'failed', refreshing: false, failure });
      }
      return false;
    }
  };

  return {
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    load: () => send({ pageNo: 1, reload: false }),
    /** Loads the same rows anew; the old ones stay until then. */
    reload() {
      set({ refreshing: true, status: state.status === 'allLoaded' ? 'allLoaded' : 'waiting' });
      return send({ pageNo: 1, reload: true });
    },
    /** Starts over with other rows: the old ones are gone at once. */
    restart() {
      set({ refreshing: true, status: 'firstLoad', rows: [] });
      return send({ pageNo: 1, reload: true });
    },
    next() {
      if (state.status !== 'waiting' || current) return;
      set({ status: 'loading' });
      void send({ pageNo: state.page + 1, reload: false });
    },
    /** Asks again for the page that failed. */
    retry() {
      if (!failed) return;
      set({ status: failed.pageNo > 1 ? 'loading' : 'firstLoad', refreshing: failed.reload });
      void send(failed);
    },
    /** Takes a page in behind the rows held; answers whether it did. */
    answered(request: PageRequest, answer: PageAnswer<Row>, held = state.rows): boolean {
      if (request !== current) return false;
      current = undefined;
      const { data, total, isComplete } = readAnswer(answer);
      const rows = request.pageNo === 1 ? data : [...held, ...data];
      const loaded = { rows, page: request.pageNo, total };
      const status = isComplete || isLast(loaded) ? 'allLoaded' : 'waiting';
      set({ ...loaded, status, refreshing: false });
      return true;
    },
    /** Changes the loaded rows, as after a deletion. */
    change: (rows: readonly Row[]) => set({ rows }),
    /** The list is gone: what still arrives is dropped. */
    stop() {
      current = undefined;
    },
  };
}

export type Pager<Row> = ReturnType<typeof createPager<Row>>;
