import { readFileSync } from 'node:fs';
import { makeIcons } from './icons';

test.each(Object.entries(makeIcons()))('%s is up to date (otherwise run `npm run icons`)', (file, made) => {
  expect(readFileSync(file).equals(Buffer.from(made))).toBe(true);
});
