import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { Article, ArticleMenu } from 'app/domain/article';
import type { PageQuery, Paging } from 'app/domain/paging';
import * as service from 'app/services/article';

export interface ArticleState {
  /** All menus of the article center. */
  menuListAll: ArticleMenu[];
}

export interface ArticleActions {
  'article/querySuccess': Action<{ payload: Partial<ArticleState> }>;
  'article/getDetail': Action<{ payload: { id: Id } }, Article | undefined>;
  /** Adds 1 to the article's number of views. */
  'article/addReadTime': Action<{ payload: { id: Id } }>;
  'article/search': Action<{ payload: { content: string; menuId?: Id } }, Article[]>;
  'article/getMenuListAll': Action;
  /** Loads the submenus of a menu, with their articles. */
  'article/getMenuList': Action<{ payload: { menuId: Id } }, ArticleMenu[]>;
  /** Loads the articles of a menu, without those of its submenus. */
  'article/getArticlesByMenuId': Action<{ payload: { searchId: Id } & PageQuery }, Paging<Article>>;
  'article/getActivityAdvList': Action<{ payload: { menuId: Id } & PageQuery }, Paging<Article>>;
}

/** ID of the partner shop that the user owns, which has its own articles. */
const ownShopId = () => select(({ user }) => user.loginInfo.extra?.o2oShopId);

export const article = createModel({
  namespace: 'article',
  state: { menuListAll: [] },
  reducers: {
    querySuccess: (state, { payload }) => ({ ...state, ...payload }),
  },
  effects: {
    *getDetail({ payload: { id } }) {
      return yield* call(service.getDetail, id, yield* ownShopId());
    },
    addReadTime: ({ payload: { id } }) => call(service.addReadTime, id),
    *search({ payload }) {
      return yield* call(service.search, { ...payload, o2oShopId: yield* ownShopId() });
    },
    *getMenuListAll() {
      yield* put({
        type: 'article/querySuccess',
        payload: { menuListAll: yield* call(service.getMenuListAll) },
      });
    },
    getMenuList: ({ payload: { menuId } }) => call(service.getMenuList, menuId),
    getArticlesByMenuId: ({ payload: { searchId, ...page } }) =>
      call(service.getArticlesOfMenu, { menuId: searchId, ...page }),
    getActivityAdvList: ({ payload }) => call(service.getArticlesOfMenu, payload),
  },
  latest: ['search'],
  keepOnAccountChange: 'all',
});
