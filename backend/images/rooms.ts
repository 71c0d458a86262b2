/*
 * Paints an 800 by 800 room as SVG markup, to be used as the background of an item. `drawRoom`
 * stacks the layers from back to front: wall, tiles or furniture, floor, daylight and, if
 * requested, a worktop with a plant. The fills refer to gradient ids, so the caller must also put
 * the result of `defineRoomGradients` for the same room into the definitions. The exported Y
 * coordinates let items stand on the same lines that the room is drawn with.
 */
import type { Room } from './appliances/index';
import { circle, ellipse, linearGradient, path, radialGradient, rect, repeat, stroke } from './svg';

/** Y coordinates of the floor line and, in rooms that have one, the worktop. */
export const FLOOR_Y = 628;
export const WORKTOP_Y = 560;

/**
 * The record needs an entry for each `Room`, so a new room doesn't compile without its colors. The
 * shade ends both the wall and the floor gradient, which ties the two together.
 */
const WALLS: Record<Room, [wall: string, shade: string, floor: string]> = {
  kitchen: ['#ece8e1', '#d9d2c6', '#cdbca5'],
  living: ['#e2e7e4', '#c9d2ce', '#c2ab90'],
  bath: ['#e6edef', '#cddadf', '#b9c7cc'],
  bedroom: ['#ece4de', '#d8cac1', '#bfa48c'],
};

export function defineRoomGradients(room: Room): string {
  const [wall, shade, floor] = WALLS[room];
  return [
    linearGradient('wall', [0.8, 1], [0, wall], [0.6, wall], [1, shade]),
    linearGradient('floor', [0, 1], [0, floor], [1, shade]),
    linearGradient('leaf', [1, 1], [0, '#8fae93'], [1, '#4f7058']),
    radialGradient('lamp', [0, '#fff2d2', 0.95], [0.4, '#ffe9bd', 0.4], [1, '#ffe9bd', 0]),
  ].join('');
}

/**
 * (x, y) is the middle of the pot's bottom edge, and `size` scales the whole plant around it.
 */
const plant = (x: number, y: number, size = 1) => {
  // The leaf is drawn upright from its own origin, then turned and moved. Its origin is 50 units
  // above the bottom of a pot that is 62 units high, so the stems start behind the pot's rim.
  const leaf = (turn: number, length: number) =>
    path(
      `M0 0q${-26 * size} ${-length * size * 0.5} 0 ${-length * size}q${26 * size} ${length * size * 0.5} 0 ${length * size}z`,
      'url(#leaf)',
      {
        transform: `translate(${x} ${y - 50 * size}) rotate(${turn})`,
      },
    );
  // The order is the stacking order: the pot comes after the leaves to hide their lower ends. The
  // turns aren't sorted, so outer leaves are behind and the upright one, the longest with 116 + 6
  // * 14 = 200, is in front.
  return [
    ellipse(x + 4, y, 46 * size, 8 * size, '#2a2118', { opacity: 0.18 }),
    [-58, 52, -34, 32, -12, 14, 0].map((turn, index) => leaf(turn, 116 + index * 14)).join(''),
    path(
      `M${x - 34 * size} ${y - 62 * size}h${68 * size}l${-9 * size} ${62 * size}h${-50 * size}z`,
      '#f4efe8',
    ),
    path(
      `M${x + 12 * size} ${y - 62 * size}h${22 * size}l${-9 * size} ${62 * size}h${-18 * size}z`,
      '#d9cfc2',
    ),
  ].join('');
};

/** Light that falls through a window outside of the image. */
const daylight =
  path('M470 0H640L330 628H160Z', '#fff', { opacity: 0.3 }) +
  path('M672 0H742L432 628H362Z', '#fff', { opacity: 0.22 });

/**
 * Draws grid lines, not filled tiles. Rounding up keeps a cut-off last row: from 250 to 628 with
 * size 58, 6.5 rows become 7 lines, the last one at 598.
 */
const tiles = (color: string, size: number, top: number, bottom: number) =>
  repeat(Math.ceil((bottom - top) / size), (line) => stroke(`M0 ${top + line * size}H800`, color, 1.6)) +
  repeat(Math.ceil(800 / size), (column) => stroke(`M${column * size} ${top}V${bottom}`, color, 1.6));

const planks = stroke('M-40 700H840M0 760H800M180 628L120 800M420 628V800M640 628L700 800', '#000', 1.5, {
  opacity: 0.07,
});

/**
 * These are functions, so that only the requested room is built.
 */
