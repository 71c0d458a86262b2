import { useEffect, useRef } from 'react';
import {
  POSTER_RADIUS,
  POSTER_SCALE,
  type PosterDrawing,
  type PosterImage,
  type PosterText,
} from './createPosterDrawing';
import type { PosterCanvasProps } from './PosterCanvas';

/** Draws a poster on a canvas off-screen and converts it to an image. */
export function PosterCanvas({ drawing, onRendered, onError }: PosterCanvasProps) {
  const events = useRef({ onRendered, onError });
  events.current = { onRendered, onError };
  useEffect(() => {
    let isMounted = true;
    draw(drawing).then(
      (base64) => isMounted && events.current.onRendered(base64),
      (error) => isMounted && events.current.onError(error),
    );
    return () => {
      isMounted = false;
    };
  }, [drawing]);
  return null;
}

async function draw({ width, height, shapes }: PosterDrawing): Promise<string> {
  const canvas = document.createElement('canvas');
  canvas.width = width * POSTER_SCALE;
  canvas.height = height * POSTER_SCALE;
  const context = canvas.getContext('2d');
  if (!context) throw new Error('This browser does not support canvas');
  context.scale(POSTER_SCALE, POSTER_SCALE);
  context.beginPath();
  // `roundRect` isn't available before iOS 16.
  context.moveTo(width / 2, 0);
  context.arcTo(width, 0, width, height, POSTER_RADIUS);
  context.arcTo(width, height, 0, height, POSTER_RADIUS);
  context.arcTo(0, height, 0, 0, POSTER_RADIUS);
  context.arcTo(0, 0, width, 0, POSTER_RADIUS);
  context.clip();
  context.fillStyle = '#ffffff';
  context.fillRect(0, 0, width, height);

  const images = await Promise.all(shapes.map((shape) => shape.kind === 'image' && load(shape)));
  shapes.forEach((shape, index) => {
    const image = images[index];
    if (shape.kind === 'text') writeText(context, shape);
    else if (image) drawImage(context, shape, image);
  });
  return canvas.toDataURL('image/png').replace(/^data:[^,]*,/, '');
}

/** Resolves to undefined if an optional image fails to load, and rejects if a required one does. */
const load = ({ url, isRequired }: PosterImage) =>
  new Promise<HTMLImageElement | undefined>((resolve, reject) => {
    const image = new window.Image();
    image.crossOrigin = 'anonymous';
    image.onload = () => resolve(image);
    image.onerror = () =>
      isRequired ? reject(new Error(`Image failed to load: ${url}`)) : resolve(undefined);
    image.src = url;
  });

function writeText(context: CanvasRenderingContext2D, { lines, left, fontSize, color }: PosterText) {
  context.font = `${fontSize}px Arial`;
  context.fillStyle = color;
  for (const { text, baseline } of lines) context.fillText(text, left, baseline);
}

function drawImage(context: CanvasRenderingContext2D, shape: PosterImage, image: HTMLImageElement) {
  const { left, top, width, height, fit } = shape;
  context.save();
  context.beginPath();
  if (fit === 'circle') context.arc(left + width / 2, top + width / 2, width / 2, 0, 2 * Math.PI);
  else context.rect(left, top, width, height);
  context.clip();
  const { naturalWidth, naturalHeight } = image;
  const scale = Math.max(width / naturalWidth, height / naturalHeight);
  if (fit === 'stretch' || !Number.isFinite(scale)) context.drawImage(image, left, top, width, height);
  else {
    const [scaledWidth, scaledHeight] = [naturalWidth * scale, naturalHeight * scale];
    const topOffset = fit === 'circle' ? (height - scaledHeight) / 2 : 0;
    context.drawImage(image, left + (width - scaledWidth) / 2, top + topOffset, scaledWidth, scaledHeight);
  }
  context.restore();
}
