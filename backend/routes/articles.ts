import type { FastifyInstance, FastifyRequest } from 'fastify';
import { fields, idList, integer, nonEmptyText, optional, text } from '../fields';
import { PAGE, pageOf } from '../paging';
import { articleMenus, isNotice, type MallArticle } from '../records/articles';
import { member, visitor } from '../session';

/** A list names its articles; their texts come with the article itself. */
const withoutText = ({ content: _content, ...article }: MallArticle) => article;

export function articleCalls(app: FastifyInstance) {
  const byId = (id: number) => app.state.articles.find((article) => article.id === id);
  const menuWithArticles = ({ parent: _parent, ...menu }: (typeof articleMenus)[number]) => ({
    menu,
    articles: app.state.articles.filter(({ menuId }) => menuId === menu.id).map(withoutText),
  });

  for (const path of ['/api/quorvel/article/:id', '/api/quorvel/article/:id/o2o']) {
    app.get(path, async (request) => byId(fields(request.params, { id: integer }).id));
  }

  app.get('/api/quorvel/article/read', (request) => {
    const article = byId(fields(request.query, { articleId: integer }).articleId);
    const reader = visitor(request);
    if (article) article.readTime = (article.readTime ?? 0) + 1;
    if (article && reader) app.state.reads.push({ personId: reader.id, articleId: article.id });
    return true;
  });

  /** Notices below a menu, each with whether the shop's owner has opened it. */
  const noticesBelow = (request: FastifyRequest, menuIds: number[]) => {
    const { id } = member(request);
    return app.state.articles
      .filter(({ menuId }) => menuIds.includes(menuId))
      .map((article) => ({
        ...withoutText(article),
        extraMap: {
          isRead: app.state.reads.some(
            ({ personId, articleId }) => personId === id && articleId === article.id,
          ),
        },
      }));
  };
  const unreadBelow = (request: FastifyRequest, menuIds: number[]) =>
    noticesBelow(request, menuIds).filter(({ extraMap }) => !extraMap.isRead).length;
  const menusBelow = (menuId: number) => articleMenus.filter(({ parent }) => parent === menuId);

  app.get('/api/quorvel/article/menu/count/unread', (request) => {
    const { menuId } = fields(request.query, { menuId: integer });
    return unreadBelow(
      request,
      menusBelow(menuId).map(({ id }) => id),
    );
  });

  app.get('/api/quorvel/article/menu/notice/children', (request) =>
    menusBelow(fields(request.query, { menuId: integer }).menuId).map(({ id, name }) => ({
      id,
      name,
      noRead: unreadBelow(request, [id]),
    })),
  );

  app.get('/api/quorvel/article/menu/notice/paging', (request) => {
    const { menuId, ...page } = fields(request.query, { ...PAGE, menuId: integer });
    return pageOf(noticesBelow(request, [menuId]), page);
  });

  app.get('/api/quorvel/article/ids/:ids', (request) =>
    fields(request.params, { ids: idList }).ids.map((id) => byId(id) ?? null),
  );

  /** Words are looked for below a menu too; without them its own articles are listed. */
  for (const path of ['/api/quorvel/article/search', '/api/quorvel/article/search/o2o']) {
    app.get(path, (request) => {
      const asked = fields(request.query, { ...PAGE, content: optional(text), menuId: optional(integer) });
      const { content = '', menuId } = asked;
      const menuIds =
        menuId === undefined ? [] : [menuId, ...(content ? menusBelow(menuId).map(({ id }) => id) : [])];
      const found = app.state.articles.filter(
        (article) =>
          article.name.includes(content.trim()) &&
          (menuId === undefined ? !isNotice(article) : menuIds.includes(article.menuId)),
      );
      return pageOf(found.map(withoutText), asked);
    });
  }

  app.get('/api/quorvel/article/menu/list', (request) => {
    const { menuId } = fields(request.query, { menuId: integer, shopId: optional(nonEmptyText) });
    return articleMenus.filter(({ parent }) => parent === menuId).map(menuWithArticles);
  });

  app.get('/api/quorvel/article/menu/listAll', () =>
    articleMenus.filter(({ parent }) => parent === undefined).map(menuWithArticles),
  );

  app.get('/api/quorvel/article/menu/listMenuInfo', (request) =>
    fields(request.query, { menuIds: idList }).menuIds.flatMap((menuId) => {
      const menu = articleMenus.find(({ id }) => id === menuId);
      return menu ? [{ menuId, menuName: menu.name }] : [];
    }),
  );

  app.get('/api/quorvel/article/menu/articles', (request) => {
    const { menuIds } = fields(request.query, { menuIds: idList });
    return pageOf(app.state.articles.filter(({ menuId }) => menuIds.includes(menuId)).map(withoutText), {});
  });
}
