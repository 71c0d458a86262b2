/** Direction marks and zero-width characters, which come along when a number is copied from an address book. */
const INVISIBLE = /[\u200b-\u200f\u202a-\u202e\u2060-\u2069]/g;
const MOBILE = /^(?:\+86[\s-]*)?(1[3-9](?:[\s-]*\d){9})$/;
const NUMBER = /^(\d[\d\s-]*)$/;

/**
 * Returns a mobile number as its 11 digits, however it was typed or pasted, and other text as it is.
 * With `isNumeric`, blanks and hyphens are removed from every number, such as that of a bank card.
 */
export function plainNumber(text: string, isNumeric = false): string {
  const plain = text.normalize('NFKC').replace(INVISIBLE, '').trim();
  const number = MOBILE.exec(plain) ?? (isNumeric && NUMBER.exec(plain));
  return number ? number[1].replace(/\D/g, '') : text;
}
