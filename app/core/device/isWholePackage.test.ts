import { isWholePackage } from './isWholePackage';

const bytes = (text: string) => Uint8Array.from(text, (sign) => sign.charCodeAt(0));
const contents = 'PK\x05\x06'.padEnd(20, '\x01');

test.each([
  ['a package', `files${contents}\0\0`, true],
  ['a package that names its shop at the end', `files${contents}\x04\0shop`, true],
  ['a package that breaks off', `files${contents}\x04\0sh`, false],
  ['the page of a hotel that asks for a login', '<html>PK\x05\x06</html>'.padEnd(200), false],
  ['nothing', '', false],
])('%s', (_, end, isWhole) => {
  expect(isWholePackage(bytes(end))).toBe(isWhole);
});
