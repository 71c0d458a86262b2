/*
 * Builds pictures of small appliances as SVG strings, using a Paint for the main surfaces and
 * fixed colours for food, water and dark plastic. The shapes are mostly literal paths in absolute
 * coordinates, so parts that touch depend on numbers repeated in several places. Each function
 * joins its list from back to front, and translucent parts take on the colour of what was listed
 * before them. The rice cooker and the induction cooker share the steam helper, placing it behind
 * and in front of the rest respectively.
 */
import type { Paint } from '../paint';
import { circle, ellipse, path, rect, repeat, stroke } from '../svg';
import { drawBrandName, drawDisplayText } from './shapes';

/**
 * Each wisp rises 104 units above y. The t command mirrors the first curve's control point, so the
 * wisp bends left and then right. Three wisps 34 apart put the middle one at x + 34, which is why
 * callers pass 366 to centre them on 400.
 */
const steam = (x: number, y: number) =>
  repeat(3, (index) =>
    stroke(`M${x + index * 34} ${y}q-18 -26 0 -52t0 -52`, '#cfd9df', 9, { opacity: 0.5 - index * 0.08 }),
  );

export function riceCooker(p: Paint) {
  // The lid is drawn after the body and reaches down to y 374, past the body's top at 348, so no
  // background shows between them. The dark line at y 370 then marks the joint.
  return [
    steam(366, 238),
    path('M186 348q-10 240 40 292q12 14 34 14h280q22 0 34 -14q50 -52 40 -292z', p.round),
    path('M182 352q0 -110 218 -110t218 110q0 22 -30 22H212q-30 0 -30 -22z', p.front),
    path('M216 322q40 -58 184 -58q60 0 96 10q-150 -4 -236 52z', '#fff', { opacity: 0.5 }),
    rect(206, 370, 388, 7, 3, p.gap, { opacity: 0.6 }),
    rect(292, 430, 216, 124, 22, p.glass),
    drawDisplayText(400, 506, 46, '0:35', '#ffe7c7'),
    repeat(3, (index) => circle(360 + index * 40, 534, 5, '#93a1ac')),
    rect(376, 240, 48, 16, 8, p.edge),
    drawBrandName(400, 614, 13, p.print),
  ].join('');
}

export function kettle(p: Paint) {
  // The water and its window both end at y 550. The long highlight turns by 4 degrees around 322,
  // 450, its own centre, which moves its lower end left to follow the sloping body; if the
  // rectangle moves, the pivot has to move with it.
  return [
    ellipse(392, 654, 156, 18, p.gap),
    path('M284 258h216l38 372q2 16 -16 16H262q-18 0 -16 -16z', p.round),
    path('M284 258l-66 30q-8 6 -2 14l62 30z', p.edge),
    path('M500 292q128 -12 122 126q-4 122 -104 146l-4 -32q64 -20 68 -116q2 -92 -78 -90z', '#262b30'),
    path('M294 258q4 -36 98 -36t98 36z', '#33393f'),
    circle(392, 214, 14, '#33393f'),
    rect(362, 420, 60, 130, 18, '#bfe0ee', { opacity: 0.55 }),
    rect(362, 478, 60, 72, 16, '#5db0d6', { opacity: 0.6 }),
    drawBrandName(392, 384, 14, p.print),
    rect(312, 290, 20, 320, 10, '#fff', { opacity: 0.3, transform: 'rotate(4 322 450)' }),
  ].join('');
}

