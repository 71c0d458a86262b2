import type { FastifyInstance } from 'fastify';
import { fields, optional, text } from '../fields';
import { HttpError } from '../httpError';
import { IMAGE_HOST } from '../pictures/address';
import { member } from '../session';

/** Keeps the pictures that people send. */
export function uploadCalls(app: FastifyInstance) {
  app.post('/api/upload/base64', (request) => {
    member(request);
    const { data } = fields(request.body, { data: text, type: optional(text), name: optional(text) });
    const [, base64] = data.match(/^data:image\/(?:jpeg|png);base64,(.+)$/) ?? [];
    if (!base64) throw new HttpError(400, '图片格式不正确');
    const name = `${app.state.uploads.size + 1}.jpg`;
    app.state.uploads.set(name, Buffer.from(base64, 'base64'));
    return `//${IMAGE_HOST}/upload/${name}`;
  });

  app.get<{ Params: { name: string } }>('/img/upload/:name', (request, reply) => {
    const picture = app.state.uploads.get(request.params.name);
    if (!picture) throw new HttpError(404, 'no such picture');
    return reply.type('image/jpeg').header('access-control-allow-origin', '*').send(picture);
  });
}
