import type { Paint } from '../paint';
import { path, rect, text } from '../svg';

const HORIZON_Y = 300;
const PERSPECTIVE = 0.07;

/** Draws a box, seen slightly from the right: its front, its side and, if it is below eye level, its top. */
export function drawCabinet(p: Paint, x: number, y: number, w: number, h: number, depth = 34, r = 6): string {
  const away = (at: number) => at + (HORIZON_Y - at) * PERSPECTIVE;
  const right = x + w;
  const bottom = y + h;
  const side = `M${right - 4} ${y + 2}L${right + depth} ${away(y)}V${away(bottom)}L${right - 4} ${bottom - 2}Z`;
  const top = `M${x + 3} ${y + 2}L${x + depth} ${away(y)}H${right + depth}L${right - 2} ${y + 2}Z`;
  return (
    path(side, p.side) +
    (y > HORIZON_Y ? path(top, p.light) : '') +
    rect(x, y, w, h, r, p.front) +
    drawSheen(p, x, y, w, h, r)
  );
}

/** Light from the upper left on a flat front. */
export const drawSheen = (p: Paint, x: number, y: number, w: number, h: number, r = 6) =>
  rect(x, y, w, h, r, p.shine, { opacity: 0.55 }) +
  rect(x + 0.75, y + 0.75, w - 1.5, h - 1.5, r, 'none', {
    stroke: '#fff',
    'stroke-opacity': 0.35,
    'stroke-width': 1.5,
  });

/** The brand name, as it is printed on items. */
export const drawBrandName = (x: number, y: number, size: number, fill: string, anchor = 'middle') =>
  text(x, y, size, fill, 'QUORVEL', {
    'text-anchor': anchor,
    'letter-spacing': size * 0.28,
    'font-weight': 500,
    opacity: 0.85,
  });

/** A number on a lit display. */
export const drawDisplayText = (x: number, y: number, size: number, words: string, color = '#e8f6ff') =>
  text(x, y, size, color, words, { 'text-anchor': 'middle', 'font-weight': 300 });