export function blender(p: Paint) {
  // The juice's sides follow the jar's slope: 110 units below the rim the jar has narrowed by
  // about 9, from 294 to 303, where the juice starts. The remainder by 110 spreads the fruit over
  // heights 350, 403, 456, 399 and 452, the same on each call.
  return [
    path('M282 520h232l34 132q2 14 -14 14H262q-16 0 -14 -14z', p.round),
    rect(330, 566, 136, 46, 23, p.glass),
    drawDisplayText(398, 598, 26, '2:00', '#dff6ff'),
    path('M294 196h208l-26 316H320z', '#d8e8ee', { opacity: 0.75 }),
    path('M303 306q48 -24 96 0t94 0l-17 206H320z', '#f1a34b', { opacity: 0.88 }),
    repeat(5, (index) =>
      circle(340 + index * 28, 350 + ((index * 53) % 110), 11, ['#fbd28b', '#e8743c', '#8fbf5a'][index % 3], {
        opacity: 0.9,
      }),
    ),
    path('M318 214h26l-8 280h-10z', '#fff', { opacity: 0.55 }),
    rect(282, 164, 232, 36, 12, '#2c3238'),
    rect(362, 138, 72, 30, 10, '#2c3238'),
    path('M500 236q74 0 66 104q-6 82 -76 96l2 -24q42 -12 46 -74q4 -76 -40 -76z', '#9fb4bf', { opacity: 0.8 }),
    drawBrandName(398, 546, 11, p.print),
  ].join('');
}

export function airFryer(p: Paint) {
  // The chips are drawn after the warm tint and so keep their colour. Their angles go from -40 to
  // 45 degrees in steps of 17, each around a pivot that moves 30 along with its chip. Without that
  // moving pivot they would swing out of place.
  return [
    path('M254 400q-10 -220 146 -220t146 220l10 214q2 44 -44 44H288q-46 0 -44 -44z', p.round),
    path('M290 286q22 -84 110 -84q30 0 52 10q-104 2 -124 118z', '#fff', { opacity: 0.4 }),
    circle(400, 292, 58, '#171c21'),
    drawDisplayText(400, 306, 38, '200°', '#ffd9b0'),
    rect(246, 410, 308, 6, 3, p.gap, { opacity: 0.7 }),
    rect(296, 452, 208, 104, 14, '#241a14'),
    rect(296, 452, 208, 104, 14, 'url(#warm)', { opacity: 0.6 }),
    repeat(6, (index) =>
      rect(318 + index * 30, 500 + (index % 2) * 10, 13, 44, 6, '#edb75c', {
        transform: `rotate(${index * 17 - 40} ${324 + index * 30} 520)`,
      }),
    ),
    rect(360, 574, 80, 62, 18, '#262b30'),
    drawBrandName(400, 396, 11, p.print),
  ].join('');
}

export function coffeeMaker(p: Paint) {
  // The dark recess fills exactly the space between the column, the head and the base. The spout,
  // both coffee streams and the cup are centred on x 440. The streams stop at y 484, just above
  // the cup's rim at 486.
  return [
    rect(238, 624, 300, 36, 10, p.edge),
    rect(238, 178, 300, 108, 20, p.round),
    rect(238, 270, 116, 364, 8, p.round),
    rect(354, 286, 184, 338, 0, '#1f2429'),
    circle(296, 230, 26, p.metal),
    rect(350, 208, 156, 46, 10, p.glass),
    drawDisplayText(428, 240, 22, '9 bar', '#ffe0bd'),
    rect(400, 286, 80, 38, 6, p.metal),
    rect(376, 316, 128, 15, 7, '#2f353b'),
    stroke('M428 334v150M452 334v150', '#7a4a25', 5),
    path('M384 486h112l-10 96q-2 20 -22 20h-48q-20 0 -22 -20z', '#f6f4f0'),
    path('M390 500h100l-2 16h-96z', '#8a5a31'),
    path('M494 504q44 0 36 42q-6 26 -42 26l2 -14q22 0 24 -16q4 -22 -22 -22z', '#f6f4f0'),
    drawBrandName(296, 600, 9, p.print),
  ].join('');
}

