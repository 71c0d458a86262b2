/*
 * Draws water heaters, purifiers and filters as SVG strings. Pipes and other attached parts are
 * listed before the body that hides their ends, while displays, labels and contents come after it.
 * The appliances place their parts from a local x, y, w and h, and the cartridges are measured up
 * from a common floor. The results depend only on the arguments, and the url(#...) fills rely on
 * definitions in the final SVG.
 */
import type { Paint } from '../paint';
import { circle, ellipse, path, rect, repeat, stroke } from '../svg';
import { drawBrandName, drawCabinet, drawDisplayText } from './shapes';

/**
 * x is the pipe's left edge, so its centre is x + 8. The collar sticks out 3 units on both sides.
 */
const pipe = (x: number, y: number, h: number, color: string) =>
  rect(x, y, 16, h, 4, 'url(#metal)') + rect(x - 3, y + 8, 22, 10, 3, color);

export function barrelHeater(p: Paint) {
  const [x, y, w, h] = [106, 276, 588, 224];
  // The pipes start 10 units inside the tank and are covered by it, so no gap shows. The second
  // rectangle is 6 shorter than the first, which leaves a darker rim along the bottom.
  return [
    pipe(x + 190, y + h - 10, 78, '#3f87c4'),
    pipe(x + 370, y + h - 10, 78, '#c9513f'),
    rect(x, y, w, h, 104, p.edge),
    rect(x, y, w, h - 6, 102, 'url(#front)'),
    path(`M${x + 84} ${y + 18}H${x + w - 84}q44 2 62 38H${x + 22}q18 -36 62 -38z`, '#fff', { opacity: 0.42 }),
    rect(x + 150, y, 2, h - 6, 0, p.edge, { opacity: 0.28 }),
    rect(x + w - 190, y, 2, h - 6, 0, p.edge, { opacity: 0.28 }),
    rect(x + w - 168, y + 74, 126, 74, 37, p.glass),
    drawDisplayText(x + w - 105, y + 123, 34, '55°', '#ffd9b0'),
    drawBrandName(x + 262, y + 122, 19, p.print),
  ].join('');
}

export function gasHeater(p: Paint) {
  const [x, y, w, h] = [256, 156, 270, 430];
  // The flue runs 8 units down behind the cabinet and the pipes start 4 above its bottom, so all
  // of them must come before drawCabinet. The middle pipe's centre, x + 127 + 8, is half of the
  // width 270.
  return [
    rect(x + w / 2 - 32, y - 62, 64, 70, 8, 'url(#metal)'),
    pipe(x + 62, y + h - 4, 84, '#3f87c4'),
    pipe(x + 127, y + h - 4, 84, '#d1a33f'),
    pipe(x + 192, y + h - 4, 84, '#c9513f'),
    drawCabinet(p, x, y, w, h, 36, 14),
    rect(x + 34, y + 230, w - 68, 116, 18, p.glass),
    drawDisplayText(x + w / 2, y + 300, 46, '42°', '#ffd9b0'),
    repeat(3, (index) => circle(x + w / 2 - 34 + index * 34, y + 326, 4, '#93a1ac')),
    drawBrandName(x + w / 2, y + 74, 16, p.print),
    rect(x + 34, y + 392, w - 68, 4, 2, p.edge, { opacity: 0.4 }),
  ].join('');
}

/**
 * x and y mark the foot. The neck rises 190, arches 112 to the right and comes down again by 34,
 * so the spout ends at x + 112, y - 156; the water stroke uses the same x.
 */
const faucet = (x: number, y: number) =>
  [
    stroke(`M${x} ${y}v-190q0 -58 56 -58t56 58v34`, '#8d959c', 20),
    stroke(`M${x} ${y}v-190q0 -58 56 -58t56 58v34`, '#dfe3e6', 9),
    rect(x - 20, y - 14, 40, 16, 6, 'url(#metal)'),
    stroke(`M${x + 112} ${y - 146}v108`, '#8fcdea', 8, { opacity: 0.75 }),
  ].join('');

