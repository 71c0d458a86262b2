/*
 * Looks up campaign pages by path or by numeric ID. Both routes check the `release` parameter,
 * without using it to choose a page, and hand a predicate to `findPage`, which answers with the
 * first match or a 404 error.
 */
import type { FastifyInstance } from 'fastify';
import type { CmsPage } from '../domain/content/cmsPages/index';
import { HttpError } from '../httpError';
import { integer, nonEmptyText, oneOf, parseFields } from '../parseFields';

const release = oneOf('0', '1');

/** Campaign pages that operators have created in the CMS. */
export function cmsPageRoutes(app: FastifyInstance) {
  const findPage = (matches: (page: CmsPage) => boolean) => {
    const page = app.state.cmsPages.find(matches);
    if (!page) throw new HttpError(404, '页面不存在');
    // Copies the page without its `path`, so the record in the state stays unchanged.
    const { path: _, ...record } = page;
    return record;
  };

  app.get('/wechat/api/design/path', (request) => {
    const { path } = parseFields(request.query, { path: nonEmptyText, release });
    return findPage((page) => page.path === path);
  });

  app.get<{ Params: { id: string } }>('/wechat/api/design/find/:id', (request) => {
    parseFields(request.query, { release });
    const id = integer(request.params.id, 'id');
    return findPage((page) => page.id === id);
  });
}
