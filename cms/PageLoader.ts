import { RequestError } from 'app/core/http/httpClient';
import { parseServerJson, reviveTextField } from 'app/core/parse';
import { type DesignPageRef, getDesignPage } from 'app/services/design';
import { designStorage } from './designStorage';
import { pageCrashGuard } from './pageCrashGuard';
import { takePreloadedPage } from './preloadPage';
import type { DesignPageRecord, Layout } from './records';

export interface DesignPageProps extends DesignPageRef {
  /** Change this to another positive number to reload the page. */
  refreshCount?: number;
  /** IDs of the enclosing pages, the outermost first, separated by commas. */
  pageRoute?: string;
  /** Called with the cached page, if there is one, and then with the server's version. */
  onLoad?: (page: DesignPageRecord, isEmpty: boolean) => void;
  onLoadError?: (error: { status?: number; message: string }) => void;
}

export interface RenderedPage {
  /** The widgets to show. An empty list if the page can't be loaded. */
  layout: Layout;
  /** The JSON that `layout` was parsed from. If it hasn't changed, the page isn't rendered again. */
  text?: string;
  /** IDs of the enclosing pages and this one, the outermost first, separated by commas. */
  pageRoute?: string;
  storageKey: string;
}

const WIDGET_RECORD = /(["'])type\1\s*:\s*(["'])component\2/;
export const isDesignPartEmpty = (text = '') => text.trim() !== '' && !WIDGET_RECORD.test(text);

/** Removes colors that the operators have emptied, so that the widget's default applies. */
const reviveSetting = (name: string, value: unknown) =>
  value === '' && /color$/i.test(name) ? undefined : reviveTextField(name, value);

/**
 * Parses a page's JSON. A category page is a single record instead of a list, and becomes a widget that fills the page.
 */
function readLayout(text: string): Layout {
  const layout = parseServerJson(text, reviveSetting) as Layout;
  if (Array.isArray(layout)) return layout;
  return { ...layout, key: 'categories', component: 'categories', __styles: { flex: 1 } };
}

const getPageJson = ({ data }: Pick<DesignPageRecord, 'data'>) => data || '[]';

/** Converts a page from the server or the cache for rendering. */
export function toRenderedPage(
  storageKey: string,
  { id, data }: DesignPageRecord,
  outerRoute?: string,
): RenderedPage {
  const text = getPageJson({ data });
  const pageRoute = [outerRoute, id].filter(Boolean).join(',');
  return { layout: readLayout(text), text, pageRoute, storageKey };
}

/** The server's status code for a page that has moved to the home tab. */
const MOVED_TO_HOME = 402;
const isServerDown = (status = 0) => status >= 500;

export interface PageError {
  status?: number;
  /** True if the page has crashed the app at least twice in a row and hasn't changed since. */
  hasCrashedApp?: boolean;
}

/** Connects a `PageLoader` to the component that shows the page. */
interface PageLoadCallbacks {
  /** False if a newer load has started. This one must then no longer render, store or report anything. */
  isLatest: () => boolean;
  getProps: () => DesignPageProps;
  getRenderedPage: () => RenderedPage | undefined;
  render: (page: RenderedPage) => void;
  goHome: () => void;
  /** Ends the loading state, with the error if the request failed. */
  finish: (error?: PageError) => void;
}

/** Loads a page once: shows the cached version, then the server's. */
export class PageLoader {
  private renderedText: string | undefined;

  constructor(
    private readonly key: string,
    private readonly callbacks: PageLoadCallbacks,
  ) {
    this.renderedText = callbacks.getRenderedPage()?.text;
  }

  async run() {
    const props = this.callbacks.getProps();
    const request = (!props.isPreview && takePreloadedPage(this.key)) || getDesignPage(props);
    // Prevent an unhandled rejection while the cached page is read. The error is handled in the `catch` below.
    request.catch(() => {});
    const cachedPage = await this.showCachedPage();
    try {
      const response = await request;
      if (!this.callbacks.isLatest()) return;
      // A page with a name but without data exists and has no widgets yet, so it isn't an error.
      if (!cachedPage && (response?.data ?? response?.name) === undefined)
        throw new Error('The response contains no page');
      const page = { ...cachedPage, ...response } as DesignPageRecord;
      if (pageCrashGuard.getCrashCount(this.key) > 1 && page.data === cachedPage?.data)
        return this.reportCrash();
      if (getPageJson(page) !== this.renderedText) await this.startCrashGuard(page);
      if (!this.callbacks.isLatest()) return;
      this.callbacks.finish();
      if (!cachedPage && response.data === '') return this.removePage();
      if (this.renderIfChanged(page)) void designStorage.setItem(this.key, page).catch(() => {});
    } catch (error) {
      if (this.callbacks.isLatest()) await this.handleError(error as Error, cachedPage);
    }
  }

  private async showCachedPage(): Promise<DesignPageRecord | undefined> {
    try {
      const cachedPage = await designStorage.getItem(this.key);
      if (cachedPage && this.callbacks.isLatest() && pageCrashGuard.getCrashCount(this.key) === 0)
        this.renderIfChanged(cachedPage);
      return cachedPage;
    } catch {
      if (this.callbacks.isLatest()) this.removePage();
      return undefined;
    }
  }

  /**
   * Stores on the device that the page is about to be rendered, so that after a crash the next start knows which page
   * caused it. If the page has crashed the app before, also caches it: after another crash, it stays hidden until the
   * server has a different version.
   */
  private async startCrashGuard(page: DesignPageRecord) {
    await pageCrashGuard.waitForTurn(this.key);
    const hasCrashedApp = pageCrashGuard.getCrashCount(this.key) > 0;
    await pageCrashGuard.startWatching(this.key);
    if (hasCrashedApp) await designStorage.setItem(this.key, page).catch(() => {});
  }

  /** Shows the page if it has changed. Returns whether it has. */
  private renderIfChanged(page: DesignPageRecord): boolean {
    const { pageRoute, onLoad } = this.callbacks.getProps();
    const text = getPageJson(page);
    onLoad?.(page, isDesignPartEmpty(text));
    pageCrashGuard.stopWatchingSoon(this.key);
    if (text === this.renderedText) return false;
    this.callbacks.render(toRenderedPage(this.key, page, pageRoute));
    this.renderedText = text;
    return true;
  }

  /**
   * Used if the server can't be reached. Shows a cached page that has crashed the app only once, because the crash may
   * have had another cause.
   */
  private async showCachedAfterCrash(cachedPage: DesignPageRecord) {
    if (pageCrashGuard.getCrashCount(this.key) !== 1) return;
    await this.startCrashGuard(cachedPage);
    if (this.callbacks.isLatest()) this.renderIfChanged(cachedPage);
  }

  private reportCrash() {
    this.callbacks.finish({ hasCrashedApp: true });
    this.callbacks.getProps().onLoadError?.({ message: 'This page has crashed the app' });
  }

  private removePage() {
    this.callbacks.render({ layout: [], storageKey: this.key });
    pageCrashGuard.stopWatchingSoon(this.key);
    void designStorage.removeItem(this.key).catch(() => {});
  }

  private async handleError(error: Error, cachedPage: DesignPageRecord | undefined) {
    const status = error instanceof RequestError ? error.status : undefined;
    const isConnectionLost = error instanceof RequestError && status === undefined;
    this.callbacks.finish(status === MOVED_TO_HOME ? undefined : { status });
    // A lost connection or a server error doesn't mean that the page was deleted, so keep the cached one.
    if (cachedPage && (isConnectionLost || isServerDown(status)))
      return this.showCachedAfterCrash(cachedPage);
    if (status === MOVED_TO_HOME) this.callbacks.goHome();
    else this.callbacks.getProps().onLoadError?.({ status, message: error.message });
    this.removePage();
  }
}
