import type { Paging } from 'app/domain/paging';

/** The response of a paged request. An array is the complete list. */
export type PageResult<Row> = Partial<Paging<Row>> | readonly Row[] | null | undefined;

export interface PageRequest {
  pageNo: number;
  /** `next` adds the page to the current rows; `first` and `reload` replace them. */
  kind: 'first' | 'reload' | 'next';
  /** Set by `refreshInPlace`: the number of pages to load in a single request. */
  pages?: number;
}

interface Loaded<Row> {
  rows: readonly Row[];
  /** Number of the last page that has loaded; 0 at first. */
  page: number;
  /** The total number of rows, according to the latest response. */
  total: number;
}

export interface PagerState<Row> extends Loaded<Row> {
  /**
   * `firstLoad`: nothing has loaded yet. `idle`: there are more pages, and none is loading. `loading`: the next page is
   * loading. `allLoaded`: there are no more pages. `failed`: the last request failed, see `error`.
   */
  status: 'firstLoad' | 'idle' | 'loading' | 'allLoaded' | 'failed';
  /** Whether the first page is being reloaded. */
  refreshing: boolean;
  /** The error of the last request that failed. */
  error?: unknown;
}

export interface PagerOptions<Row> {
  /** Sends the request, passes the response to `receivePage`, and resolves. If it rejects, the page has failed. */
  fetchPage: (request: PageRequest) => Promise<unknown>;
  isLast: (loaded: Loaded<Row>) => boolean;
  pageSize: number;
  /**
   * Returns a key that is unique across all pages, so that no row is added twice. By default every loaded row counts as
   * new.
   */
  keyExtractor?: (row: Row) => string | number;
}

interface ReceiveOptions<Row> {
  /** The rows that the page is added to. By default those of the pager. */
  previousRows?: readonly Row[];
  /** Loads the next page immediately, even if this one is empty. */
  fetchNext?: boolean;
}

function parsePage<Row>(response: PageResult<Row>) {
  if (Array.isArray(response)) return { data: response as Row[], total: response.length, isComplete: true };
  const { data, total = 0 } = (response ?? {}) as Partial<Paging<Row>>;
  return { data: Array.isArray(data) ? data : [], total, isComplete: false };
}

/**
 * The logic behind all paged lists. It decides which page to load next, and adds the loaded rows to the list. Only the
 * latest request counts: responses to earlier ones are ignored.
 */
export function createPager<Row>({
  fetchPage: sendRequest,
  isLast,
  pageSize,
  keyExtractor,
}: PagerOptions<Row>) {
  /**
   * How many of the server's rows have been loaded without a gap. The next page starts there. Deleting a row reduces
   * the number, because a row of the next page moves up.
   */
  let loadedCount = 0;
  let state: PagerState<Row> = { rows: [], page: 0, total: 0, status: 'firstLoad', refreshing: false };
  let current: PageRequest | undefined;
  let failed: PageRequest | undefined;
  const listeners = new Set<() => void>();

  const set = (changes: Partial<PagerState<Row>>) => {
    state = { ...state, ...changes };
    for (const listener of [...listeners]) listener();
  };
  /** Resolves to whether the request succeeded. */
  const send = async (request: PageRequest): Promise<boolean> => {
    current = request;
    failed = undefined;
    try {
      await sendRequest(request);
      return true;
    } catch (error) {
      if (request === current) {
        current = undefined;
        // Don't show errors of `refreshInPlace`, because it runs in the background. If the user is waiting at the end
        // of the list, load the next page.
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

  /** Returns the row's key, or the row itself if it has none. */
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
    // If `refreshInPlace` is running, don't send another request, because it loads one more page anyway.
    if (!current) void send(nextPage());
  };

  return {
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** Loads the first page. Call this when the list mounts. */
    load: () => send({ pageNo: 1, kind: 'first' }),
    /** Reloads the first page. The current rows stay until the new ones arrive, even if the request fails. */
    reload,
    /**
     * Loads other rows, such as the results of another search. The current rows stay until the response arrives, but
     * are removed if the request fails.
     */
    async replace() {
      await reload();
      if (failed?.kind === 'reload') set({ rows: [] });
    },
    /**
     * Reloads all loaded pages, so that the user keeps their position. Loads `extraPages` more, because new rows may
     * have moved the current ones down.
     */
    refreshInPlace(extraPages = 1) {
      const { rows, status } = state;
      if (rows.length === 0 && status !== 'allLoaded') return reload();
      set({ refreshing: false, status: ['allLoaded', 'idle'].includes(status) ? status : 'loading' });
      const pages = Math.ceil(rows.length / pageSize) + extraPages;
      return send({ pageNo: 1, kind: 'reload', pages });
    },
    /** Removes all rows immediately, and loads the first page. */
    restart() {
      set({ refreshing: true, status: 'firstLoad', rows: [] });
      return send({ pageNo: 1, kind: 'reload' });
    },
    next,
    /** Loads the page again that has failed. */
    retry() {
      if (!failed) return;
      set({
        status: failed.kind === 'next' ? 'loading' : 'firstLoad',
        refreshing: failed.kind === 'reload',
      });
      void send(failed.kind === 'next' ? nextPage() : failed);
    },
    /**
     * Adds a loaded page to the rows. Returns false if it ignored the page, because there has been another request
     * since.
     */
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
      // Without new rows, the list doesn't re-render and wouldn't ask for the next page.
      if (fetchNext || (kind === 'next' && newRows.length === 0)) next();
      return true;
    },
    /** Removes a row, for example after the server has deleted it. */
    remove(row: Row) {
      const removedKey = getKey(row);
      const rows = state.rows.filter((other) => getKey(other) !== removedKey);
      loadedCount = Math.max(0, loadedCount - (state.rows.length - rows.length));
      set({ rows });
      if (rows.length === 0 && state.status !== 'allLoaded') void reload();
      // Repeat a running request, because its response may still contain the deleted row.
      else if (current) void send(current.kind === 'next' ? nextPage() : { ...current });
    },
    /** Ignores the responses of running requests. Call this when the list unmounts. */
    stop() {
      current = undefined;
    },
  };
}

export type Pager<Row> = ReturnType<typeof createPager<Row>>;
