/*
 * Turns a Paint into pictures of kitchen appliances, each built as one string of SVG elements. An
 * exported function lists its fragments in an array and joins them, so array order is stacking
 * order and a later element covers an earlier one. Several of the box-shaped appliances name their
 * x, y, w and h first and place parts relative to these, while the others use absolute
 * coordinates. Nothing is kept between calls. The url(#...) fills need the final SVG to define
 * those ids.
 */
import type { Paint } from '../paint';
import { circle, ellipse, path, rect, repeat, stroke } from '../svg';
import { drawBrandName, drawCabinet, drawDisplayText, drawSheen } from './shapes';

/**
 * x is the centre of the first ring, not the left edge of the row. A centred row therefore starts
 * at the middle minus half of (count - 1) * gap: 7 keys span 204, and 400 - 102 gives the 298 that
 * sideHood passes.
 */
const touchKeys = (x: number, y: number, count: number, gap = 34) =>
  repeat(count, (index) =>
    circle(x + index * gap, y, 7, 'none', { stroke: '#c8d2d9', 'stroke-width': 2, opacity: 0.8 }),
  );

/**
 * Some outlines appear twice, first in a solid colour and then with a translucent gradient over
 * it, so a change to one path must be made to its twin as well.
 */
export function sideHood(p: Paint) {
  return [
    rect(296, 86, 208, 120, 4, p.metal),
    rect(296, 86, 208, 120, 4, p.side, { opacity: 0.35 }),
    path('M168 206H632L664 560H136Z', p.edge),
    path('M174 206H626L656 548H144Z', '#22272d'),
    path('M174 206H626L656 548H144Z', 'url(#glass)', { opacity: 0.9 }),
    path('M174 206H360L300 548H144Z', '#fff', { opacity: 0.06 }),
    path('M196 232H604L612 330H188Z', p.front),
    path('M196 232H604L612 330H188Z', 'url(#shine)', { opacity: 0.5 }),
    drawBrandName(400, 292, 18, p.print),
    path('M184 352H616L624 376H176Z', '#0b0d10'),
    path('M184 352H616L617 357H183Z', '#59626b'),
    touchKeys(298, 452, 7),
    drawDisplayText(400, 512, 20, '27 m³/min', '#8fa2ae'),
    path('M136 560H664V578H136Z', 'url(#metal)'),
  ].join('');
}

/**
 * The canopy's top edge runs from 308 to 492, exactly the width of the duct above it, so the two
 * meet without a step at y 386.
 */
export function canopyHood(p: Paint) {
  return [
    rect(308, 96, 184, 290, 4, p.round),
    path('M308 386H492L672 500H128Z', p.front),
    path('M308 386H492L672 500H128Z', 'url(#shine)', { opacity: 0.6 }),
    rect(120, 498, 560, 58, 6, p.glass),
    touchKeys(316, 528, 6),
    rect(130, 556, 540, 10, 3, 'url(#metal)'),
    path('M210 570L240 640H560L590 570Z', '#fff3cf', { opacity: 0.28 }),
    drawBrandName(400, 452, 17, p.print),
  ].join('');
}

/**
 * The flames come before the metal ellipses, which hide whatever part of a flame falls inside
 * them. The factor s scales the radii and the flame height, but flame width and line thickness
 * stay fixed.
 */
const burner = (x: number, y: number, s: number) =>
  [
    ellipse(x, y, 92 * s, 46 * s, '#0e1013', { opacity: 0.55 }),
    repeat(18, (index) => {
      const angle = (index / 18) * Math.PI * 2;
      // Rounding keeps long fractions out of the path text. For burner(262, 436, 1), index 0 gives
      // the point 308, 426.
      const fx = Math.round(x + Math.cos(angle) * 46 * s);
      const fy = Math.round(y - 10 + Math.sin(angle) * 21 * s);
      // A quadratic curve reaches only half the height of its control point, so the flame rises 13
      // * s above fy, not 26 * s.
      return path(`M${fx - 6} ${fy}q6 -${26 * s} 12 0q-6 9 -12 0z`, '#5aa8f0', { opacity: 0.9 });
    }),
    ellipse(x, y - 8, 40 * s, 19 * s, 'url(#metal)'),
    ellipse(x, y - 13, 31 * s, 14 * s, '#c2a25a'),
    ellipse(x, y - 17, 18 * s, 8 * s, '#3b3f44'),
    repeat(6, (index) => {
      const angle = (index / 6) * Math.PI * 2 + 0.5;
      // Halving the sine squashes the circle into the tilted view of the hob. For burner(262, 436,
      // 1) the first bar runs from 309, 433 to 348, 447.
      const [dx, dy] = [Math.cos(angle) * s, Math.sin(angle) * s * 0.5];
      return stroke(
        `M${Math.round(x + dx * 54)} ${Math.round(y + dy * 54 - 16)}L${Math.round(x + dx * 98)} ${Math.round(y + dy * 98 - 12)}`,
        '#5b636b',
        9,
      );
    }),
  ].join('');

