import { formatDate } from 'app/core/format/date';

/** The first bytes of each file type. A dot matches any byte. */
const signatures: [extension: string, signature: RegExp][] = [
  ['jpg', /^\xff\xd8\xff/],
  ['png', /^\x89PNG/],
  ['gif', /^GIF8/],
  ['webp', /^RIFF.{4}WEBP/s],
  ['heic', /^.{4}ftyp(heic|heix|mif1)/s],
  ['mov', /^.{4}ftypqt/s],
  ['mp4', /^.{4}ftyp/s],
  ['webm', /^.E\xdf\xa3/s],
];

/** How many bytes `createMediaFileName` needs to recognize a file. */
export const MEDIA_HEADER_BYTES = 12;

/** Downloads are aborted after this long without progress. */
export const DOWNLOAD_STALL_MS = 30_000;

let fileCount = 0;

/** Returns a unique file name with the extension for this content. Throws if it is neither an image nor a video. */
export function createMediaFileName(head: Uint8Array): string {
  const text = String.fromCharCode(...head);
  const [extension] = signatures.find(([, signature]) => signature.test(text)) ?? [];
  if (!extension) throw new Error('The file is neither an image nor a video');
  fileCount += 1;
  return `${formatDate(new Date(), 'YMDhms')}-${fileCount}.${extension}`;
}
