import { createReadStream } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import sharp from 'sharp';
import { drawPicture } from '../pictures/picture';

/** As an image service hands a picture out, in the size asked for: "750x0,fixed". */
function photograph(drawing: string, size = '') {
  const [width, height] = size.split(/[x,]/).map(Number);
  return sharp(Buffer.from(drawing))
    .resize(width || undefined, height || undefined, { fit: 'fill' })
    .webp()
    .toBuffer();
}

/** Every picture is drawn from its address alone; a size asked for in the query changes nothing. */
export function pictureCalls(app: FastifyInstance) {
  app.get('/img/film.mp4', (_request, reply) =>
    reply.type('video/mp4').send(createReadStream(join(__dirname, '../pictures/film.mp4'))),
  );

  app.get<{ Params: { '*': string }; Querystring: { size?: string } }>('/img/*', async (request, reply) => {
    const { photographs } = app.state;
    reply.header('cache-control', 'public, max-age=86400').header('access-control-allow-origin', '*');
    const drawing = drawPicture(request.params['*']);
    if (!photographs) return reply.type('image/svg+xml').send(drawing);
    const taken = photographs.get(request.url) ?? photograph(drawing, request.query.size);
    photographs.set(request.url, taken);
    return reply.type('image/webp').send(await taken);
  });
}
