import { existsSync, readFileSync } from 'node:fs';
import { createImageIndex, svgImageNames } from './images';

test('every SVG image has a PNG file and is in the index (otherwise run `npm run images`)', () => {
  expect(svgImageNames.filter((name) => !existsSync(`app/images/${name}.png`))).toEqual([]);
  expect(readFileSync('app/images/index.ts', 'utf8')).toBe(createImageIndex());
});
