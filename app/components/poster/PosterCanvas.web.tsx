import { useEffect, useRef } from 'react';
import type { PosterCanvasProps } from './PosterCanvas';
import {
  POSTER_RADIUS,
  POSTER_SCALE,
  type PosterDrawing,
  type PosterPicture,
  type PosterText,
} from './posterDrawing';

/** Draws the poster out of sight and hands over the picture. */
export function PosterCanvas({ drawing, onDrawn, onFailure }: PosterCanvasProps) {
  const events = useRef({ onDrawn, onFailure });
  events.current = { onDrawn, onFailure };
  useEffect(() => {
    let isWanted = true;
    draw(drawing).then(
      (base64) => isWanted && events.current.onDrawn(base64),
      (failure) => isWanted && events.current.onFailure(failure),
    );
    return () => {
      isWanted = false;
    };
  }, [drawing]);
  return null;
}

async function draw({ width, height, shapes }: PosterDrawing): Promise<string> {
  const canvas = document.createElement('canvas');
  canvas.width = width * POSTER_SCALE;
  canvas.height = height * POSTER_SCALE;
  const context = canvas.getContext('2d');
  if (!context) throw new Error('This browser has no canvas');
  context.scale(POSTER_SCALE, POSTER_SCALE);
  context.beginPath();
  // Before iOS 16 there is no `roundRect`.
  context.moveTo(width / 2, 0);
  context.arcTo(width, 0, width, height, POSTER_RADIUS);
  context.arcTo(width, height, 0, height, POSTER_RADIUS);
  context.arcTo(0, height, 0, 0, POSTER_RADIUS);
  context.arcTo(0, 0, width, 0, POSTER_RADIUS);
  context.clip();
  context.fillStyle = '#ffffff';
  context.fillRect(0, 0, width, height);

  const pictures = await Promise.all(shapes.map((shape) => shape.kind === 'picture' && load(shape)));
  shapes.forEach((shape, index) => {
    const picture = pictures[index];
    if (shape.kind === 'text') writeText(context, shape);
    else if (picture) drawPicture(context, shape, picture);
  });
  return canvas.toDataURL('image/png').replace(/^data:[^,]*,/, '');
}

/** Nothing when the picture is lost and the poster does without it. */
const load = ({ address, isNeeded }: PosterPicture) =>
  new Promise<HTMLImageElement | undefined>((resolve, reject) => {
    const picture = new window.Image();
    picture.crossOrigin = 'anonymous';
    picture.onload = () => resolve(picture);
    picture.onerror = () => (isNeeded ? reject(new Error(`no picture at ${address}`)) : resolve(undefined));
    picture.src = address;
  });

function writeText(context: CanvasRenderingContext2D, { lines, left, fontSize, color }: PosterText) {
  context.font = `${fontSize}px Arial`;
  context.fillStyle = color;
  for (const { text, baseline } of lines) context.fillText(text, left, baseline);
}

function drawPicture(context: CanvasRenderingContext2D, shape: PosterPicture, picture: HTMLImageElement) {
  const { left, top, width, height, fit } = shape;
  context.save();
  context.beginPath();
  if (fit === 'circle') context.arc(left + width / 2, top + width / 2, width / 2, 0, 2 * Math.PI);
  else context.rect(left, top, width, height);
  context.clip();
  const { naturalWidth, naturalHeight } = picture;
  const scale = Math.max(width / naturalWidth, height / naturalHeight);
  if (fit === 'stretch' || !Number.isFinite(scale)) context.drawImage(picture, left, top, width, height);
  else {
    const [wide, high] = [naturalWidth * scale, naturalHeight * scale];
    const above = fit === 'circle' ? (height - high) / 2 : 0;
    context.drawImage(picture, left + (width - wide) / 2, top + above, wide, high);
  }
  context.restore();
}
