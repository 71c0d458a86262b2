/** Layout of the "end of central directory" record at the end of ZIP files, and so of APKs. A comment may follow. */
const SIGNATURE = 'PK\x05\x06';
const COMMENT_LENGTH_OFFSET = 20;
const COMMENT_OFFSET = 22;
const MAX_COMMENT_LENGTH = 0xffff;

/** How many bytes from the end of a file `isCompleteApk` needs. */
export const APK_TAIL_BYTES = COMMENT_OFFSET + MAX_COMMENT_LENGTH;

/** Whether a file that ends with these bytes is a complete APK. The system's installer verifies the signature. */
export function isCompleteApk(end: Uint8Array): boolean {
  for (let offset = end.length - COMMENT_OFFSET; offset >= 0; offset -= 1) {
    const commentLength =
      end[offset + COMMENT_LENGTH_OFFSET] + end[offset + COMMENT_LENGTH_OFFSET + 1] * 0x100;
    const hasSignature = [...SIGNATURE].every((char, index) => end[offset + index] === char.charCodeAt(0));
    if (hasSignature && offset + COMMENT_OFFSET + commentLength === end.length) return true;
  }
  return false;
}
