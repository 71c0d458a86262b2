/*
 * Draws fridges, freezers and a wine cabinet as SVG strings in painting order. The upright models
 * share one recipe: feet, then the cabinet over them, then slits, handles, display and brand name
 * on top. Positions are offsets from the cabinet's corner x and y, so that a model moves as a
 * whole, but the offsets of doors and handles are fixed numbers that do not scale with w and h. A
 * change of outer size also has to reach the model's box in DRAWINGS.
 */
import type { Paint } from '../paint';
import { circle, path, rect, repeat } from '../svg';
import { drawBrandName, drawCabinet, drawDisplayText, drawSheen } from './shapes';

/** The gap between two doors. */
const slit = (p: Paint, x: number, y: number, w: number, h: number) =>
  rect(x, y, w, h, 0, p.gap, { opacity: 0.75 });
/** A handle that is cut into the edge of a door. */
const grip = (p: Paint, x: number, y: number, h: number) =>
  rect(x, y, 7, h, 3, p.edge) + rect(x + 1, y, 2, h, 1, '#fff', { opacity: 0.35 });

/**
 * Callers pass y + h - 3, so 3 of the 9 units lie behind the cabinet and 6 show below it. Draw the
 * feet before the cabinet.
 */
const feet = (p: Paint, x: number, y: number, w: number) => rect(x + 6, y, w - 12, 9, 3, p.gap);

const display = (x: number, y: number) =>
  rect(x, y, 64, 26, 6, '#161b21', { opacity: 0.82 }) +
  drawDisplayText(x + 32, y + 18, 14, '4°  -18°', '#a8e4ff');

export function crossDoor(p: Paint) {
  const [x, y, w, h] = [228, 92, 330, 586];
  const middle = x + w / 2;
  // The horizontal slit covers 336 to 341. The upper grips end at 320 and the lower ones start at
  // 358, so none crosses into another door. Left and right grips mirror each other, 6 away from
  // the middle.
  return [
    feet(p, x, y + h - 3, w),
    drawCabinet(p, x, y, w, h),
    slit(p, middle - 2, y + 3, 4, h - 6),
    slit(p, x + 3, y + 336, w - 6, 5),
    grip(p, middle - 13, y + 120, 200),
    grip(p, middle + 6, y + 120, 200),
    grip(p, middle - 13, y + 358, 150),
    grip(p, middle + 6, y + 358, 150),
    display(x + 48, y + 70),
    drawBrandName(x + 82, y + 40, 13, p.print),
  ].join('');
}

export function sideBySide(p: Paint) {
  const [x, y, w, h] = [222, 92, 342, 586];
  // The line between the doors, not the centre of the cabinet: the left door gets 150 units and
  // the right one 192.
  const middle = x + 150;
  return [
    feet(p, x, y + h - 3, w),
    drawCabinet(p, x, y, w, h),
    slit(p, middle - 2, y + 3, 4, h - 6),
    rect(middle - 22, y + 170, 9, 250, 4, p.metal),
    rect(middle + 13, y + 170, 9, 250, 4, p.metal),
    display(x + 42, y + 120),
    drawBrandName(middle + 96, y + 44, 13, p.print),
  ].join('');
}

export function frenchDoor(p: Paint) {
  const [x, y, w, h] = [228, 92, 330, 586];
  const middle = x + w / 2;
  // Offsets from y of the slits above the two drawers. Each drawer's handle sits 12 below its
  // slit, and the slit between the upper doors ends at 327, just short of the first drawer.
  const drawers = [330, 452];
  return [
    feet(p, x, y + h - 3, w),
    drawCabinet(p, x, y, w, h),
    slit(p, middle - 2, y + 3, 4, 324),
    ...drawers.map((at) => slit(p, x + 3, y + at, w - 6, 5)),
    ...drawers.map((at) => rect(x + 40, y + at + 12, w - 80, 7, 3, p.edge)),
    grip(p, middle - 13, y + 96, 210),
    grip(p, middle + 6, y + 96, 210),
    rect(middle + 42, y + 90, 92, 128, 8, p.glass),
    drawDisplayText(middle + 88, y + 140, 30, '4°', '#dff4ff'),
    drawDisplayText(middle + 88, y + 172, 13, '-18°  净味', '#8fc7e2'),
    drawBrandName(x + 82, y + 42, 13, p.print),
  ].join('');
}

export function threeDoor(p: Paint) {
  const [x, y, w, h] = [272, 112, 246, 566];
  // The slits at 250 and 372 divide the front, and each grip keeps within its own door: 90 to 230,
  // 272 to 354 and 396 to 506.
  return [
    feet(p, x, y + h - 3, w),
    drawCabinet(p, x, y, w, h),
    ...[250, 372].map((at) => slit(p, x + 3, y + at, w - 6, 5)),
    grip(p, x + w - 18, y + 90, 140),
    grip(p, x + w - 18, y + 272, 82),
    grip(p, x + w - 18, y + 396, 110),
    display(x + 26, y + 62),
    drawBrandName(x + 70, y + 40, 12, p.print),
  ].join('');
}

