/*
 * Composes a kitchen from fixed shapes and items, with a title and a line of text on top. Later
 * shapes cover earlier ones, so the wall comes first, then the cabinets, the worktop and finally
 * the items. All items are graphite, because the SVG contains the paint gradients of a single
 * finish. The large items take their frames from `SHOWROOM_AREAS`, so changing an area moves both
 * the drawing and whatever else uses that area, while kettle and rice cooker have frames of their
 * own.
 */
import { createSvg, defineItemGradients, drawItemInFrame } from './itemScenes';
import { defineRoomGradients, FLOOR_Y } from './rooms';
import { ellipse, group, linearGradient, path, rect, repeat, stroke, text } from './svg';

/** The positions of the items in the image, which is 750 by 720. The campaign page uses them for its tap areas. */
export const SHOWROOM_AREAS = {
  fridge: [38, 196, 190, 430],
  hood: [318, 120, 190, 150],
  stove: [326, 372, 170, 66],
  dishwasher: [330, 446, 160, 184],
  oven: [534, 446, 180, 150],
} as const;

/**
 * The body ends at 632, slightly below the floor line at 628, and its upper edge at 440 disappears
 * under the worktop, which is drawn later and covers 428 to 444.
 */
const cabinet = (x: number, width: number) =>
  rect(x, 440, width, 192, 0, '#f2ede4') + rect(x + 6, 448, width - 12, 176, 4, '#e9e2d6');

/** A kitchen that is furnished with our items. */
export const drawShowroom = (title: string, line: string) =>
  createSvg(
    750,
    720,
    defineItemGradients('graphite') +
      defineRoomGradients('kitchen') +
      linearGradient('sunlight', [0.4, 1], [0, '#ffffff', 0.55], [1, '#ffffff', 0]),
    rect(0, 0, 750, 720, 0, '#e9efec'),
    repeat(13, (column) => stroke(`M${column * 62} 170V440`, '#dbe4e0', 2)),
    repeat(5, (line) => stroke(`M0 ${190 + line * 62}H750`, '#dbe4e0', 2)),
    path('M420 0H560L250 640H110Z', 'url(#sunlight)'),
    rect(0, FLOOR_Y, 750, 92, 0, '#cdb79d'),
    stroke('M0 664H750M0 700H750', '#b99f82', 2, { opacity: 0.5 }),
    rect(520, 150, 230, 110, 4, '#f6f2ea'),
    stroke('M634 150V260', '#ddd4c5', 3),
    cabinet(250, 72),
    cabinet(498, 252),
    rect(244, 428, 506, 16, 3, '#fbfaf6'),
    rect(244, 442, 506, 5, 0, '#000', { opacity: 0.08 }),
    ellipse(134, 628, 120, 10, '#1c2530', { opacity: 0.16 }),
    drawItemInFrame('crossDoor', 'graphite', [...SHOWROOM_AREAS.fridge], 1),
    drawItemInFrame('canopyHood', 'graphite', [...SHOWROOM_AREAS.hood], 1),
    drawItemInFrame('stove', 'graphite', [...SHOWROOM_AREAS.stove], 1),
    drawItemInFrame('dishwasher', 'graphite', [...SHOWROOM_AREAS.dishwasher], 1),
    drawItemInFrame('steamOven', 'graphite', [...SHOWROOM_AREAS.oven], 1),
    drawItemInFrame('kettle', 'graphite', [560, 340, 70, 90], 1),
    drawItemInFrame('riceCooker', 'graphite', [650, 350, 74, 80], 1),
    group(
      {},
      text(40, 78, 46, '#1d4a40', title, { 'font-weight': 700 }),
      text(40, 122, 25, '#1d4a40', line, { opacity: 0.72 }),
    ),
  );
