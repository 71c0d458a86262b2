import type { FastifyReply, FastifyRequest } from 'fastify';
import sharp from 'sharp';

/**
 * Converts an SVG to a bitmap, as the image service does. `size` looks like "750x0,fixed"; 0 keeps the aspect ratio.
 */
function rasterize(drawing: string, format: 'webp' | 'png', size = '') {
  const [width, height] = size.split(/[x,]/).map(Number);
  return sharp(Buffer.from(drawing))
    .resize(width || undefined, height || undefined, { fit: 'fill' })
    .toFormat(format)
    .toBuffer();
}

/**
 * Sends an SVG to clients that accept it, and a bitmap to all others, because Android can't display SVG images
 * everywhere.
 */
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