export function inductionCooker(p: Paint) {
  // The pot's base lies at y 532, the centre of the glowing ring, and the pot is drawn later, so
  // it hides the back of the ring and leaves the front arc visible. The side shading reuses the
  // pot's path and must change with it.
  return [
    path('M132 596H668L690 628q2 16 -16 16H126q-18 0 -16 -16z', p.edge),
    path('M190 462H610L684 628H116Z', p.glass),
    ellipse(400, 532, 150, 42, 'none', { stroke: '#d0674d', 'stroke-width': 4, opacity: 0.9 }),
    drawDisplayText(400, 616, 22, '2200W', '#ff9d85'),
    path('M258 356h284v130q0 46 -60 46H318q-60 0 -60 -46z', 'url(#metal)'),
    path('M258 356h284v130q0 46 -60 46H318q-60 0 -60 -46z', 'url(#side)', { opacity: 0.18 }),
    ellipse(400, 356, 142, 30, '#dfe4e7'),
    ellipse(400, 352, 128, 24, '#b9c5cc', { opacity: 0.8 }),
    rect(206, 388, 54, 20, 9, '#2c3238'),
    rect(540, 388, 54, 20, 9, '#2c3238'),
    circle(400, 326, 13, '#2c3238'),
    steam(366, 300),
  ].join('');
}

export function hairDryer(p: Paint) {
  // The grip starts at y 356 and the barrel, drawn over it, ends at 380, which hides the grip's
  // upper end. Barrel, nozzle, grille and the middle air line share the centre y 288. The grille
  // rings grow from 12 to 52 and stay inside the dark circle of 58.
  return [
    path('M404 356l58 280q4 24 -22 28l-30 6q-26 4 -32 -20l-50 -276z', p.edge),
    path('M398 356l58 280q4 20 -18 24l-28 6q-22 4 -28 -18l-50 -276z', p.round),
    path('M212 196H520q92 0 92 92t-92 92H212q-20 0 -20 -20V216q0 -20 20 -20z', p.front),
    path('M222 212H520q52 0 70 40q-80 -26 -368 -8z', '#fff', { opacity: 0.5 }),
    circle(520, 288, 58, '#22272c'),
    repeat(5, (ring) => circle(520, 288, 12 + ring * 10, 'none', { stroke: '#7b858e', 'stroke-width': 2.5 })),
    rect(146, 214, 62, 148, 12, '#2c3238'),
    rect(146, 226, 14, 124, 5, '#d8894d', { opacity: 0.8 }),
    repeat(3, (index) =>
      stroke(`M126 ${246 + index * 42}H${70 - index * 8}`, '#cfd9df', 8, { opacity: 0.8 }),
    ),
    drawBrandName(346, 296, 16, p.print),
  ].join('');
}

export function garmentSteamer(p: Paint) {
  // The shirt covers the pole, and the tank and base come later, so they cover the shirt's hem and
  // the end of the hose. Each steam jet starts 4 further left and 18 lower than the last,
  // following the slant of the head, and runs left across the shirt's edge. The water's lower edge
  // at y 578 is also the tank's.
  return [
    rect(394, 128, 12, 330, 5, p.metal),
    stroke('M400 132q-4 -26 16 -30', '#8d959c', 7),
    path('M400 132L284 196H516Z', p.edge),
    path('M340 168q60 34 120 0l92 40l-34 78l-38 -14v196H320V272l-38 14l-34 -78z', '#9db7cd'),
    path('M340 168q60 34 120 0l-8 16q-52 30 -104 0z', '#7f9bb3'),
    path('M400 196v272h-80V272l-38 14l-34 -78l92 -40q26 16 60 28z', '#fff', { opacity: 0.14 }),
    stroke('M566 420q70 60 10 150q-30 40 -80 34', '#59626b', 13),
    path('M520 372l70 18q14 6 10 20l-10 28q-6 12 -20 8l-66 -20z', p.front),
    repeat(3, (index) =>
      stroke(`M${494 - index * 4} ${384 + index * 18}q-22 8 -40 -4`, '#ffffff', 7, { opacity: 0.85 }),
    ),
    rect(306, 466, 188, 112, 24, '#a9d0e0', { opacity: 0.75 }),
    path('M306 512q47 -16 94 0t94 0v42q0 24 -24 24H330q-24 0 -24 -24z', '#4e9dc4', { opacity: 0.55 }),
    path('M296 570h208q14 76 -20 76H316q-34 0 -20 -76z', p.round),
    drawBrandName(400, 616, 11, p.print),
  ].join('');
}
