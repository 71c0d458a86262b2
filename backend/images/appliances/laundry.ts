/*
 * Draws laundry appliances as joined strings of SVG elements, with later elements on top. The
 * front-loading machines share the round door from porthole, and drum combines that door with a
 * control strip for both the washer and the dryer. The tower stacks two such doors in one cabinet.
 * The top loader and the drying rack have their own shapes. Everything depends on the arguments
 * alone, and the url(#drum) fill must be defined by the final SVG.
 */
import type { Paint } from '../paint';
import { circle, ellipse, path, rect, repeat, stroke } from '../svg';
import { drawBrandName, drawCabinet, drawDisplayText } from './shapes';

/**
 * Circles of shrinking radius form the rim, then come the holes, the wash and a pale highlight,
 * each over the last. The wash has a wavy top and is closed by an arc: with r 140 it starts at x -
 * 104, runs 201.6 to the right and returns on a radius of 108. The hinge is drawn last, over the
 * left edge of the rim.
 */
const porthole = (p: Paint, x: number, y: number, r: number, wash: string) =>
  [
    circle(x, y, r, p.metal),
    circle(x, y, r - 6, p.edge),
    circle(x, y, r - 10, '#1f242a'),
    circle(x, y, r - 30, 'url(#drum)'),
    repeat(3, (ring) =>
      repeat(8 + ring * 6, (index) => {
        // The rings have 8, 14 and 20 holes. Adding ring, in radians, turns each ring against the
        // one before, so their first holes don't line up.
        const angle = (index / (8 + ring * 6)) * Math.PI * 2 + ring;
        // With r 140 the rings lie at 34, 59 and 84 from the centre, well inside the drum circle
        // of radius 110.
        const at = (r - 40) * (0.34 + ring * 0.25);
        return circle(
          Math.round(x + Math.cos(angle) * at),
          Math.round(y + Math.sin(angle) * at),
          2.4,
          '#0c0e11',
          { opacity: 0.7 },
        );
      }),
    ),
    path(
      `M${x - r + 36} ${y + r * 0.18}q${r * 0.4} ${-r * 0.2} ${r * 0.72} 0t${r * 0.72} 0a${r - 32} ${r - 32} 0 0 1 ${-(r * 1.44)} 0`,
      wash,
      { opacity: 0.5 },
    ),
    path(
      `M${x - r * 0.56} ${y - r * 0.2}a${r * 0.62} ${r * 0.62} 0 0 1 ${r * 0.62} ${-r * 0.42}l4 12a${r * 0.5} ${r * 0.5} 0 0 0 ${-r * 0.5} ${r * 0.36}z`,
      '#fff',
      { opacity: 0.4 },
    ),
    rect(x - r - 5, y - 18, 14, 36, 5, p.metal),
  ].join('');

/**
 * Horizontal places are fractions of w but heights are fixed. With w 352 the glass starts at x +
 * 140.8 and ends about 14 short of the right edge.
 */
const controls = (p: Paint, x: number, y: number, w: number, minutes: string) =>
  [
    rect(x + 14, y + 14, w * 0.3, 46, 5, p.front, { stroke: p.edge, 'stroke-width': 1.2 }),
    drawBrandName(x + 14 + w * 0.15, y + 42, 11, p.print),
    rect(x + w * 0.4, y + 14, w * 0.56, 46, 8, p.glass),
    circle(x + w * 0.49, y + 37, 17, p.metal),
    circle(x + w * 0.49, y + 37, 12, p.round),
    drawDisplayText(x + w * 0.68, y + 45, 23, minutes, '#dff6ff'),
    repeat(3, (index) =>
      circle(x + w * 0.81 + index * 15, y + 37, 4, '#7fb6cf', { opacity: 0.9 - index * 0.25 }),
    ),
  ].join('');

function drum(p: Paint, wash: string, minutes: string) {
  const [x, y, w, h] = [208, 226, 352, 452];
  // The cabinet front is opaque, so it must come before the controls and the door. The door spans
  // y + 110 to y + 390, which leaves room for the control strip above and the small flap below.
  return [
    rect(x + 20, y + h - 4, w - 40, 12, 4, p.gap),
    drawCabinet(p, x, y, w, h, 40, 8),
    controls(p, x, y, w, minutes),
    rect(x, y + 74, w, 2, 0, p.edge, { opacity: 0.5 }),
    porthole(p, x + w / 2, y + 250, 140, wash),
    rect(x + w - 92, y + h - 48, 66, 32, 4, p.front, { stroke: p.edge, 'stroke-width': 1 }),
  ].join('');
}

