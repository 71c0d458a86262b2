/*
 * Draws devices that cool, clean, dry or move air, as SVG strings in painting order. Each function
 * fixes an origin and, except for the round fan, a width and height, then places its parts
 * relative to them, so that the device can be moved by changing the origin. The outer limits are
 * repeated by hand as a box in DRAWINGS, which has to follow any change of size or position here.
 */
import type { Paint } from '../paint';
import { circle, ellipse, group, path, rect, repeat, stroke } from '../svg';
import { drawBrandName, drawCabinet, drawDisplayText } from './shapes';

/**
 * Four wavy lines, 92 apart, that grow thinner from 6 to 4.5. Each is 62 + 62 = 124 high, which
 * counts towards the box of the device that uses them.
 */
const breeze = (x: number, y: number) =>
  group(
    { opacity: 0.55 },
    repeat(4, (index) => stroke(`M${x + index * 92} ${y}q-8 34 6 62t-6 62`, '#bfe3f4', 6 - index * 0.5)),
  );

export function wallConditioner(p: Paint) {
  // These 186 are the height of the casing alone. The breeze starts 14 below it and adds 124,
  // which makes the 324 in the box.
  const [x, y, w, h] = [108, 262, 584, 186];
  return [
    breeze(x + 150, y + h + 14),
    path(
      `M${x + 30} ${y}H${x + w - 30}q30 0 30 34V${y + 118}q0 58 -56 66H${x + 56}q-56 -8 -56 -66V${y + 34}q0 -34 30 -34z`,
      p.front,
    ),
    path(`M${x + 30} ${y}H${x + w - 30}q24 0 29 22H${x + 1}q5 -22 29 -22z`, p.light),
    rect(x + 1, y + 118, w - 2, 3, 0, p.edge, { opacity: 0.35 }),
    path(`M${x + 44} ${y + 134}H${x + w - 44}l-22 36H${x + 66}z`, '#2a3036'),
    repeat(2, (index) =>
      rect(x + 62 + index * 4, y + 144 + index * 11, w - 124 - index * 8, 4, 2, '#5d666e'),
    ),
    drawDisplayText(x + w - 96, y + 88, 34, '26°', p.print),
    drawBrandName(x + 92, y + 82, 17, p.print),
  ].join('');
}

export function floorConditioner(p: Paint) {
  const [x, y, w, h] = [312, 74, 172, 598];
  // The foot is wider than the column: 398 ± 110 gives 288 to 508, so the box starts at 288 and
  // not at x. The darker ellipse lies 6 lower and shows as the rim of the foot.
  return [
    ellipse(x + w / 2, y + h - 2, w / 2 + 24, 16, p.edge),
    ellipse(x + w / 2, y + h - 8, w / 2 + 24, 16, p.round),
    rect(x, y, w, h - 4, 62, p.round),
    ellipse(x + w / 2, y + 24, 58, 16, p.light, { opacity: 0.8 }),
    rect(x + w / 2 - 24, y + 92, 48, 316, 24, '#1f2429'),
    repeat(17, (index) => rect(x + w / 2 - 17, y + 112 + index * 16.5, 34, 5, 2, '#59626a')),
    rect(x + w / 2 - 24, y + 92, 12, 316, 6, '#fff', { opacity: 0.07 }),
    drawDisplayText(x + w / 2, y + 460, 32, '24°', p.print),
    drawBrandName(x + w / 2, y + 500, 11, p.print),
  ].join('');
}

export function centralConditioner(p: Paint) {
  const [x, y, w, h] = [150, 226, 440, 446];
  // Hides the exported fan within this function. Five blades turn by 72 degrees each, and the six
  // rings have radii from 18 to 88, so they stay inside the dark disc of 90.
  const fan = (cx: number, cy: number) =>
    [
      circle(cx, cy, 96, p.edge),
      circle(cx, cy, 90, '#22272c'),
      repeat(5, (index) =>
        path(`M${cx} ${cy}q30 -58 -6 -82q52 8 44 64z`, '#59626b', {
          transform: `rotate(${index * 72} ${cx} ${cy})`,
          opacity: 0.8,
        }),
      ),
      repeat(6, (ring) =>
        circle(cx, cy, 18 + ring * 14, 'none', { stroke: '#9aa3aa', 'stroke-width': 2, opacity: 0.75 }),
      ),
      circle(cx, cy, 13, p.metal),
    ].join('');
  // The feet come before the cabinet, which covers their top 4 units and leaves 10 in view. The
  // fans have a radius of 96 and centres 206 apart, so 14 remain between them.
  return [
    rect(x + 30, y + h - 4, 70, 14, 3, p.gap),
    rect(x + w - 100, y + h - 4, 70, 14, 3, p.gap),
    drawCabinet(p, x, y, w, h, 50, 6),
    fan(x + 130, y + 118),
    fan(x + 130, y + 324),
    rect(x + 252, y + 16, 2, h - 32, 0, p.edge, { opacity: 0.45 }),
    repeat(9, (index) => rect(x + 282, y + 250 + index * 16, 126, 5, 2, p.edge, { opacity: 0.5 })),
    drawBrandName(x + 344, y + 96, 19, p.print),
  ].join('');
}

