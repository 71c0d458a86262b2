import { RequestError } from 'app/core/http/httpClient';
import { readJson, typedField } from 'app/core/parse';
import { type DesignPageRef, getDesignPage } from 'app/services/design';
import { designStorage } from './designStorage';
import { pageCrashGuard } from './pageCrashGuard';
import { takePreloaded } from './preloadPage';
import type { DesignPageRecord, Layout } from './records';

export interface DesignPageHost extends DesignPageRef {
  /** A change to a value above 0 loads the page again. */
  refreshCount?: number;
  /** The ids of the pages around this one. */
  pageRoute?: string;
  /** Told of every page record that is taken: the one seen before, and then the server's. */
  onLoad?: (page: DesignPageRecord, isEmpty: boolean) => void;
  onLoadError?: (failure: { status?: number; message: string }) => void;
}

export interface DrawnPage {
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
const settingOf = (name: string, value: unknown) =>
  value === '' && /color$/i.test(name) ? undefined : typedField(name, value);

/** A category page is one widget that fills the page. */
function readLayout(text: string): Layout {
  const layout = readJson(text, settingOf) as Layout;
  if (Array.isArray(layout)) return layout;
  return { ...layout, key: 'categories', component: 'categories', __styles: { flex: 1 } };
}

const textOf = ({ data }: Pick<DesignPageRecord, 'data'>) => data || '[]';

/** A page record as it is drawn. */
export function drawnPageOf(
  storageKey: string,
  { id, data }: DesignPageRecord,
  outerRoute?: string,
): DrawnPage {
  const text = textOf({ data });
  const pageRoute = [outerRoute, id].filter(Boolean).join(',');
  return { layout: readLayout(text), text, pageRoute, storageKey };
}

/** The server's word that a page has moved to the home tab. */
const GONE_HOME = 402;
const isServerDown = (status = 0) => status >= 500;

export interface PageFailure {
  status?: number;
  /** The app has ended at this page, and again when it was loaded anew. */
  hasEndedApp?: boolean;
}

/** Where a load tells and shows what it finds. */
interface Viewer {
  /** Only the newest load of a view draws, stores or tells anything. */
  isNewest: () => boolean;
  getHost: () => DesignPageHost;
  getDrawn: () => DrawnPage | undefined;
  draw: (page: DrawnPage) => void;
  goHome: () => void;
  /** The load has come to its end. */
  settle: (failure?: PageFailure) => void;
}

/** One load of a page: first as it was seen last, then as the server has it. */
export class PageLoad {
  private drawnText: string | undefined;

  constructor(
    private readonly key: string,
    private readonly viewer: Viewer,
  ) {
    this.drawnText = viewer.getDrawn()?.text;
  }

  async run() {
    const host = this.viewer.getHost();
    const asked = (!host.isPreview && takePreloaded(this.key)) || getDesignPage(host);
    // Its failure is dealt with below, once the page seen before is drawn.
    asked.catch(() => {});
    const seen = await this.drawSeen();
    try {
      const answer = await asked;
      if (!this.viewer.isNewest()) return;
      // A page that is named and has no widgets yet is an empty one.
      if (!seen && (answer?.data ?? answer?.name) === undefined) throw new Error('The answer holds no page');
      const page = { ...seen, ...answer } as DesignPageRecord;
      if (pageCrashGuard.endingsAt(this.key) > 1 && page.data === seen?.data) return this.giveUp();
      if (textOf(page) !== this.drawnText) await this.beginTrial(page);
      if (!this.viewer.isNewest()) return;
      this.viewer.settle();
      if (!seen && answer.data === '') return this.remove();
      if (this.take(page)) void designStorage.setItem(this.key, page).catch(() => {});
    } catch (failure) {
      if (this.viewer.isNewest()) await this.fail(failure as Error, seen);
    }
  }

  private async drawSeen(): Promise<DesignPageRecord | undefined> {
    try {
      const seen = await designStorage.getItem(this.key);
      if (seen && this.viewer.isNewest() && pageCrashGuard.endingsAt(this.key) === 0) this.take(seen);
      return seen;
    } catch {
      if (this.viewer.isNewest()) this.remove();
      return undefined;
    }
  }

  /** Should the app end at this page, the next start knows. After two times it has to know the page too. */
  private async beginTrial(page: DesignPageRecord) {
    await pageCrashGuard.turn(this.key);
    const hasEndedApp = pageCrashGuard.endingsAt(this.key) > 0;
    await pageCrashGuard.begin(this.key);
    if (hasEndedApp) await designStorage.setItem(this.key, page).catch(() => {});
  }

  /** Answers whether the page looks different now. */
  private take(page: DesignPageRecord): boolean {
    const { pageRoute, onLoad } = this.viewer.getHost();
    const text = textOf(page);
    onLoad?.(page, isDesignPartEmpty(text));
    pageCrashGuard.watch(this.key);
    if (text === this.drawnText) return false;
    this.viewer.draw(drawnPageOf(this.key, page, pageRoute));
    this.drawnText = text;
    return true;
  }

  /** The app has ended once while this page was drawn, which needn't be the page's fault. */
  private async drawForWantOfNew(seen: DesignPageRecord) {
    if (pageCrashGuard.endingsAt(this.key) !== 1) return;
    await this.beginTrial(seen);
    if (this.viewer.isNewest()) this.take(seen);
  }

  private giveUp() {
    this.viewer.settle({ hasEndedApp: true });
    this.viewer.getHost().onLoadError?.({ message: 'The app ends at this page' });
  }

  private remove() {
    this.viewer.draw({ layout: [], storageKey: this.key });
    pageCrashGuard.watch(this.key);
    void designStorage.removeItem(this.key).catch(() => {});
  }

  private async fail(failure: Error, seen: DesignPageRecord | undefined) {
    const status = failure instanceof RequestError ? failure.status : undefined;
    const isCutOff = failure instanceof RequestError && status === undefined;
    this.viewer.settle(status === GONE_HOME ? undefined : { status });
    // Neither a phone in a lift nor a server that is down says that the page is gone.
    if (seen && (isCutOff || isServerDown(status))) return this.drawForWantOfNew(seen);
    if (status === GONE_HOME) this.viewer.goHome();
    else this.viewer.getHost().onLoadError?.({ status, message: failure.message });
    this.remove();
  }
}
