/*
 * Turns the one base color of a finish into the flat colors and gradients that an item is drawn
 * with. `getPaint` gives a drawing colors and references such as `url(#front)`, and
 * `definePaintGradients` returns the gradients behind those references. Both need the same finish
 * and must end up in the same SVG, or the shades don't match. The gradient ids don't contain the
 * finish, so one SVG can hold the gradients of only one finish.
 */
import { darken, lighten, linearGradient, mixColors, radialGradient } from './svg';

/** The colors of the items, with the names that users see. */
export const FINISHES = {
  white: { name: '雪瓷白', base: '#eef0f1' },
  silver: { name: '星际银', base: '#c3c9ce' },
  graphite: { name: '曜石灰', base: '#666c73' },
  black: { name: '玄武黑', base: '#33373c' },
  champagne: { name: '流沙金', base: '#d8c6a8' },
  green: { name: '松烟绿', base: '#6f897c' },
  blue: { name: '雾霾蓝', base: '#93a9bf' },
  rose: { name: '晨曦粉', base: '#e3bfb6' },
  red: { name: '胭脂红', base: '#a8434a' },
} as const;

export type Finish = keyof typeof FINISHES;

/** The colors that a drawing uses. All of them are calculated from the item's color, with light from the upper left. */
export interface Paint {
  /** Gradients for flat fronts, round fronts and the side of an item. */
  front: string;
  round: string;
  side: string;
  base: string;
  light: string;
  edge: string;
  gap: string;
  /** Printed text and symbols. */
  print: string;
  glass: string;
  metal: string;
  screen: string;
  shine: string;
}

export function getPaint(finish: Finish): Paint {
  const { base } = FINISHES[finish];
  // Print must stand out from the front: dark finishes get print lighter than their base, the
  // others darker. White, for example, is darkened from `#eef0f1` by 0.55 to `#74777b`. A new dark
  // finish has to be added here.
  const isDark = finish === 'graphite' || finish === 'black' || finish === 'red' || finish === 'green';
  return {
    front: 'url(#front)',
    round: 'url(#round)',
    side: 'url(#side)',
    base,
    light: lighten(base, 0.55),
    edge: darken(base, 0.22),
    gap: darken(base, 0.62),
    print: isDark ? lighten(base, 0.7) : darken(base, 0.55),
    glass: 'url(#glass)',
    metal: 'url(#metal)',
    screen: 'url(#screen)',
    shine: 'url(#shine)',
  };
}

/**
 * Glass, metal, screen, shine and drum don't depend on the finish. The stops of `glass` at 0.32
 * and 0.33 are so close together that they look like the hard edge of a reflection.
 */
export function definePaintGradients(finish: Finish): string {
  const { base } = FINISHES[finish];
  return [
    linearGradient(
      'front',
      [0.9, 1],
      [0, lighten(base, 0.42)],
      [0.35, lighten(base, 0.1)],
      [1, darken(base, 0.1)],
    ),
    linearGradient(
      'round',
      [1, 0],
      [0, darken(base, 0.2)],
      [0.16, lighten(base, 0.25)],
      [0.34, lighten(base, 0.5)],
      [0.62, base],
      [1, darken(base, 0.32)],
    ),
    linearGradient('side', [1, 0], [0, darken(base, 0.3)], [1, darken(base, 0.16)]),
    linearGradient('glass', [1, 1], [0, '#4a5058'], [0.32, '#2b3037'], [0.33, '#23272d'], [1, '#14171b']),
    linearGradient(
      'metal',
      [0, 1],
      [0, '#f7f8f9'],
      [0.28, '#d3d7db'],
      [0.5, '#9aa1a8'],
      [0.72, '#c9ced2'],
      [1, '#878e95'],
    ),
    linearGradient('screen', [1, 1], [0, '#1f2b3a'], [1, '#0e141c']),
    linearGradient('shine', [1, 0.4], [0, '#ffffff', 0.5], [0.5, '#ffffff', 0.08], [1, '#ffffff', 0]),
    linearGradient('warm', [0, 1], [0, mixColors('#ffb765', base, 0.1)], [1, '#7a3f17']),
    radialGradient('drum', [0, '#59626c'], [0.55, '#343b43'], [0.9, '#1d2126'], [1, '#121518']),
  ].join('');
}