/**
 * Places a grid from its top left hole, with the same gap in both directions. The cost is one
 * circle per hole: 14 columns by 17 rows add 238 elements to the picture.
 */
const holes = (x: number, y: number, columns: number, rows: number, gap: number, color: string) =>
  repeat(rows, (line) =>
    repeat(columns, (index) => circle(x + index * gap, y + line * gap, 3.1, color, { opacity: 0.55 })),
  );

export function airPurifier(p: Paint) {
  const [x, y, w, h] = [268, 176, 248, 496];
  return [
    rect(x + 14, y + h - 3, w - 28, 11, 4, p.gap),
    drawCabinet(p, x, y, w, h, 38, 22),
    rect(x + 26, y + 208, w - 52, 256, 14, p.base),
    holes(x + 40, y + 222, 14, 17, 14.9, p.gap),
    circle(x + w / 2, y + 106, 62, '#171c21'),
    circle(x + w / 2, y + 106, 54, 'none', { stroke: '#7fe0a8', 'stroke-width': 5 }),
    drawDisplayText(x + w / 2, y + 118, 34, '012', '#dcffe9'),
    drawBrandName(x + w / 2, y + 194, 10, p.print),
  ].join('');
}

export function dehumidifier(p: Paint) {
  const [x, y, w, h] = [272, 254, 232, 414];
  // The wheels go first so that the cabinet hides their upper part. The three waves of the water
  // add up to 54 + 56 + 54 = 164, the width of the tank, w - 68; a new width needs new waves.
  return [
    repeat(2, (index) => circle(x + 40 + index * 152, y + h + 4, 11, '#2a2f35')),
    drawCabinet(p, x, y, w, h, 40, 26),
    repeat(9, (index) => rect(x + 34, y + 96 + index * 15, w - 68, 6, 3, p.edge, { opacity: 0.6 })),
    rect(x + 62, y + 28, w - 124, 40, 20, p.glass),
    drawDisplayText(x + w / 2, y + 56, 22, '45%', '#a8e4ff'),
    rect(x + 34, y + 268, w - 68, 112, 12, '#9fc6da', { opacity: 0.55 }),
    path(`M${x + 34} ${y + 320}q28 -12 54 0t56 0t54 0v48q0 12 -12 12h-140q-12 0 -12 -12z`, '#4e9dc4', {
      opacity: 0.6,
    }),
    drawBrandName(x + w / 2, y + 258, 10, p.print),
  ].join('');
}

export function fan(p: Paint) {
  const [cx, cy] = [400, 262];
  // Painting runs from back to front: stand, blades, wires, rim, hub. The 40 wires at 9 degrees
  // close the full circle. They start 36 from the centre, under the hub with its radius of 40, so
  // their inner ends stay hidden.
  return [
    ellipse(cx, 668, 118, 20, p.edge),
    ellipse(cx, 660, 118, 20, p.round),
    rect(cx - 11, cy + 150, 22, 246, 8, p.round),
    rect(cx - 42, 512, 84, 60, 16, p.front),
    drawDisplayText(cx, 550, 20, '3', p.print),
    circle(cx, cy, 176, p.light, { opacity: 0.5 }),
    repeat(7, (index) =>
      path(`M${cx} ${cy}c20 -70 -20 -120 -8 -150c60 10 78 70 52 132z`, p.base, {
        transform: `rotate(${(index * 360) / 7} ${cx} ${cy})`,
        opacity: 0.92,
      }),
    ),
    repeat(40, (index) =>
      stroke(`M${cx} ${cy - 36}L${cx} ${cy - 174}`, p.edge, 1.6, {
        transform: `rotate(${index * 9} ${cx} ${cy})`,
        opacity: 0.55,
      }),
    ),
    circle(cx, cy, 176, 'none', { stroke: p.edge, 'stroke-width': 7 }),
    circle(cx, cy, 176, 'none', { stroke: p.light, 'stroke-width': 2 }),
    circle(cx, cy, 40, p.round),
    drawBrandName(cx, cy + 4, 8, p.print),
  ].join('');
}
