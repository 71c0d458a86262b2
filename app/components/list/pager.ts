import type { Paging } from 'app/domain/paging';

/** What a paged call answers; a bare list is the complete result. */
export type PageResult<Row> = Partial<Paging<Row>> | readonly Row[] | null | undefined;

export interface PageRequest {
  pageNo: number;
  /** A next page comes behind the rows held; the two others in their place. */
  kind: 'first' | 'reload' | 'next';
  /** A renewal asks for so many pages as for one. */
  pages?: number;
}

interface Loaded<Row> {
  rows: readonly Row[];
  /** The newest page that has arrived; 0 while there is none. */
  page: number;
  /** How many rows the newest answer said there are. */
  total: number;
}

export interface PagerState<Row> extends Loaded<Row> {
  /** `idle`: more pages can be loaded, and none is loading. */
  status: 'firstLoad' | 'idle' | 'loading' | 'allLoaded' | 'failed';
  /** A reload is out. */
  refreshing: boolean;
  /** Why the page that failed last did. */
  error?: unknown;
}

export interface PagerOptions<Row> {
  /** Sends a request and hands its answer to `answered`; then it resolves. A rejection is a page that failed. */
  fetchPage: (request: PageRequest) => Promise<unknown>;
  isLast: (loaded: Loaded<Row>) => boolean;
  pageSize: number;
  /** What a row is known by. Without it every row that comes is a new one. */
  keyExtractor?: (row: Row) => string | number;
}

interface ReceiveOptions<Row> {
  /** The rows that the page comes behind. */
  previousRows?: readonly Row[];
  /** The next page is wanted at once, also when this one holds nothing. */
  fetchNext?: boolean;
}

function parsePage<Row>(response: PageResult<Row>) {
  if (Array.isArray(response)) return { data: response as Row[], total: response.length, isComplete: true };
  const { data, total = 0 } = (response ?? {}) as Partial<Paging<Row>>;
  return { data: Array.isArray(data) ? data : [], total, isComplete: false };
}

/**
 * The workings of every paged list: which page is asked for next, and what becomes of an answer. Only the newest
 * request counts; whatever an older one brings is dropped.
 */
export function createPager<Row>({ fetchPage: ask, isLast, pageSize, keyExtractor }: PagerOptions<Row>) {
  /** So many of the server's rows are held without a gap. Each row removed lets one move up from the next page. */
  let loadedCount = 0;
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
    } catch (error) {
      if (request === current) {
        current = undefined;
        // Nobody has asked for a renewal: what is there stays, and goes on for who waits at its end.
        if (request.pages) {
          if (state.status === 'loading') void send(nextPage());
          return false;
        }
        failed = request;
        set({ status: 'failed', refreshing: false, error });
      }
      return false;
    }
  };

  /** The row's key, or the row itself where it has none. */
  const getKey = (row: Row) => {
    try {
      return keyExtractor?.(row) ?? row;
    } catch {
      return row;
    }
  };
  const nextPage = (): PageRequest => ({ pageNo: Math.floor(loadedCount / pageSize) + 1, kind: 'next' });
  const reload = () => {
    set({ refreshing: true, status: state.status === 'allLoaded' ? 'allLoaded' : 'idle' });
    return send({ pageNo: 1, kind: 'reload' });
  };
  const next = () => {
    if (state.status !== 'idle' || (current && !current.pages)) return;
    set({ status: 'loading' });
    // A renewal brings the next page too.
    if (!current) void send(nextPage());
  };

  return {
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    load: () => send({ pageNo: 1, kind: 'first' }),
    /** Loads the same rows anew; the old ones stay until then. */
    reload,
    /** Loads other rows: the old ones stay until these come, and are gone when they don't. */
    async replace() {
      await reload();
      if (failed?.kind === 'reload') set({ rows: [] });
    },
    /** Loads all rows held anew, and not the first page alone; `more` pages besides, for rows that have moved down. */
    refreshInPlace(extraPages = 1) {
      const { rows, status } = state;
      if (rows.length === 0 && status !== 'allLoaded') return reload();
      set({ refreshing: false, status: ['allLoaded', 'idle'].includes(status) ? status : 'loading' });
      const pages = Math.ceil(rows.length / pageSize) + extraPages;
      return send({ pageNo: 1, kind: 'reload', pages });
    },
    /** Starts over with other rows: the old ones are gone at once. */
    restart() {
      set({ refreshing: true, status: 'firstLoad', rows: [] });
      return send({ pageNo: 1, kind: 'reload' });
    },
    next,
    /** Asks again for the page that failed. */
    retry() {
      if (!failed) return;
      set({
        status: failed.kind === 'next' ? 'loading' : 'firstLoad',
        refreshing: failed.kind === 'reload',
      });
      void send(failed.kind === 'next' ? nextPage() : failed);
    },
    /** Takes a page in; answers whether it did. */
    receivePage(
      request: PageRequest,
      response: PageResult<Row>,
      { previousRows = state.rows, fetchNext = false }: ReceiveOptions<Row> = {},
    ): boolean {
      if (request !== current) return false;
      current = undefined;
      const { pageNo, kind, pages } = request;
      const { data, total, isComplete } = parsePage(response);
      const page = pages ? Math.max(1, Math.ceil(data.length / pageSize)) : pageNo;
      loadedCount = page * pageSize;
      const previous = kind === 'next' ? previousRows : [];
      const previousKeys = new Set(previous.map(getKey));
      const newRows = data.filter((row) => !previousKeys.has(getKey(row)));
      const loaded = { rows: [...previous, ...newRows], page, total };
      const isPastEnd =
        kind === 'next' &&
        !fetchNext &&
        (data.length === 0 || (newRows.length === 0 && loadedCount >= total));
      const status = isComplete || isPastEnd || isLast(loaded) ? 'allLoaded' : 'idle';
      set({ ...loaded, status, refreshing: false });
      // A page without news draws nothing that could ask for the next one.
      if (fetchNext || (kind === 'next' && newRows.length === 0)) next();
      return true;
    },
    /** Takes a row out, as after the server has deleted it. */
    remove(row: Row) {
      const removedKey = getKey(row);
      const rows = state.rows.filter((other) => getKey(other) !== removedKey);
      loadedCount = Math.max(0, loadedCount - (state.rows.length - rows.length));
      set({ rows });
      if (rows.length === 0 && state.status !== 'allLoaded') void reload();
      // What is on its way may be older than the deletion.
      else if (current) void send(current.kind === 'next' ? nextPage() : { ...current });
    },
    /** The list is gone: what still arrives is dropped. */
    stop() {
      current = undefined;
    },
  };
}

export type Pager<Row> = ReturnType<typeof createPager<Row>>;
