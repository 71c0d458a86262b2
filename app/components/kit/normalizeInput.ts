import { taxNumRule } from 'app/core/rules';

/** Direction marks and zero-width characters, which come along when a number is copied from an address book. */
const INVISIBLE = /[\u200b-\u200f\u202a-\u202e\u2060-\u2069]/g;
const MOBILE = /^(?:\+86[\s-]*)?(1[3-9](?:[\s-]*\d){9})$/;
/** Most keyboards enter the X in lower case, and one that was still composing it enters it again once it has changed. */
const IDENTITY = /^(?:\d[\s-]*){17}(?:\d|x+)$/i;
const IDENTITY_LENGTH = 18;
const NUMBER = /^(\d[\d\s-]*)$/;
const EMAIL = /^\S+@\S+\.\S+$/;

const removeInvisible = (text: string) => text.normalize('NFKC').replace(INVISIBLE, '');

/**
 * Returns a mobile number as its 11 digits, however it was typed or pasted, an identity number with a capital X, an email
 * address without the space that keyboards add after a suggestion, and other text as it is. With `isNumeric`, blanks and
 * hyphens are removed from every number, such as that of a bank card.
 */
export function normalizeInput(text: string, isNumeric = false): string {
  const plain = removeInvisible(text).trim();
  if (IDENTITY.test(plain)) return plain.replace(/[\s-]/g, '').slice(0, IDENTITY_LENGTH).toUpperCase();
  if (EMAIL.test(plain)) return plain;
  const number = MOBILE.exec(plain) ?? (isNumeric && NUMBER.exec(plain));
  return number ? number[1].replace(/\D/g, '') : text;
}

/** Returns a complete taxpayer number without blanks, and other text as it is. */
export function normalizeTaxNumber(text: string): string {
  const plain = removeInvisible(text).replace(/\s/g, '');
  return taxNumRule.test(plain) ? plain : text;
}
