import { type DrawingName, drawingOf } from './drawings';
import { type Finish, paintDefinitions, paintOf } from './paint';
import { ellipse, glow, gradient, rect } from './svg';

export const svg = (width: number, height: number, definitions: string, ...content: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><defs>${definitions}</defs>${content.join('')}</svg>`;

const SHADOW = glow('shadow', [0, '#1c2530', 0.42], [0.45, '#1c2530', 0.2], [1, '#1c2530', 0]);
const DUSK = gradient('dusk', [0, 1], [0, '#27325f'], [0.4, '#b0648c'], [0.62, '#f2a37a'], [1, '#f7d39c']);

export const goodsDefinitions = (finish: Finish) => paintDefinitions(finish) + SHADOW + DUSK;

/** The goods with the shadow they throw, on an 800 by 800 square. */
export function goods(name: DrawingName, finish: Finish): string {
  const { draw, shadow } = drawingOf(name);
  const ground = shadow
    ? ellipse(shadow[0] + 14, shadow[1], shadow[2] * 1.22, 30, 'url(#shadow)') +
      ellipse(shadow[0] + 6, shadow[1] - 2, shadow[2], 12, 'url(#shadow)')
    : ellipse(420, 440, 330, 250, 'url(#shadow)', { opacity: 0.16 });
  return ground + draw(paintOf(finish));
}

/** The quiet studio of lists and the first picture of an item. */
export function studio(name: DrawingName, finish: Finish): string {
  const light = glow('studio', [0, '#ffffff'], [0.55, '#f8f9fa'], [1, '#eceff1']);
  return svg(
    800,
    800,
    goodsDefinitions(finish) + light,
    rect(0, 0, 800, 800, 0, '#eceff1'),
    ellipse(390, 350, 640, 600, 'url(#studio)'),
    goods(name, finish),
  );
}
