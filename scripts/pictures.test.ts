import { existsSync, readFileSync } from 'node:fs';
import { drawnPictures, makeIndex } from './pictures';

test('every drawn picture has been made and has its name', () => {
  expect(drawnPictures.filter((name) => !existsSync(`app/images/${name}.png`))).toEqual([]);
  expect(readFileSync('app/images/index.ts', 'utf8')).toBe(makeIndex());
});
