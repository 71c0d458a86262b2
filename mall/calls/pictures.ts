import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import { handOut } from '../pictures/handOut';
import { drawPicture } from '../pictures/picture';

const fileOf = (name: string) => readFileSync(join(__dirname, '../pictures', name));

/** Every picture is drawn from its address alone; a size asked for in the query changes no drawing. */
export function pictureCalls(app: FastifyInstance) {
  // With a wish for the image service, a moment of the film as a picture.
  app.get<{ Querystring: Record<string, string> }>('/img/film.mp4', ({ query }, reply) =>
    'x-oss-process' in query
      ? reply.type('image/jpeg').send(fileOf('film.jpg'))
      : reply.type('video/mp4').send(fileOf('film.mp4')),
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
