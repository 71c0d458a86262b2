import { createReadStream } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import { handOut } from '../pictures/handOut';
import { drawPicture } from '../pictures/picture';

/** Every picture is drawn from its address alone; a size asked for in the query changes no drawing. */
export function pictureCalls(app: FastifyInstance) {
  app.get('/img/film.mp4', (_request, reply) =>
    reply.type('video/mp4').send(createReadStream(join(__dirname, '../pictures/film.mp4'))),
  );

  app.get<{ Params: { '*': string }; Querystring: { size?: string } }>('/img/*', (request, reply) =>
    handOut(
      request,
      reply.header('cache-control', 'public, max-age=86400'),
      drawPicture(request.params['*']),
      request.query.size,
    ),
  );
}
