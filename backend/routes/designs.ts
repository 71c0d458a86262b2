/*
 * Finds laid-out pages by path or numeric ID. Each route validates its query, including `release`,
 * and passes a condition to `answer`, which returns the first matching page or fails with a 404
 * error.
 */
import type { FastifyInstance } from 'fastify';
import { fields, integer, nonEmptyText, oneOf } from '../fields';
import { HttpError } from '../httpError';
import type { Design } from '../records/designs/index';

const release = oneOf('0', '1');

/** The pages that operators lay out. */
export function designCalls(app: FastifyInstance) {
  const answer = (isAskedFor: (page: Design) => boolean) => {
    const page = app.state.designs.find(isAskedFor);
    if (!page) throw new HttpError(404, '页面不存在');
    // Leaves `path` out of the response without touching the stored design.
    const { path: _, ...record } = page;
    return record;
  };

  app.get('/wechat/api/design/path', (request) => {
    const { path } = fields(request.query, { path: nonEmptyText, release });
    return answer((page) => page.path === path);
  });

  app.get<{ Params: { id: string } }>('/wechat/api/design/find/:id', (request) => {
    fields(request.query, { release });
    const id = integer(request.params.id, 'id');
    return answer((page) => page.id === id);
  });
}
