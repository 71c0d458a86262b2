import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance, FastifyReply } from 'fastify';
import { drawImage } from '../images/drawImage';
import { sendImage } from '../images/sendImage';

const STILL = join(__dirname, '../images/video.jpg');
const VIDEO = join(__dirname, '../images/video.mp4');

/** Sends only the part of the video that the player requests, so that users can skip forward. */
function sendByteRange(reply: FastifyReply, file: Buffer, range = '') {
  reply.header('accept-ranges', 'bytes');
  const [, from, to] = range.match(/^bytes=(\d+)-(\d*)$/) ?? [];
  if (!from) return reply.send(file);
  const end = to ? Math.min(Number(to) + 1, file.length) : file.length;
  return reply
    .code(206)
    .header('content-range', `bytes ${from}-${end - 1}/${file.length}`)
    .send(file.subarray(Number(from), end));
}

/** Draws every image from its URL. The `size` in the query only scales the result. */
export function imageRoutes(app: FastifyInstance) {
  // With image service parameters, returns a still frame of the video.
  app.get<{ Querystring: Record<string, string> }>('/img/video.mp4', ({ query, headers }, reply) =>
    'x-oss-process' in query
      ? reply.type('image/jpeg').send(readFileSync(STILL))
      : sendByteRange(reply.type('video/mp4'), readFileSync(VIDEO), headers.range),
  );

  app.get<{ Params: { '*': string }; Querystring: { size?: string } }>('/img/*', (request, reply) =>
    sendImage(
      request,
      reply.header('cache-control', 'public, max-age=86400'),
      drawImage(request.params['*']),
      request.query.size,
    ),
  );
}
