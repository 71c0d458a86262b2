import { createReadStream } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import { drawPicture } from '../pictures/picture';

/** Every picture is drawn from its address alone; a size asked for in the query changes nothing. */
export function pictureCalls(app: FastifyInstance) {
  app.get('/img/film.mp4', (_request, reply) =>
    reply.type('video/mp4').send(createReadStream(join(__dirname, '../pictures/film.mp4'))),
  );

  app.get<{ Params: { '*': string } }>('/img/*', (request, reply) => {
    const drawn = drawPicture(request.params['*']);
    return reply
      .type('image/svg+xml')
      .header('cache-control', 'public, max-age=86400')
      .header('access-control-allow-origin', '*')
      .send(drawn);
  });
}