export const drumWasher = (p: Paint) => drum(p, '#8fd0ee', '0:58');
export const dryer = (p: Paint) => drum(p, '#f0b57a', '1:20');

export function laundryTower(p: Paint) {
  const [x, y, w, h] = [262, 70, 266, 608];
  // The doors end at y + 236 and start again at y + 350, leaving 26 above and below the glass
  // strip between them. The wash colours repeat the literals passed by dryer and drumWasher, so
  // change them together.
  return [
    rect(x + 16, y + h - 4, w - 32, 12, 4, p.gap),
    drawCabinet(p, x, y, w, h, 36, 8),
    porthole(p, x + w / 2, y + 138, 98, '#f0b57a'),
    rect(x + 16, y + 262, w - 32, 62, 10, p.glass),
    drawDisplayText(x + 64, y + 302, 24, '0:45', '#ffe2bd'),
    circle(x + w / 2, y + 293, 19, p.metal),
    circle(x + w / 2, y + 293, 13, p.round),
    drawDisplayText(x + w - 64, y + 302, 24, '0:58', '#dff6ff'),
    porthole(p, x + w / 2, y + 448, 98, '#8fd0ee'),
    drawBrandName(x + 60, y + 28, 11, p.print),
  ].join('');
}

export function topWasher(p: Paint) {
  const [x, y, w, h] = [222, 246, 324, 432];
  const right = x + w;
  // The cabinet starts at y + 8 with h - 8, which keeps its bottom at y + h while its front covers
  // the lower edge of the open lid. Its top at 254 is above the horizon, so drawCabinet adds no
  // top face there.
  return [
    rect(x + 16, y + h - 4, w - 32, 12, 4, p.gap),
    path(`M${x + 26} ${y - 54}H${right + 22}L${right} ${y + 14}H${x}Z`, p.light),
    path(`M${x + 46} ${y - 30}H${right + 4}L${right - 16} ${y + 8}H${x + 22}Z`, p.glass),
    path(`M${x + 74} ${y - 28}H${x + 160}L${x + 142} ${y + 6}H${x + 54}Z`, '#fff', { opacity: 0.14 }),
    rect(x + 30, y - 96, w - 12, 46, 10, p.front),
    rect(x + 56, y - 86, w - 64, 26, 6, p.glass),
    drawDisplayText(x + 100, y - 67, 17, '10kg', '#dff6ff'),
    repeat(5, (index) => circle(x + 160 + index * 26, y - 73, 5, '#86bcd4', { opacity: 1 - index * 0.15 })),
    drawCabinet(p, x, y + 8, w, h - 8, 30, 10),
    stroke(`M${x + 40} ${y + 330}q60 -26 120 0t120 0`, p.edge, 2, { opacity: 0.35 }),
    stroke(`M${x + 40} ${y + 346}q60 -26 120 0t120 0`, p.edge, 2, { opacity: 0.22 }),
    drawBrandName(x + w / 2, y + 66, 16, p.print),
  ].join('');
}

export function dryingRack(p: Paint) {
  // x is the left end of a shape 100 wide, so the collar's middle is x + 50. The shirts at 180,
  // 350 and 520 therefore hang from hooks at 230, 400 and 570; move both together.
  const shirt = (x: number, color: string) =>
    path(`M${x} 392l34 -16q16 14 32 0l34 16l-14 40l-16 -6v118h-40v-118l-16 6z`, color, { opacity: 0.9 });
  return [
    rect(136, 196, 528, 54, 14, p.front),
    rect(190, 244, 420, 8, 4, '#fff6dd'),
    ellipse(400, 262, 190, 12, '#fff3cf', { opacity: 0.6 }),
    repeat(2, (index) => stroke(`M${210 + index * 380} 250l-40 50l40 50`, p.edge, 6)),
    rect(120, 350, 560, 12, 6, p.metal),
    shirt(180, '#9db7cd'),
    shirt(350, '#f4efe6'),
    shirt(520, '#d9a79c'),
    repeat(3, (index) => stroke(`M${230 + index * 170} 356v24`, '#8a9198', 4)),
  ].join('');
}
