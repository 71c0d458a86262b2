/*
 * Draws household devices, from a television to a door lock, as strings of SVG elements coloured
 * by a Paint. Every function stacks its parts from back to front and joins them, without shared
 * state. The television and the projector work from a local x, y, w and h, so they can be moved by
 * changing those; the others are written in absolute coordinates, where matching numbers have to
 * be changed together.
 */
import type { Paint } from '../paint';
import { circle, ellipse, path, rect, repeat, stroke } from '../svg';
import { drawBrandName, drawDisplayText } from './shapes';

export function television(p: Paint) {
  const [x, y, w, h] = [72, 186, 656, 378];
  // The picture area is inset by 7 at the left, top and right but 13 at the bottom, where the
  // brand name sits on the wider frame. This gives 642 by 358.
  const [sx, sy, sw, sh] = [x + 7, y + 7, w - 14, h - 20];
  // The six fixed steps add up to 522 across, and the last one takes the remaining sw - 522, here
  // 120, to end exactly at the right edge. If a step changes, 522 must change too. The highest
  // peak lies at sy + top - 40, so a larger top gives a lower ridge.
  const ridge = (top: number, color: string, opacity: number) =>
    path(
      `M${sx} ${sy + sh}V${sy + top + 60}l90 -46l70 34l110 -88l96 70l64 -34l92 60l${sw - 522} -30V${sy + sh}z`,
      color,
      { opacity },
    );
  // The ridges go from far to near, each lower, darker and less transparent, and they partly cover
  // the sun drawn before them. Each reflection bar starts 9 further right and is 18 narrower, so
  // the bars of 80, 62, 44 and 26 stay centred under the sun.
  return [
    path(`M${x + 120} ${y + h}l-46 62h26l44 -62zM${x + w - 120} ${y + h}l46 62h-26l-44 -62z`, p.edge),
    rect(x, y, w, h, 7, p.round),
    rect(x + 3, y + 3, w - 6, h - 6, 5, '#15181c'),
    rect(sx, sy, sw, sh, 2, 'url(#dusk)'),
    circle(sx + sw * 0.7, sy + 108, 46, '#ffe3b0', { opacity: 0.95 }),
    circle(sx + sw * 0.7, sy + 108, 92, '#ffd9a0', { opacity: 0.18 }),
    ridge(118, '#7d5f8f', 0.75),
    ridge(176, '#45406f', 0.9),
    ridge(226, '#1e2748', 1),
    path(`M${sx} ${sy + sh - 52}h${sw}v52h-${sw}z`, '#2c4a73', { opacity: 0.85 }),
    repeat(4, (index) =>
      rect(sx + sw * 0.7 - 40 + index * 9, sy + sh - 44 + index * 11, 80 - index * 18, 3, 1, '#ffe3b0', {
        opacity: 0.7,
      }),
    ),
    path(`M${sx} ${sy}h${sw * 0.46}l-${sw * 0.26} ${sh}h-${sw * 0.2}z`, '#fff', { opacity: 0.06 }),
    drawBrandName(x + w / 2, y + h - 4, 6, '#aab1b8'),
  ].join('');
}

export function projector(p: Paint) {
  const [x, y, w, h] = [232, 330, 330, 262];
  // The body begins at y + 44 and overlaps the lid's lower edge at y + 48, which hides the seam.
  // The lens is a set of circles around one centre, and only the small glint is shifted, up and to
  // the left.
  return [
    path(`M${x + 40} ${y + 20}H${x + w + 24}L${x + w} ${y + 48}H${x}z`, p.light),
    rect(x, y + 44, w, h - 44, 30, p.round),
    rect(x + 26, y + 76, w - 52, h - 106, 18, p.glass),
    circle(x + 104, y + 152, 56, p.metal),
    circle(x + 104, y + 152, 46, '#0d1116'),
    circle(x + 104, y + 152, 30, '#23486b'),
    circle(x + 92, y + 138, 10, '#bfe0ff', { opacity: 0.8 }),
    repeat(6, (index) => rect(x + 192, y + 108 + index * 15, 92, 5, 2, '#59626b')),
    drawBrandName(x + 238, y + 214, 10, '#aab1b8'),
  ].join('');
}