/**
 * The flatMap returns three strings for each knob and the spread puts them in the outer array
 * before the join. Each ellipse is smaller and higher than the one before, which makes the knob
 * stand up from the glass.
 */
export function stove(p: Paint) {
  return [
    path('M84 578H716V606q0 10 -12 10H96q-12 0 -12 -10Z', p.metal),
    path('M176 330H624L716 580H84Z', p.glass),
    path('M176 330H400L300 580H84Z', '#fff', { opacity: 0.05 }),
    path('M176 330H624L628 340H172Z', '#59626b'),
    burner(262, 436, 1),
    burner(538, 436, 1),
    ...[300, 500].flatMap((x) => [
      ellipse(x, 552, 27, 13, '#0c0e10'),
      ellipse(x, 543, 24, 12, p.metal),
      ellipse(x, 540, 17, 8, p.base),
    ]),
    drawDisplayText(400, 552, 16, '5.2kW', '#8fa2ae'),
  ].join('');
}

/**
 * The shadow sits 5 units lower and has to come first, or it would darken the bar.
 */
const handle = (p: Paint, x: number, y: number, w: number) =>
  rect(x, y + 5, w, 12, 6, '#000', { opacity: 0.18 }) + rect(x, y, w, 12, 6, p.metal);

export function dishwasher(p: Paint) {
  const [x, y, w, h] = [196, 214, 372, 458];
  // Used as the repeat callback, so index alone sets the position: the centres run from x + 88 to
  // x + 298.
  const plate = (index: number) =>
    ellipse(x + 88 + index * 30, y + 222, 12, 54, '#eef3f5', {
      opacity: 0.85,
      stroke: '#b9c6cd',
      'stroke-width': 2,
    });
  // The contents of the window come after its dark background and before drawSheen, so they look
  // as if they were behind glass. The 14 bubbles get their places from the two remainders, which
  // look scattered but are the same on each call and stay inside the window, between x + 62 and x
  // + 311 and between y + 150 and y + 369.
  return [
    rect(x + 14, y + h - 4, w - 28, 12, 3, p.gap),
    drawCabinet(p, x, y, w, h, 46, 6),
    rect(x + 12, y + 12, w - 24, 52, 6, p.glass),
    drawDisplayText(x + 62, y + 46, 24, '0:29', '#dff6ff'),
    touchKeys(x + 150, y + 38, 6),
    handle(p, x + 46, y + 84, w - 92),
    rect(x + 40, y + 130, w - 80, 256, 10, '#2a3f4b'),
    repeat(8, plate),
    stroke(`M${x + 56} ${y + 282}H${x + w - 56}M${x + 56} ${y + 350}H${x + w - 56}`, '#9fb4c0', 4),
    repeat(5, (index) =>
      path(`M${x + 70 + index * 50} ${y + 344}q20 -46 40 0z`, '#dce7ec', { opacity: 0.85 }),
    ),
    repeat(14, (index) =>
      circle(x + 62 + ((index * 67) % 250), y + 150 + ((index * 41) % 220), 3, '#bfe6f7', { opacity: 0.7 }),
    ),
    drawSheen(p, x + 40, y + 130, w - 80, 256, 10),
    drawBrandName(x + w / 2, y + 422, 13, p.print),
  ].join('');
}

