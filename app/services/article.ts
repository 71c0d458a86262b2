import { httpClient } from 'app/core/http/httpClient';
import { isO2OShopId } from 'app/core/http/shopId';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { Article, ArticleMenu, ArticleMenuInfo } from 'app/domain/article';
import type { PageQuery, Paging } from 'app/domain/paging';

/** Loads an article. Partner shops have their own version of it. */
export const getDetail = (id: Id, o2oShopId?: Id) =>
  httpClient
    .get<Article | undefined>(
      isO2OShopId(o2oShopId) ? url`/api/quorvel/article/${id}/o2o` : url`/api/quorvel/article/${id}`,
    )
    .body();

/** Adds 1 to the article's number of views. */
export const addReadTime = (articleId: Id) =>
  httpClient.get(url`/api/quorvel/article/read`).query({ articleId }).succeeded();

/** Loads articles by ID. Those that don't exist are missing in the result. */
export const getHomeDetails = (ids: Id | readonly Id[]) =>
  httpClient.get<Article[]>(url`/api/quorvel/article/ids/${[ids].flat().join(',')}`).list();

interface ArticleSearch {
  content: string;
  menuId?: Id;
  o2oShopId?: Id;
}

/** The server sends an empty response if it finds nothing. */
export async function search({ o2oShopId, ...query }: ArticleSearch): Promise<Article[]> {
  const { body } = await httpClient
    .get<Paging<Article> | undefined>(
      isO2OShopId(o2oShopId) ? url`/api/quorvel/article/search/o2o` : url`/api/quorvel/article/search`,
    )
    .query(query);
  return body?.data ?? [];
}

const removeEmptyMenus = (menus: ArticleMenu[]) => menus.filter(({ menu }) => menu);

/** Submenus of a menu, with their articles. */
export const getMenuList = (menuId: Id) =>
  httpClient
    .get<ArticleMenu[]>(url`/api/quorvel/article/menu/list`)
    .query({ menuId })
    .list()
    .then(removeEmptyMenus);

export const getMenuListAll = () =>
  httpClient.get<ArticleMenu[]>(url`/api/quorvel/article/menu/listAll`).list().then(removeEmptyMenus);

/** The menu's own articles, page by page. For the articles of its submenus, use `getMenuArticles`. */
export const getArticlesOfMenu = (query: { menuId: Id } & PageQuery) =>
  httpClient.get<Paging<Article>>(url`/api/quorvel/article/search`).query(query).page();

/** Names of menus. `menuIds` are joined by commas. */
export const getMenusInfo = (menuIds: string) =>
  httpClient.get<ArticleMenuInfo[]>(url`/api/quorvel/article/menu/listMenuInfo`).query({ menuIds }).list();

/** Articles of a menu and its submenus. */
export const getMenuArticles = (menuIds: Id) =>
  httpClient.get<Paging<Article>>(url`/api/quorvel/article/menu/articles`).query({ menuIds }).page();
