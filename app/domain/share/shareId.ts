/** Ids that name their sharer openly: "S" and "U" before a number. */
const openId = /^[SU]\d/;

function decodeHex(hex: string): string {
  try {
    return decodeURIComponent(hex.replace(/../g, '%$&'));
  } catch {
    return '';
  }
}

/**
 * The share id as the server knows it. Links carry it as the hexadecimal text of "kind_number_source"; what can't be
 * read counts as no share.
 */
export function normalizeShareId(shareId: string): string {
  if (openId.test(shareId)) return shareId;
  const [, sharer, source] = decodeHex(shareId.toLowerCase()).split('_');
  if (!sharer) return '';
  return `${source === 'LDAP' ? 'U' : 'S'}${sharer}`;
}