export function steamOven(p: Paint) {
  const [x, y, w, h] = [172, 226, 422, 420];
  // The warm tint is laid on the dark cavity before the loaf, so the loaf keeps its own colours.
  // The loaf's base at y + 314 rests on the rack line at y + 318, which is 5 thick.
  return [
    drawCabinet(p, x, y, w, h, 46, 8),
    rect(x + 14, y + 14, w - 28, 72, 8, p.glass),
    drawDisplayText(x + w / 2, y + 60, 30, '180°  0:25', '#ffe0bd'),
    circle(x + 54, y + 50, 19, p.metal),
    circle(x + w - 54, y + 50, 19, p.metal),
    handle(p, x + 48, y + 104, w - 96),
    rect(x + 34, y + 142, w - 68, 246, 12, '#1b1310'),
    rect(x + 34, y + 142, w - 68, 246, 12, 'url(#warm)', { opacity: 0.62 }),
    stroke(`M${x + 46} ${y + 318}H${x + w - 46}`, '#d9c3a4', 5),
    path(`M${x + 122} ${y + 314}q0 -70 88 -70t88 70z`, '#c8853d'),
    path(`M${x + 138} ${y + 296}q8 -40 72 -42`, 'none', {
      stroke: '#f0c183',
      'stroke-width': 8,
      'stroke-linecap': 'round',
    }),
    repeat(3, (index) => stroke(`M${x + 168 + index * 42} ${y + 258}l10 18`, '#8c5320', 5)),
    drawSheen(p, x + 34, y + 142, w - 68, 246, 12),
  ].join('');
}

export function microwave(p: Paint) {
  const [x, y, w, h] = [134, 312, 500, 300];
  // Index % 3 picks the column and the whole part of index / 3 the row, so key 5 lands in column 2
  // of row 1. The middle column, the display and the knob share the centre x + 424; the window,
  // the plate and the brand name share x + 187.
  return [
    repeat(2, (index) => rect(x + 34 + index * 390, y + h - 3, 44, 12, 4, p.gap)),
    drawCabinet(p, x, y, w, h, 44, 12),
    rect(x + 24, y + 26, 326, h - 52, 12, p.glass),
    rect(x + 52, y + 52, 270, h - 104, 10, '#332a22'),
    ellipse(x + 187, y + 218, 96, 16, '#c9b79b', { opacity: 0.7 }),
    path(`M${x + 137} ${y + 208}q50 -46 100 0q-8 18 -50 18t-50 -18z`, '#e9dcc6'),
    drawDisplayText(x + 424, y + 78, 32, '2:30', p.print),
    repeat(9, (index) =>
      circle(x + 386 + (index % 3) * 38, y + 122 + Math.floor(index / 3) * 38, 12, p.edge, { opacity: 0.4 }),
    ),
    circle(x + 424, y + 250, 20, p.metal),
    drawBrandName(x + 187, y + 42, 10, '#9aa6af'),
  ].join('');
}

export function steriliser(p: Paint) {
  const [x, y, w, h] = [166, 240, 434, 400];
  // The draw callback receives only an index, not the drawer's top, so each caller repeats the
  // offset in its own coordinates. Moving the drawer at y + 62 also means moving its bowls at y +
  // 196. The handle goes last to stay in front of the contents.
  const drawer = (at: number, draw: (index: number) => string) =>
    [
      rect(x + 16, at, w - 32, 154, 8, '#16242d'),
      rect(x + 16, at, w - 32, 154, 8, '#4aa3d8', { opacity: 0.28 }),
      repeat(6, draw),
      handle(p, x + 110, at + 14, w - 220),
    ].join('');
  return [
    drawCabinet(p, x, y, w, h, 46, 8),
    drawDisplayText(x + w / 2, y + 42, 22, '125°  紫外线', p.print),
    drawer(y + 62, (index) =>
      path(`M${x + 44 + index * 60} ${y + 196}q6 -46 24 -46t24 46z`, '#e4f2f9', { opacity: 0.85 }),
    ),
    drawer(y + 230, (index) => ellipse(x + 70 + index * 60, y + 334, 13, 38, '#e4f2f9', { opacity: 0.85 })),
  ].join('');
}

export function sinkWasher(p: Paint) {
  // At y 414 the cabinet lies below the horizon, so drawCabinet adds a top face; the worktop must
  // follow to cover nearly all of it. The tap is one path stroked twice, 16 wide and then 7 wide,
  // which leaves a darker rim of 4.5 on both sides.
  return [
    drawCabinet(p, 152, 414, 460, 250, 48, 4),
    path('M140 392H668L640 420H152Z', '#dfe3e6'),
    path('M190 398H410L398 414H182Z', '#8b949b'),
    path('M440 398H630L616 414H436Z', p.glass),
    stroke('M316 396v-120q0 -40 40 -40t40 40v16', '#8d959c', 16),
    stroke('M316 396v-120q0 -40 40 -40t40 40v16', '#e4e7ea', 7),
    rect(182, 448, 196, 190, 6, p.front, { stroke: p.edge, 'stroke-width': 1.5 }),
    rect(388, 448, 196, 190, 6, p.glass),
    drawDisplayText(486, 560, 30, '0:29', '#dff6ff'),
    drawBrandName(280, 550, 13, p.print),
  ].join('');
}
