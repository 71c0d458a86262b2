import { type BoundingBox, type DrawingName, getDrawing } from './appliances/index';
import { definePaintGradients, FINISHES, type Finish, getPaint } from './paint';
import { defineRoomGradients, drawRoom, FLOOR_Y, WORKTOP_Y } from './rooms';
import {
  circle,
  ellipse,
  group,
  lighten,
  linearGradient,
  mixColors,
  radialGradient,
  rect,
  stroke,
  text,
} from './svg';

/** Creates an SVG that stretches to any size, as a photo does. */
export const createSvg = (width: number, height: number, definitions: string, ...content: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="none"><defs>${definitions}</defs>${content.join('')}</svg>`;

const SHADOW = radialGradient('shadow', [0, '#1c2530', 0.42], [0.45, '#1c2530', 0.2], [1, '#1c2530', 0]);
const DUSK = linearGradient(
  'dusk',
  [0, 1],
  [0, '#27325f'],
  [0.4, '#b0648c'],
  [0.62, '#f2a37a'],
  [1, '#f7d39c'],
);

export const defineItemGradients = (finish: Finish) => definePaintGradients(finish) + SHADOW + DUSK;

/** Draws the item and its shadow. */
function drawItem(name: DrawingName, finish: Finish): string {
  const { draw, placement, box } = getDrawing(name);
  const [x, y, width, height] = box;
  const middle = x + width / 2;
  const shadow =
    placement === 'wall'
      ? ellipse(middle + 12, y + height * 0.56, width * 0.6, height * 0.56, 'url(#shadow)', { opacity: 0.2 })
      : ellipse(middle + 10, y + height - 5, width * 0.66, 28, 'url(#shadow)') +
        ellipse(middle, y + height - 7, width * 0.52, 12, 'url(#shadow)');
  return shadow + draw(getPaint(finish));
}

/**
 * Draws the item as large as the frame allows. Standing items are at the bottom of the frame, hanging ones in its
 * middle.
 */
export function drawItemInFrame(
  name: DrawingName,
  finish: Finish,
  frame: BoundingBox,
  largest = 1.3,
): string {
  const { box, placement } = getDrawing(name);
  const [x, y, width, height] = frame;
  const scale = Math.min(largest, width / box[2], height / box[3]);
  const left = x + (width - box[2] * scale) / 2 - box[0] * scale;
  const spare = height - box[3] * scale;
  const top = y + (placement === 'wall' ? spare / 2 : spare) - box[1] * scale;
  return group(
    { transform: `translate(${left.toFixed(1)} ${top.toFixed(1)}) scale(${scale.toFixed(3)})` },
    drawItem(name, finish),
  );
}

const BACKDROP = radialGradient('backdrop', [0, '#ffffff'], [0.55, '#f8f9fa'], [1, '#eceff1']);
const backdrop = rect(0, 0, 800, 800, 0, '#eceff1') + ellipse(390, 350, 640, 600, 'url(#backdrop)');

/**
 * The frame for the item in the studio. Small items don't fill the image, so that a kettle doesn't look as large as a
 * refrigerator.
 */
const studioFrame = (name: DrawingName): BoundingBox => {
  const { placement, box } = getDrawing(name);
  const height = Math.min(640, box[3] * 1.2);
  return placement === 'wall' ? [70, 90, 660, 620] : [70, 400 + height / 2 - 640, 660, 640];
};

/** The item in front of a plain background. Lists and the first image of an item screen show it. */
export const drawInStudio = (name: DrawingName, finish: Finish) =>
  createSvg(
    800,
    800,
    defineItemGradients(finish) + BACKDROP,
    backdrop,
    drawItemInFrame(name, finish, studioFrame(name), 1.2),
  );

/** A close-up that is cut off by the edge of the image, in front of a wall in the item's color. */
export function drawCloseUp(name: DrawingName, finish: Finish): string {
  const { box } = getDrawing(name);
  const scale = Math.max(1.45, 600 / box[2]);
  const height = box[3] * scale;
  const top = height > 640 ? 110 : (800 - height) / 2;
  const tint = mixColors(FINISHES[finish].base, '#f1ece6', 0.62);
  return createSvg(
    800,
    800,
    defineItemGradients(finish) + linearGradient('tint', [0.6, 1], [0, lighten(tint, 0.55)], [1, tint]),
    rect(0, 0, 800, 800, 0, 'url(#tint)'),
    circle(600, 210, 360, '#fff', { opacity: 0.18 }),
    drawItemInFrame(name, finish, [95, top, box[2] * scale, height], scale),
  );
}

const ROOM_FRAMES: Record<string, BoundingBox> = {
  floor: [110, FLOOR_Y + 96 - 560, 580, 560],
  counter: [200, WORKTOP_Y + 16 - 330, 400, 330],
  wall: [190, 110, 420, 320],
};

/** The item in a furnished room. */
export function drawAtHome(name: DrawingName, finish: Finish): string {
  const { room, placement } = getDrawing(name);
  const frame: BoundingBox =
    name === 'television' ? [110, WORKTOP_Y + 14 - 420, 580, 420] : ROOM_FRAMES[placement];
  return createSvg(
    800,
    800,
    defineItemGradients(finish) + defineRoomGradients(room),
    drawRoom(room, placement === 'counter' || (placement === 'wall' && room === 'kitchen')),
    drawItemInFrame(name, finish, frame, 0.92),
  );
}

const arrow = (from: [number, number], to: [number, number], words: string) => {
  const isLevel = from[1] === to[1];
  const [x, y] = [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2];
  const tip = (at: [number, number]) =>
    isLevel ? `M${at[0]} ${at[1] - 11}v22` : `M${at[0] - 11} ${at[1]}h22`;
  return [
    stroke(`M${from[0]} ${from[1]}L${to[0]} ${to[1]}${tip(from)}${tip(to)}`, '#8a949c', 2.5),
    rect(x - 62, y - 22, 124, 44, 6, '#f4f6f7'),
    text(x, y + 10, 27, '#3c454d', words, { 'text-anchor': 'middle', 'font-weight': 500 }),
  ].join('');
};

/** The item with its dimensions. `dimensions` is width, depth and height in millimeters, such as "833x655x1905". */
export function drawDimensions(name: DrawingName, finish: Finish, dimensions: string): string {
  const [width, depth, height] = dimensions.split('x').map((part) => `${Math.round(Number(part) / 10)} cm`);
  const { box } = getDrawing(name);
  const scale = Math.min(1, 470 / box[2], 520 / box[3]);
  const [w, h] = [box[2] * scale, box[3] * scale];
  const [left, bottom] = [440 - w / 2, 655];
  return createSvg(
    800,
    800,
    defineItemGradients(finish) + BACKDROP,
    backdrop,
    drawItemInFrame(name, finish, [left, bottom - h, w, h], 1),
    arrow([left - 74, bottom - h], [left - 74, bottom], height),
    arrow([left, bottom + 50], [left + w, bottom + 50], width),
    text(400, 776, 22, '#7b868e', `深度 ${depth}，安装时四周请留出散热空间`, { 'text-anchor': 'middle' }),
  );
}
