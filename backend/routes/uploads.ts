/*
 * Keeps uploaded images in app.state.uploads and serves them again. The POST route decodes a data
 * URL, stores the bytes under a new name and returns the address that the GET route answers.
 */
import type { FastifyInstance } from 'fastify';
import { HttpError } from '../httpError';
import { IMAGE_HOST } from '../images/imageUrls';
import { optional, parseFields, text } from '../parseFields';
import { requireUser } from '../session';

/** Stores images that users upload. */
export function uploadRoutes(app: FastifyInstance) {
  app.post('/api/upload/base64', (request) => {
    requireUser(request);
    const { data } = parseFields(request.body, { data: text, type: optional(text), name: optional(text) });
    // For "data:image/png;base64,AAAA" this takes "AAAA". Other image types or an empty payload
    // leave `base64` undefined.
    const [, base64] = data.match(/^data:image\/(?:jpeg|png);base64,(.+)$/) ?? [];
    if (!base64) throw new HttpError(400, '图片格式不正确');
    // With two images stored, the next is "3.jpg". Names stay unique only as long as entries are
    // never removed.
    const name = `${app.state.uploads.size + 1}.jpg`;
    app.state.uploads.set(name, Buffer.from(base64, 'base64'));
    return `//${IMAGE_HOST}/upload/${name}`;
  });

  app.get<{ Params: { name: string } }>('/img/upload/:name', (request, reply) => {
    const image = app.state.uploads.get(request.params.name);
    if (!image) throw new HttpError(404, 'no such image');
    return reply.type('image/jpeg').header('access-control-allow-origin', '*').send(image);
  });
}
