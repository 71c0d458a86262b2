import { formatDate } from 'app/core/format/date';

/** What files of each kind begin with; a dot stands for any sign. */
const beginnings: [extension: string, beginning: RegExp][] = [
  ['jpg', /^\xff\xd8\xff/],
  ['png', /^\x89PNG/],
  ['gif', /^GIF8/],
  ['webp', /^RIFF.{4}WEBP/s],
  ['heic', /^.{4}ftyp(heic|heix|mif1)/s],
  ['mov', /^.{4}ftypqt/s],
  ['mp4', /^.{4}ftyp/s],
  ['webm', /^.E\xdf\xa3/s],
];

/** So many bytes tell what a file is. */
export const MEDIA_HEAD = 12;

/** A download that stands still for so long is given up. */
export const STANDSTILL_MS = 30_000;

let count = 0;

/** A name of its own for each file, with the extension of what it is. Throws when it is no picture or film. */
export function nameMediaFile(head: Uint8Array): string {
  const text = String.fromCharCode(...head);
  const [extension] = beginnings.find(([, beginning]) => beginning.test(text)) ?? [];
  if (!extension) throw new Error('This is no picture and no film');
  count += 1;
  return `${formatDate(new Date(), 'YMDhms')}-${count}.${extension}`;
}
