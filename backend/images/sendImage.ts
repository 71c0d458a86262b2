import type { FastifyReply, FastifyRequest } from 'fastify';
import sharp from 'sharp';

/** As an image service hands a picture out, in the size asked for: "750x0,fixed". */
function rasterize(drawing: string, format: 'webp' | 'png', size = '') {
  const [width, height] = size.split(/[x,]/).map(Number);
  return sharp(Buffer.from(drawing))
    .resize(width || undefined, height || undefined, { fit: 'fill' })
    .toFormat(format)
    .toBuffer();
}

/** A browser gets the drawing itself; a phone can't draw it everywhere and gets a photograph. */
export async function sendImage(
  request: FastifyRequest,
  reply: FastifyReply,
  drawing: string,
  size?: string,
) {
  const { rasterizedImages, canSendSvg } = request.server.state;
  const { accept = '' } = request.headers;
  reply.header('access-control-allow-origin', '*').header('vary', 'accept');
  if (canSendSvg && accept.includes('image/svg+xml')) return reply.type('image/svg+xml').send(drawing);
  const format = accept.includes('image/webp') ? 'webp' : 'png';
  const key = `${format} ${request.url}`;
  const taken = rasterizedImages.get(key) ?? rasterize(drawing, format, size);
  rasterizedImages.set(key, taken);
  return reply.type(`image/${format}`).send(await taken);
}
