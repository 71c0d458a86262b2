import type { Action } from 'app/core/store/action';
import { createModel } from 'app/core/store/model';

/** Metadata of a web page for search engines. */
export interface SeoInfo {
  title: string;
  desc?: string;
  keywords?: string;
}

export interface SeoState {
  /** Metadata of the open screens, by route key. */
  seoInfoMap: Record<string, SeoInfo>;
  defaultSeoInfo: SeoInfo;
}

export interface SeoActions {
  'seo/setSeoInfo': Action<{ payload: SeoInfo & { currentRouteKey?: string } }>;
}

export const seo = createModel({
  namespace: 'seo',
  state: {
    seoInfoMap: {},
    defaultSeoInfo: { title: '曜岑商城-权威官网 汇聚精品', desc: '', keywords: '' },
  },
  reducers: {
    setSeoInfo: (state, { payload: { currentRouteKey, ...info } }) =>
      currentRouteKey ? { ...state, seoInfoMap: { ...state.seoInfoMap, [currentRouteKey]: info } } : state,
  },
  keepOnAccountChange: 'all',
});
