/*
 * Draws accessories and gifts as strings of SVG shapes in fixed coordinates. Each function joins
 * its shapes in painting order, so a later shape covers an earlier one and reordering the list
 * changes the picture. The paint supplies the body colours, while literal colours stay the same in
 * every variant. Fills such as url(#metal) need a definition with that id in the SVG that holds
 * the markup.
 */
import type { Paint } from '../paint';
import { circle, ellipse, path, rect, repeat, stroke, text } from '../svg';
import { drawBrandName, drawDisplayText } from './shapes';

export function warranty(_: Paint) {
  return [
    path('M400 138l212 72v162q0 176 -212 266q-212 -90 -212 -266V210z', '#2f7f86'),
    path('M400 166l184 62v146q0 150 -184 232z', '#3f9aa0'),
    path('M400 166l-184 62v146q0 150 184 232z', '#57b3b6'),
    stroke('M304 372l70 72l128 -144', '#fff', 34, { 'stroke-linejoin': 'round' }),
    text(400, 560, 32, '#fff', '延保服务', { 'text-anchor': 'middle', 'font-weight': 600 }),
  ].join('');
}

/**
 * The handle comes first so that the body hides its inner end. The rim spans 370 ± 242, which is
 * 128 to 612, the same edges as the body below it.
 */
export function pan(p: Paint) {
  return [
    path('M560 430l156 -52q20 -6 26 12t-14 26l-150 60z', '#2c3238'),
    path('M128 412H612q-6 168 -160 176H288q-154 -8 -160 -176z', p.round),
    ellipse(370, 412, 242, 62, p.edge),
    ellipse(370, 410, 228, 54, '#2c3136'),
    ellipse(370, 418, 196, 40, '#393f45'),
    path('M196 396q70 -30 170 -32q-110 14 -150 44z', '#fff', { opacity: 0.18 }),
    drawBrandName(370, 540, 14, p.print),
  ].join('');
}

/**
 * The lid ends at 218 and the body starts at 214; the metal band from 208 to 220 covers that seam.
 */
export function cup(p: Paint) {
  return [
    ellipse(400, 656, 88, 14, p.gap),
    path('M312 214h176l-12 420q-2 22 -26 22H350q-24 0 -26 -22z', p.round),
    rect(306, 130, 188, 88, 22, '#2c3238'),
    rect(306, 208, 188, 12, 4, 'url(#metal)'),
    drawDisplayText(400, 182, 26, '56°', '#ffd9b0'),
    drawBrandName(400, 430, 15, p.print),
  ].join('');
}

export function giftBox(p: Paint) {
  return [
    path('M176 356H624V630q0 20 -20 20H196q-20 0 -20 -20z', p.round),
    rect(152, 286, 496, 84, 12, p.front),
    rect(366, 286, 68, 364, 0, '#c99a4e'),
    path('M400 286q-28 -110 -116 -104q-66 10 -40 62q24 42 156 42z', '#d8ae66'),
    path('M400 286q28 -110 116 -104q66 10 40 62q-24 42 -156 42z', '#e4c07c'),
    circle(400, 282, 24, '#c99a4e'),
  ].join('');
}

export function towels(p: Paint) {
  // Folds are 92 high but placed 90 apart, so each one overlaps the fold below by 2 and no gap
  // shows. Only the lowest takes its colour from the paint.
  const fold = (y: number, color: string) =>
    rect(182, y, 436, 92, 40, color) +
    rect(182, y + 40, 420, 5, 2, '#000', { opacity: 0.1 }) +
    rect(220, y + 12, 300, 10, 5, '#fff', { opacity: 0.35 });
  return fold(556, p.base) + fold(466, '#efe6d8') + fold(376, '#b9cbd3') + fold(286, '#f4f1ec');
}

export function umbrella(p: Paint) {
  return [
    stroke('M400 180V610q0 44 42 44t42 -40', '#59626b', 14),
    path(
      'M120 420q20 -240 280 -246q260 6 280 246q-46 -44 -94 0q-46 -44 -92 0q-46 -44 -94 0q-46 -44 -94 0q-46 -44 -92 0q-46 -44 -94 0z',
      p.round,
    ),
    repeat(4, (index) =>
      stroke(`M400 176Q${214 + index * 124} 260 ${214 + index * 124} 418`, p.edge, 3, { opacity: 0.5 }),
    ),
    circle(400, 170, 9, '#59626b'),
  ].join('');
}

export function rechargeCard(_: Paint) {
  // The wave must end where the card does: its right side runs from 380 down 188 to 568, and the
  // corner of 28 reaches 596, which is 276 + 320.
  return [
    rect(128, 276, 544, 320, 28, '#1d4d58'),
    rect(128, 276, 544, 320, 28, 'url(#shine)', { opacity: 0.5 }),
    path('M128 480q180 -120 360 -30t184 -70v188q0 28 -28 28H156q-28 0 -28 -28z', '#2f7f86', { opacity: 0.8 }),
    rect(176, 340, 72, 52, 10, '#d8ae66'),
    text(176, 540, 34, '#fff', '曜岑会员卡', { 'font-weight': 600 }),
    text(624, 360, 26, '#cfe9ea', 'QUORVEL', { 'text-anchor': 'end', 'letter-spacing': 6 }),
  ].join('');
}