export function waterPurifier(p: Paint) {
  const [x, y, w, h] = [200, 250, 176, 420];
  // The tap at 546 pours at 658, the middle of the glass that spans 628 to 688, so the tap and the
  // glass paths must move together. The three bars take their colours by index, so the list needs
  // one entry per bar.
  return [
    rect(x + 10, y + h - 3, w - 20, 11, 4, p.gap),
    drawCabinet(p, x, y, w, h, 88, 16),
    rect(x + 20, y + 30, w - 40, 150, 16, p.glass),
    drawDisplayText(x + w / 2, y + 92, 40, '1200', '#dff4ff'),
    drawDisplayText(x + w / 2, y + 122, 15, 'GPD', '#8fc7e2'),
    repeat(3, (index) =>
      rect(x + 44 + index * 32, y + 146, 22, 6, 3, ['#7fe0c3', '#7fe0c3', '#e8c26a'][index]),
    ),
    drawBrandName(x + w / 2, y + 244, 13, p.print),
    faucet(546, 664),
    path('M628 664l8 -74h44l8 74z', '#cfe9f4', { opacity: 0.85 }),
    path('M631 640h54l3 24h-60z', '#7cc3e2', { opacity: 0.7 }),
  ].join('');
}

export function dispenser(p: Paint) {
  const [x, y, w, h] = [290, 126, 206, 546];
  // The nozzle, the stream and the cup are centred on x + 103, half the width. The stream ends at
  // y + 252, just above the water level at y + 256, and is drawn after the cup so that it stays
  // visible in front of the glass.
  return [
    rect(x + 12, y + h - 3, w - 24, 11, 4, p.gap),
    drawCabinet(p, x, y, w, h, 44, 20),
    rect(x + 22, y + 34, w - 44, 88, 14, p.glass),
    drawDisplayText(x + w / 2, y + 90, 34, '95°', '#ffd9b0'),
    rect(x + 28, y + 146, w - 56, 162, 16, '#22282e'),
    rect(x + w / 2 - 14, y + 146, 28, 22, 6, p.metal),
    path(`M${x + 72} ${y + 292}l6 -66h50l6 66z`, '#dcf0f8', { opacity: 0.9 }),
    path(`M${x + 75} ${y + 256}h56l3 36h-62z`, '#7cc3e2', { opacity: 0.7 }),
    stroke(`M${x + w / 2} ${y + 170}v82`, '#9fd7ef', 6, { opacity: 0.8 }),
    ellipse(x + w / 2, y + 300, 56, 5, '#59626b'),
    drawBrandName(x + w / 2, y + 420, 13, p.print),
  ].join('');
}

/**
 * The paint is ignored, so the drawing is the same for any colour scheme.
 */
export function filterSet(_: Paint) {
  // Cartridges stand on y 640 and grow upwards with h. The band and label scale with it: for h 400
  // the band covers 392 to 528 and the text baseline is at 468. The neck overlaps the body by 4
  // units to close the joint.
  const cartridge = (x: number, h: number, label: string, color: string) =>
    [
      rect(x, 640 - h, 112, h, 18, '#e9edf0'),
      rect(x, 640 - h, 112, h, 18, 'url(#shine)'),
      rect(x + 88, 640 - h + 6, 24, h - 12, 12, '#9aa6af', { opacity: 0.25 }),
      rect(x + 28, 640 - h - 30, 56, 34, 8, 'url(#metal)'),
      rect(x, 640 - h * 0.62, 112, h * 0.34, 0, color),
      drawDisplayText(x + 56, 640 - h * 0.43, 26, label, '#fff'),
    ].join('');
  // Steps of 150 with a width of 112 leave gaps of 38, and the set spans 194 to 606, centred on
  // 400.
  return (
    cartridge(194, 330, 'PP', '#8fb8cf') +
    cartridge(344, 400, 'RO', '#3f87b4') +
    cartridge(494, 330, 'C', '#4d5a64')
  );
}
