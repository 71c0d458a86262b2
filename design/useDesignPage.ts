import type { RequestError } from 'app/core/http/httpClient';
import type { Id } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { type DesignPageAddress, getDesignPage } from 'app/services/design';
import { useEffect, useRef, useState } from 'react';
import { designStorage } from './designStorage';
import type { DesignPageRecord, DesignWidgetRecord } from './records';

export interface DesignPageHost extends DesignPageAddress {
  /** A change to a value above 0 loads the page again. */
  refreshCount?: number;
  /** The ids of the pages around this one. */
  pageRoute?: string;
  /** Told of every page record that is taken: the one seen before, and then the server's. */
  onLoad?: (page: DesignPageRecord, isEmpty: boolean) => void;
  onLoadError?: (failure: { status?: number; message: string }) => void;
}

/** A list of widgets, or the record of a category page. */
export type Layout = DesignWidgetRecord[] | (DesignWidgetRecord & { categories?: unknown });

export interface LoadedPage {
  layout: Layout;
  /** The ids from the outermost page to this one. */
  pageRoute?: string;
  storageKey?: string;
}

const blank: LoadedPage = { layout: [] };
const WIDGET_RECORD = /(["'])type\1\s*:\s*(["'])component\2/;
const isEmptyLayout = (text: string) => text.trim() !== '' && !WIDGET_RECORD.test(text);
const PAGE_GONE_HOME = 402;

interface Road {
  host: DesignPageHost;
  goHome: () => void;
}

/** One load of a page. Only the newest load of a view draws, stores or tells anything. */
class PageLoad {
  private drawnText?: string;
  private pageRoute?: string;

  constructor(
    private readonly key: string,
    private readonly road: Road,
    private readonly isNewest: () => boolean,
    private readonly show: (page: LoadedPage) => void,
  ) {}

  async run() {
    const seen = await this.showSeen();
    if (!this.isNewest()) return;
    try {
      const answer = await getDesignPage(this.road.host);
      if (!this.isNewest()) return;
      if (!seen && answer.data === '') return this.remove();
      const page = { ...seen, ...answer } as DesignPageRecord;
      if (this.take(page)) void designStorage.setItem(this.key, page).catch(() => {});
    } catch (failure) {
      if (this.isNewest()) this.fail(failure as RequestError);
    }
  }

  private async showSeen() {
    try {
      const seen = await designStorage.getItem(this.key);
      if (seen && this.isNewest()) this.take(seen);
      return seen;
    } catch {
      if (this.isNewest()) this.remove();
      return undefined;
    }
  }

  /** Answers whether the page looks different now. */
  private take(page: DesignPageRecord): boolean {
    const { host } = this.road;
    const text = page.data || '[]';
    this.pageRoute ??= [host.pageRoute, page.id].filter(Boolean).join(',');
    host.onLoad?.(page, isEmptyLayout(text));
    if (text === this.drawnText) return false;
    this.show({ layout: JSON.parse(text), pageRoute: this.pageRoute, storageKey: this.key });
    this.drawnText = text;
    return true;
  }

  private remove() {
    this.show(blank);
    void designStorage.removeItem(this.key).catch(() => {});
  }

  private fail({ status, message }: RequestError) {
    if (status === PAGE_GONE_HOME) this.road.goHome();
    else this.road.host.onLoadError?.({ status, message });
    this.remove();
  }
}

const storageKeyOf = (path?: string, pageId?: Id) => path || (pageId ? `pageId_${pageId}` : undefined);

/** The page's widgets: at once as they were seen last, then as the server has them now. */
export function useDesignPage(host: DesignPageHost): LoadedPage {
  const [page, setPage] = useState(blank);
  const navigation = useNavigation();
  const road = useRef<Road>({ host, goHome: () => {} });
  road.current = { host, goHome: () => void navigation.navigate('Home') };
  const load = useRef(0);

  const { path, pageId, refreshCount = 0 } = host;
  const key = storageKeyOf(path, pageId);
  const reload = Math.max(0, refreshCount);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a raised count loads the page again
  useEffect(() => {
    if (!key) return;
    load.current += 1;
    const own = load.current;
    void new PageLoad(key, road.current, () => load.current === own, setPage).run();
    return () => {
      load.current += 1;
    };
  }, [key, reload]);
  return page.storageKey === key ? page : blank;
}
