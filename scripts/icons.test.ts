import { readFileSync } from 'node:fs';
import { makeIcons } from './icons';

test.each(Object.entries(makeIcons()))('%s is what `npm run icons` makes', (file, made) => {
  expect(readFileSync(file).equals(Buffer.from(made))).toBe(true);
});
