import { isCompleteApk } from './isCompleteApk';

const bytes = (text: string) => Uint8Array.from(text, (char) => char.charCodeAt(0));
const endRecord = 'PK\x05\x06'.padEnd(20, '\x01');

test.each([
  [true, 'a complete APK', `files${endRecord}\0\0`],
  [true, 'an APK that ends with a comment', `files${endRecord}\x04\0shop`],
  [false, 'a truncated APK', `files${endRecord}\x04\0sh`],
  [false, 'the login page of a public Wi-Fi', '<html>PK\x05\x06</html>'.padEnd(200)],
  [false, 'an empty file', ''],
])('`isCompleteApk` returns %p for %s', (isWhole, _, end) => {
  expect(isCompleteApk(bytes(end))).toBe(isWhole);
});
