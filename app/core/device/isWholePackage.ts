/** A package ends with a mark, the place of its table of contents, and a comment with its length before it. */
const MARK = 'PK\x05\x06';
const LENGTH_AT = 20;
const COMMENT_AT = 22;
const LONGEST_COMMENT = 0xffff;

/** How much of a file's end tells whether it is a package. */
export const PACKAGE_END = COMMENT_AT + LONGEST_COMMENT;

/** Whether a file that ends like this is a package of which nothing is missing; who made it the installer checks. */
export function isWholePackage(end: Uint8Array): boolean {
  for (let at = end.length - COMMENT_AT; at >= 0; at -= 1) {
    const commentLength = end[at + LENGTH_AT] + end[at + LENGTH_AT + 1] * 0x100;
    const isMarked = [...MARK].every((sign, index) => end[at + index] === sign.charCodeAt(0));
    if (isMarked && at + COMMENT_AT + commentLength === end.length) return true;
  }
  return false;
}
