import { existsSync, readFileSync } from 'node:fs';
import { drawnPictures, makeIndex } from './pictures';

test('every SVG image has a PNG file and is in the index (otherwise run `npm run pictures`)', () => {
  expect(drawnPictures.filter((name) => !existsSync(`app/images/${name}.png`))).toEqual([]);
  expect(readFileSync('app/images/index.ts', 'utf8')).toBe(makeIndex());
});
