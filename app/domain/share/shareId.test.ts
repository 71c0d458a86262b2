/*
 * Checks that plain IDs pass through unchanged, hex-encoded ones become "S" or "U" with the user
 * ID, and unreadable ones become empty.
 */
import { normalizeShareId } from './shareId';

const hex = (text: string) => Buffer.from(text).toString('hex');

test.each([
  ['S123', 'S123'],
  ['U77', 'U77'],
  [hex('x_123_LDAP'), 'U123'],
  [hex('x_123_WX').toUpperCase(), 'S123'],
  [hex('x'), ''],
  ['not hexadecimal', ''],
  ['', ''],
])('normalizeShareId("%s") returns "%s"', (shareId, expected) => {
  expect(normalizeShareId(shareId)).toBe(expected);
});
