import { existsSync, readFileSync } from 'node:fs';
import { drawnPictures, isForBuild, makeIndex } from './pictures';

test('every drawn picture has been made and has its name', () => {
  expect(readFileSync('app/images/index.ts', 'utf8')).toBe(makeIndex());
  const made = (name: string) =>
    ['', '@2x', '@3x'].filter((density) => existsSync(`app/images/${name}${density}.png`));
  expect(drawnPictures.filter((name) => made(name).length !== 1)).toEqual([]);
  expect(drawnPictures.filter((name) => isForBuild(name) !== (made(name)[0] === ''))).toEqual([]);
});