export function smallFridge(p: Paint) {
  const [x, y, w, h] = [286, 270, 222, 408];
  return [
    feet(p, x, y + h - 3, w),
    drawCabinet(p, x, y, w, h, 34, 26),
    slit(p, x + 2, y + 132, w - 4, 4),
    rect(x + 22, y + 92, 10, 34, 4, p.metal),
    rect(x + 22, y + 146, 10, 64, 4, p.metal),
    drawBrandName(x + w / 2, y + 62, 15, p.print),
  ].join('');
}

export function chestFreezer(p: Paint) {
  const [x, y, w, h] = [148, 372, 478, 300];
  // The cabinet starts 46 below y to leave room for the slanted lid. The lid is painted as frame,
  // glass and reflection, and the rail at y + 50 then covers its front edge. The lid's top at y +
  // 6 is where the box begins: 372 + 6 = 378.
  return [
    rect(x + 20, y + h - 4, w - 40, 14, 4, p.gap),
    drawCabinet(p, x, y + 46, w, h - 46, 44, 10),
    path(`M${x + w} ${y + 72}V${y + 50}L${x + w + 45} ${y + 6}V${y + 44}Z`, p.side),
    path(`M${x - 4} ${y + 52}L${x + 40} ${y + 6}H${x + w + 46}L${x + w + 4} ${y + 52}Z`, p.light),
    path(`M${x + 22} ${y + 46}L${x + 54} ${y + 12}H${x + w + 28}L${x + w - 18} ${y + 46}Z`, p.glass, {
      opacity: 0.88,
    }),
    path(`M${x + 60} ${y + 44}L${x + 90} ${y + 14}H${x + 190}L${x + 160} ${y + 44}Z`, '#fff', {
      opacity: 0.16,
    }),
    rect(x - 4, y + 50, w + 8, 16, 5, p.light),
    rect(x + w / 2 - 54, y + 54, 108, 8, 4, p.edge),
    rect(x + 30, y + h - 62, 120, 34, 8, '#1b2026'),
    drawDisplayText(x + 66, y + h - 39, 17, '-18°', '#a8e4ff'),
    circle(x + 122, y + h - 45, 9, p.metal),
    drawBrandName(x + w / 2, y + 150, 20, p.print),
  ].join('');
}

/**
 * Calls draw with the y of each shelf, so the contents must be placed upwards from it. The board
 * is painted after them and stays visible in front.
 */
const shelves = (x: number, y: number, w: number, count: number, gap: number, draw: (at: number) => string) =>
  repeat(
    count,
    (index) => draw(y + index * gap) + rect(x, y + index * gap, w, 3, 1, '#dfe6ea', { opacity: 0.55 }),
  );

export function uprightFreezer(p: Paint) {
  const [x, y, w, h] = [276, 92, 242, 586];
  // A drawer reaches from 46 to 2 above its shelf, which fits the distance of 56 between shelves.
  // With eight shelves from y + 140 the last lies at y + 532, inside the window that ends at y +
  // 556.
  const box = (at: number) =>
    rect(x + 34, at - 46, w - 68, 44, 5, '#dff1fa', { opacity: 0.42 }) +
    rect(x + 90, at - 40, w - 180, 7, 3, '#fff', { opacity: 0.7 });
  return [
    feet(p, x, y + h - 3, w),
    drawCabinet(p, x, y, w, h),
    rect(x + 18, y + 70, w - 36, h - 100, 8, '#28414f'),
    shelves(x + 26, y + 140, w - 52, 8, 56, box),
    rect(x + 18, y + 70, w - 36, h - 100, 8, p.shine, { opacity: 0.7 }),
    rect(x + w - 32, y + 220, 8, 190, 4, p.metal),
    drawDisplayText(x + w - 54, y + 44, 18, '-18°', p.print),
    drawBrandName(x + 66, y + 42, 12, p.print),
  ].join('');
}

export function wineCabinet(p: Paint) {
  const [x, y, w, h] = [276, 132, 242, 546];
  const bottles = (at: number) =>
    repeat(5, (index) => {
      // Centres run from x + 46 to x + 194, so bottles with a radius of 14 stay within the window.
      // The colour list has five entries, one per bottle; a higher count needs more colours.
      const cx = x + 46 + index * 37;
      return (
        circle(cx, at - 17, 14, ['#5b1f2a', '#27402f', '#3a2230', '#6b2a2f', '#2b3a2c'][index]) +
        circle(cx, at - 17, 6, '#c8a35d') +
        circle(cx - 4, at - 21, 2.5, '#fff', { opacity: 0.5 })
      );
    });
  // The warm light lies behind the bottles and the sheen in front of them, which makes the door
  // look like glass.
  return [
    feet(p, x, y + h - 3, w),
    drawCabinet(p, x, y, w, h),
    rect(x + 16, y + 54, w - 32, h - 84, 6, '#2b1c14'),
    rect(x + 16, y + 54, w - 32, h - 84, 6, 'url(#warm)', { opacity: 0.35 }),
    shelves(x + 22, y + 106, w - 44, 8, 52, bottles),
    drawSheen(p, x + 16, y + 54, w - 32, h - 84),
    rect(x + 26, y + 190, 7, 180, 3, p.metal),
    drawDisplayText(x + w / 2, y + 36, 18, '12°', p.print),
  ].join('');
}
