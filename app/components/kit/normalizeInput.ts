import { taxNumRule } from 'app/core/regexRules';

/**
 * Invisible characters that are copied along with a number from an address book: direction marks and zero-width spaces.
 */
const INVISIBLE = /[\u200b-\u200f\u202a-\u202e\u2060-\u2069]/g;
const MOBILE = /^(?:\+86[\s-]*)?(1[3-9](?:[\s-]*\d){9})$/;
/** An ID card number. It may end in several x, because some keyboards enter the x again when we capitalize it. */
const IDENTITY = /^(?:\d[\s-]*){17}(?:\d|x+)$/i;
const IDENTITY_LENGTH = 18;
const NUMBER = /^(\d[\d\s-]*)$/;
const EMAIL = /^\S+@\S+\.\S+$/;

const removeInvisible = (text: string) => text.normalize('NFKC').replace(INVISIBLE, '');

/**
 * Cleans typed or pasted text: removes the separators from a mobile number or ID card number, capitalizes the X of the
 * latter, and removes the space that keyboards add after an email address. With `isNumeric`, also removes spaces and
 * hyphens from all other numbers, such as bank cards. Returns any other text unchanged.
 */
export function normalizeInput(text: string, isNumeric = false): string {
  const plain = removeInvisible(text).trim();
  if (IDENTITY.test(plain)) return plain.replace(/[\s-]/g, '').slice(0, IDENTITY_LENGTH).toUpperCase();
  if (EMAIL.test(plain)) return plain;
  const number = MOBILE.exec(plain) ?? (isNumeric && NUMBER.exec(plain));
  return number ? number[1].replace(/\D/g, '') : text;
}

/** Removes the spaces from a complete taxpayer number. Returns any other text unchanged. */
export function normalizeTaxNumber(text: string): string {
  const plain = removeInvisible(text).replace(/\s/g, '');
  return taxNumRule.test(plain) ? plain : text;
}
