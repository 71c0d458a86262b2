/*
 * Answers requests for articles and for the menus that group them. Articles live in
 * app.state.articles and point to a menu by menuId; articleMenus links submenus to their menu
 * through parent. The read endpoint raises the article's counter and, for a known reader, adds an
 * entry to app.state.articleReads. The notice endpoints derive isRead and the unread counts from
 * those entries, so a count drops only after that endpoint has run.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { articleMenus, isSellerNotice, type StoredArticle } from '../domain/content/articles';
import { PAGE_FIELDS, paginate } from '../pagination';
import { idList, integer, nonEmptyText, optional, parseFields, text } from '../parseFields';
import { getCurrentUser, requireUser } from '../session';

/** Lists don't include the text of each article. */
const withoutText = ({ content: _content, ...article }: StoredArticle) => article;

export function articleRoutes(app: FastifyInstance) {
  // Gives undefined for an unknown id, and hands out the stored object itself, so a change to the
  // result changes app.state.
  const findArticle = (id: number) => app.state.articles.find((article) => article.id === id);
  const menuWithArticles = ({ parent: _parent, ...menu }: (typeof articleMenus)[number]) => ({
    menu,
    articles: app.state.articles.filter(({ menuId }) => menuId === menu.id).map(withoutText),
  });

  // Fastify prefers a static path to a parameter, so /article/read doesn't end up here although
  // this route is registered first.
  for (const path of ['/api/quorvel/article/:id', '/api/quorvel/article/:id/o2o']) {
    // The async matters when no article has the id: Fastify takes undefined from a plain handler
    // to mean that the reply comes later, and keeps the request open.
    app.get(path, async (request) => findArticle(parseFields(request.params, { id: integer }).id));
  }

  app.get('/api/quorvel/article/read', (request) => {
    const article = findArticle(parseFields(request.query, { articleId: integer }).articleId);
    const reader = getCurrentUser(request);
    if (article) article.readTime = (article.readTime ?? 0) + 1;
    // Repeated reads add repeated entries. That doesn't disturb getNotices, which only asks
    // whether some entry matches.
    if (article && reader) app.state.articleReads.push({ personId: reader.id, articleId: article.id });
    return true;
  });

  /** The notices in these menus, with whether the user has read them. */
  const getNotices = (request: FastifyRequest, menuIds: number[]) => {
    const { id } = requireUser(request);
    return app.state.articles
      .filter(({ menuId }) => menuIds.includes(menuId))
      .map((article) => ({
        ...withoutText(article),
        extraMap: {
          isRead: app.state.articleReads.some(
            ({ personId, articleId }) => personId === id && articleId === article.id,
          ),
        },
      }));
  };
  const countUnread = (request: FastifyRequest, menuIds: number[]) =>
    getNotices(request, menuIds).filter(({ extraMap }) => !extraMap.isRead).length;
  // Goes one level down; submenus of submenus are not included.
  const getSubmenus = (menuId: number) => articleMenus.filter(({ parent }) => parent === menuId);

  // Counts the submenus only. Unread articles placed directly in the given menu don't add to the
  // number.
  app.get('/api/quorvel/article/menu/count/unread', (request) => {
    const { menuId } = parseFields(request.query, { menuId: integer });
    return countUnread(
      request,
      getSubmenus(menuId).map(({ id }) => id),
    );
  });

  app.get('/api/quorvel/article/menu/notice/children', (request) =>
    getSubmenus(parseFields(request.query, { menuId: integer }).menuId).map(({ id, name }) => ({
      id,
      name,
      noRead: countUnread(request, [id]),
    })),
  );

  app.get('/api/quorvel/article/menu/notice/paging', (request) => {
    const { menuId, ...page } = parseFields(request.query, { ...PAGE_FIELDS, menuId: integer });
    return paginate(getNotices(request, [menuId]), page);
  });

  // Keeps the order of the requested ids, with null in the place of an unknown one: 3, 99, 5 gives
  // [article 3, null, article 5] if 99 doesn't exist.
  app.get('/api/quorvel/article/ids/:ids', (request) =>
    parseFields(request.params, { ids: idList }).ids.map((id) => findArticle(id) ?? null),
  );

  /** With a search term, searches the menu and its submenus. Without one, lists the articles of the menu itself. */
  for (const path of ['/api/quorvel/article/search', '/api/quorvel/article/search/o2o']) {
    app.get(path, (request) => {
      const query = parseFields(request.query, {
        ...PAGE_FIELDS,
        content: optional(text),
        menuId: optional(integer),
      });
      const { content = '', menuId } = query;
      const menuIds =
        menuId === undefined ? [] : [menuId, ...(content ? getSubmenus(menuId).map(({ id }) => id) : [])];
      // Looks at names, not at the text, and is case-sensitive. Seller notices are left out only
      // when no menu is given; a request for their own menu does return them.
      const found = app.state.articles.filter(
        (article) =>
          article.name.includes(content.trim()) &&
          (menuId === undefined ? !isSellerNotice(article) : menuIds.includes(article.menuId)),
      );
      return paginate(found.map(withoutText), query);
    });
  }

  app.get('/api/quorvel/article/menu/list', (request) => {
    const { menuId } = parseFields(request.query, { menuId: integer, shopId: optional(nonEmptyText) });
    return articleMenus.filter(({ parent }) => parent === menuId).map(menuWithArticles);
  });

  app.get('/api/quorvel/article/menu/listAll', () =>
    articleMenus.filter(({ parent }) => parent === undefined).map(menuWithArticles),
  );

  app.get('/api/quorvel/article/menu/listMenuInfo', (request) =>
    parseFields(request.query, { menuIds: idList }).menuIds.flatMap((menuId) => {
      // Unknown menus vanish from the answer, unlike in /article/ids, so callers must match
      // entries by menuId and not by position.
      const menu = articleMenus.find(({ id }) => id === menuId);
      return menu ? [{ menuId, menuName: menu.name }] : [];
    }),
  );

  app.get('/api/quorvel/article/menu/articles', (request) => {
    const { menuIds } = parseFields(request.query, { menuIds: idList });
    return paginate(app.state.articles.filter(({ menuId }) => menuIds.includes(menuId)).map(withoutText), {});
  });
}