export function robotCleaner(p: Paint) {
  // The robot follows the station because it stands in front of it. Its thickness comes from
  // nearly equal ellipses, each placed higher than the one before, at y 622, 604 and 594; the
  // turret is built the same way.
  return [
    rect(262, 180, 246, 372, 26, p.round),
    rect(262, 180, 246, 372, 26, p.shine, { opacity: 0.5 }),
    rect(286, 206, 94, 128, 12, '#a9c9d9', { opacity: 0.6 }),
    rect(392, 206, 94, 128, 12, '#7d8891', { opacity: 0.55 }),
    rect(286, 274, 94, 60, 10, '#5aa5c9', { opacity: 0.5 }),
    drawBrandName(385, 366, 11, p.print),
    path('M262 430h246v112q0 12 -12 12h-222q-12 0 -12 -12z', '#1f2429'),
    ellipse(398, 622, 212, 62, p.edge),
    ellipse(398, 604, 212, 62, '#22272c'),
    ellipse(398, 594, 210, 60, p.round),
    ellipse(398, 592, 178, 48, p.base, { opacity: 0.7 }),
    ellipse(398, 578, 52, 17, p.edge),
    ellipse(398, 570, 52, 17, p.light),
    ellipse(398, 569, 34, 10, '#22272c'),
    ellipse(318, 606, 11, 4, '#7fe0c3'),
    ellipse(478, 606, 11, 4, p.print, { opacity: 0.6 }),
  ].join('');
}

export function stickVacuum(p: Paint) {
  // The tube, the motor housing and its display share the centre line x 403. The tube starts at y
  // 350, above the end of the cup at 364, so the cup drawn later overlaps the joint.
  return [
    path('M296 650q0 -34 34 -36h146q34 2 34 36v14H296z', p.edge),
    path('M300 646q2 -28 32 -30h142q30 2 32 30z', p.front),
    rect(316, 640, 174, 9, 4, '#7fe0c3', { opacity: 0.85 }),
    rect(392, 350, 22, 276, 8, p.metal),
    rect(384, 586, 38, 40, 10, p.edge),
    rect(360, 196, 86, 168, 36, '#b9d3df', { opacity: 0.75 }),
    rect(372, 210, 24, 140, 12, '#fff', { opacity: 0.5 }),
    path('M384 330l38 0l-8 -88h-22z', '#6f7b85', { opacity: 0.7 }),
    rect(352, 120, 102, 92, 34, p.round),
    circle(403, 154, 26, '#171c21'),
    drawDisplayText(403, 161, 18, '85', '#7fe0c3'),
    path('M450 140q78 -8 74 62q-2 62 -78 66v-24q50 -4 52 -42q2 -40 -48 -38z', p.edge),
    drawBrandName(403, 202, 7, p.print),
  ].join('');
}

export function floorWasher(p: Paint) {
  // The water path ends at y 582 with corners of 14, matching the bottom of its tank, so the two
  // must be resized together. The pole reaches y 280, 6 units into the body, to leave no gap.
  return [
    rect(270, 600, 258, 66, 20, p.edge),
    rect(270, 594, 258, 62, 20, p.round),
    rect(296, 640, 206, 16, 8, '#87c3a5'),
    path('M350 604l14 -330h72l14 330z', p.round),
    rect(366, 470, 68, 112, 14, '#a9d0e0', { opacity: 0.7 }),
    path('M366 522q18 -8 34 0t34 0v46q0 14 -14 14h-40q-14 0 -14 -14z', '#4e9dc4', { opacity: 0.6 }),
    rect(370, 300, 60, 74, 16, p.glass),
    drawDisplayText(400, 346, 24, '92%', '#7fe0c3'),
    rect(390, 130, 20, 150, 8, p.metal),
    rect(378, 84, 44, 74, 20, p.edge),
    drawBrandName(400, 418, 9, p.print),
  ].join('');
}

export function doorLock(p: Paint) {
  // The key string is read by index and must hold as many characters as the repeat count, 12.
  // Index 9, the star, falls in column 0 of row 3 and is placed at 364, 388. The round hub comes
  // after the lever to cover its left part.
  return [
    rect(330, 130, 128, 520, 30, p.round),
    rect(340, 142, 108, 320, 22, p.glass),
    circle(394, 196, 20, '#0c1014', { stroke: '#3b444d', 'stroke-width': 3 }),
    circle(394, 196, 8, '#3d6c93'),
    repeat(12, (index) =>
      drawDisplayText(
        364 + (index % 3) * 30,
        262 + Math.floor(index / 3) * 42,
        20,
        '123456789*0#'[index],
        '#cfd8df',
      ),
    ),
    rect(360, 500, 210, 34, 17, p.metal),
    circle(394, 517, 26, p.round),
    stroke('M384 517a10 10 0 0 1 20 0m-26 6a16 16 0 0 1 32 0', p.print, 2.5),
    drawBrandName(394, 620, 10, p.print),
  ].join('');
}
