/** A share ID in plain text: "S" or "U" and the user ID. */
const plainId = /^[SU]\d/;

function decodeHex(hex: string): string {
  try {
    return decodeURIComponent(hex.replace(/../g, '%$&'));
  } catch {
    return '';
  }
}

/**
 * Returns the share ID in the form that the server accepts. Older links contain it as hex-encoded "kind_userId_source".
 * Returns an empty string if the ID can't be read.
 */
export function normalizeShareId(shareId: string): string {
  if (plainId.test(shareId)) return shareId;
  const [, sharer, source] = decodeHex(shareId.toLowerCase()).split('_');
  if (!sharer) return '';
  return `${source === 'LDAP' ? 'U' : 'S'}${sharer}`;
}
