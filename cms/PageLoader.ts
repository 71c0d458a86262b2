import { RequestError } from 'app/core/http/httpClient';
import { readJson, reviveTextField } from 'app/core/parse';
import { type DesignPageRef, getDesignPage } from 'app/services/design';
import { designStorage } from './designStorage';
import { pageCrashGuard } from './pageCrashGuard';
import { takePreloadedPage } from './preloadPage';
import type { DesignPageRecord, Layout } from './records';

export interface DesignPageProps extends DesignPageRef {
  /** A change to a value above 0 loads the page again. */
  refreshCount?: number;
  /** The ids of the pages around this one. */
  pageRoute?: string;
  /** Told of every page record that is taken: the one seen before, and then the server's. */
  onLoad?: (page: DesignPageRecord, isEmpty: boolean) => void;
  onLoadError?: (error: { status?: number; message: string }) => void;
}

export interface RenderedPage {
  /** Empty for a page that can't be had. */
  layout: Layout;
  /** The text that the layout was read from. */
  text?: string;
  /** The ids from the outermost page to this one. */
  pageRoute?: string;
  storageKey: string;
}

const WIDGET_RECORD = /(["'])type\1\s*:\s*(["'])component\2/;
export const isDesignPartEmpty = (text = '') => text.trim() !== '' && !WIDGET_RECORD.test(text);

/** Where the operators have emptied a colour the widget's own counts. */
const reviveSetting = (name: string, value: unknown) =>
  value === '' && /color$/i.test(name) ? undefined : reviveTextField(name, value);

/** A category page is one widget that fills the page. */
function readLayout(text: string): Layout {
  const layout = readJson(text, reviveSetting) as Layout;
  if (Array.isArray(layout)) return layout;
  return { ...layout, key: 'categories', component: 'categories', __styles: { flex: 1 } };
}

const getPageJson = ({ data }: Pick<DesignPageRecord, 'data'>) => data || '[]';

/** A page record as it is drawn. */
export function toRenderedPage(
  storageKey: string,
  { id, data }: DesignPageRecord,
  outerRoute?: string,
): RenderedPage {
  const text = getPageJson({ data });
  const pageRoute = [outerRoute, id].filter(Boolean).join(',');
  return { layout: readLayout(text), text, pageRoute, storageKey };
}

/** The server's word that a page has moved to the home tab. */
const MOVED_TO_HOME = 402;
const isServerDown = (status = 0) => status >= 500;

export interface PageError {
  status?: number;
  /** The app has ended at this page, and again when it was loaded anew. */
  hasCrashedApp?: boolean;
}

/** Where a load tells and shows what it finds. */
interface PageLoadCallbacks {
  /** Only the newest load of a view draws, stores or tells anything. */
  isLatest: () => boolean;
  getProps: () => DesignPageProps;
  getRenderedPage: () => RenderedPage | undefined;
  render: (page: RenderedPage) => void;
  goHome: () => void;
  /** The load has come to its end. */
  finish: (error?: PageError) => void;
}

/** One load of a page: first as it was seen last, then as the server has it. */
export class PageLoader {
  private renderedText: string | undefined;

  constructor(
    private readonly key: string,
    private readonly callbacks: PageLoadCallbacks,
  ) {
    this.renderedText = callbacks.getRenderedPage()?.text;
  }

  async run() {
    const host = this.callbacks.getProps();
    const request = (!host.isPreview && takePreloadedPage(this.key)) || getDesignPage(host);
    // Its failure is dealt with below, once the page seen before is drawn.
    request.catch(() => {});
    const cachedPage = await this.showCachedPage();
    try {
      const response = await request;
      if (!this.callbacks.isLatest()) return;
      // A page that is named and has no widgets yet is an empty one.
      if (!cachedPage && (response?.data ?? response?.name) === undefined)
        throw new Error('The answer holds no page');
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

  /** Should the app end at this page, the next start knows. After two times it has to know the page too. */
  private async startCrashGuard(page: DesignPageRecord) {
    await pageCrashGuard.waitForTurn(this.key);
    const hasEndedApp = pageCrashGuard.getCrashCount(this.key) > 0;
    await pageCrashGuard.startWatching(this.key);
    if (hasEndedApp) await designStorage.setItem(this.key, page).catch(() => {});
  }

  /** Answers whether the page looks different now. */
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

  /** The app has ended once while this page was drawn, which needn't be the page's fault. */
  private async showCachedAfterCrash(cachedPage: DesignPageRecord) {
    if (pageCrashGuard.getCrashCount(this.key) !== 1) return;
    await this.startCrashGuard(cachedPage);
    if (this.callbacks.isLatest()) this.renderIfChanged(cachedPage);
  }

  private reportCrash() {
    this.callbacks.finish({ hasCrashedApp: true });
    this.callbacks.getProps().onLoadError?.({ message: 'The app ends at this page' });
  }

  private removePage() {
    this.callbacks.render({ layout: [], storageKey: this.key });
    pageCrashGuard.stopWatchingSoon(this.key);
    void designStorage.removeItem(this.key).catch(() => {});
  }

  private async handleError(error: Error, cachedPage: DesignPageRecord | undefined) {
    const status = error instanceof RequestError ? error.status : undefined;
    const isCutOff = error instanceof RequestError && status === undefined;
    this.callbacks.finish(status === MOVED_TO_HOME ? undefined : { status });
    // Neither a phone in a lift nor a server that is down says that the page is gone.
    if (cachedPage && (isCutOff || isServerDown(status))) return this.showCachedAfterCrash(cachedPage);
    if (status === MOVED_TO_HOME) this.callbacks.goHome();
    else this.callbacks.getProps().onLoadError?.({ status, message: error.message });
    this.removePage();
  }
}