const FURNITURE: Record<Room, () => string> = {
  kitchen: () =>
    [
      tiles('#dcd5ca', 58, 250, FLOOR_Y),
      rect(-10, 0, 170, 232, 0, '#d8cfc1'),
      rect(640, 0, 170, 232, 0, '#d8cfc1'),
      stroke('M76 0V232M724 0V232', '#bfb3a2', 2),
      rect(-10, 470, 176, 190, 0, '#cbbfae'),
      rect(-10, 456, 186, 18, 3, '#f5f2ec'),
      rect(636, 470, 176, 190, 0, '#cbbfae'),
      rect(626, 456, 186, 18, 3, '#f5f2ec'),
      plant(92, 458, 0.62),
      rect(690, 396, 40, 60, 8, '#e4d8c4'),
      rect(738, 410, 32, 46, 8, '#a9bcae'),
    ].join(''),
  living: () =>
    [
      rect(92, 116, 150, 192, 3, '#fbfaf7', { stroke: '#b99d7a', 'stroke-width': 7 }),
      path('M112 282q40 -70 66 -40t44 -46v86z', '#a9bcae'),
      circle(198, 172, 17, '#e7b98f'),
      path('M-20 500q0 -38 40 -38h88q34 0 34 36v150H-20z', '#8b9b98'),
      path('M-20 560h146q30 0 30 30v84H-20z', '#a0afac'),
      plant(712, 690, 1.35),
    ].join(''),
  bath: () =>
    [
      tiles('#d3dfe3', 74, 0, FLOOR_Y),
      rect(590, 150, 210, 240, 14, '#f7fafb', { stroke: '#b7c6cc', 'stroke-width': 4 }),
      path('M610 170h90L620 300z', '#fff', { opacity: 0.8 }),
      stroke('M40 250H150', '#a8b5ba', 7),
      path('M52 252h86v170q-43 -14 -86 0z', '#e9ddd0'),
      path('M52 252h86v32h-86z', '#d7c6b4'),
      plant(726, 700, 0.95),
    ].join(''),
  bedroom: () =>
    [
      repeat(6, (index) =>
        path(`M${-10 + index * 24} 0h24v${FLOOR_Y + 14}h-24z`, index % 2 ? '#f3eee9' : '#e2d8cf'),
      ),
      circle(704, 330, 150, 'url(#lamp)'),
      path('M668 352h76l-16 -66h-44z', '#fff6e2'),
      rect(702, 352, 8, 104, 3, '#b99d7a'),
      rect(646, 456, 150, 210, 6, '#c4a98e'),
      stroke('M646 552H796', '#a88c70', 3),
    ].join(''),
};

/**
 * Living room and bedroom get a free-standing piece of furniture with space at its sides, the
 * other rooms a counter across the full width. In both, the top plate comes after the body and
 * covers its upper edge.
 */
const worktop = (room: Room) =>
  room === 'living' || room === 'bedroom'
    ? rect(40, WORKTOP_Y + 12, 720, 150, 6, '#b69674') +
      stroke(
        `M280 ${WORKTOP_Y + 20}V${WORKTOP_Y + 160}M520 ${WORKTOP_Y + 20}V${WORKTOP_Y + 160}`,
        '#97785a',
        3,
      ) +
      rect(30, WORKTOP_Y, 740, 22, 4, '#d3b899')
    : rect(0, WORKTOP_Y + 20, 800, 220, 0, '#cbbfae') +
      stroke(`M200 ${WORKTOP_Y + 26}V800M400 ${WORKTOP_Y + 26}V800M600 ${WORKTOP_Y + 26}V800`, '#b1a592', 3) +
      rect(0, WORKTOP_Y, 800, 26, 0, '#f5f2ec') +
      rect(0, WORKTOP_Y + 22, 800, 5, 0, '#000', { opacity: 0.08 });

/**
 * With a worktop, the furniture is left out, except in the bath. The worktop comes last because it
 * reaches below the floor line and would otherwise be covered by the floor.
 */
export function drawRoom(room: Room, hasWorktop: boolean): string {
  // This is used only if there is a worktop. Kitchen tiles then end at the worktop, and living
  // room and bedroom keep a bare wall.
  const wall =
    room === 'kitchen' ? tiles('#dcd5ca', 58, 0, WORKTOP_Y) : room === 'bath' ? FURNITURE.bath() : '';
  return [
    rect(0, 0, 800, 800, 0, 'url(#wall)'),
    hasWorktop ? wall : FURNITURE[room](),
    rect(0, FLOOR_Y, 800, 800 - FLOOR_Y, 0, 'url(#floor)'),
    rect(0, FLOOR_Y - 10, 800, 10, 0, '#fff', { opacity: 0.55 }),
    planks,
    daylight,
    hasWorktop ? worktop(room) + plant(724, WORKTOP_Y + 4, 0.8) : '',
  ].join('');
}
