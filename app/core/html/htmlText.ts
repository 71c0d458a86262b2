import { readTag, TAG } from './readTag';

const entities: Record<string, string> = { lt: '<', gt: '>', nbsp: ' ', amp: '&', quot: '"' };

/** Decodes HTML entities. Parse or remove tags first, because a decoded `&lt;` looks like the start of one. */
export const escape2Html = (text?: string | null): string =>
  (text ?? '').replace(/&(lt|gt|nbsp|amp|quot);/gi, (_, name: string) => entities[name.toLowerCase()]);

/** Returns the text of an HTML fragment without its tags, and with a line break for each `<br>`. */
export const htmlToText = (html?: string | null): string =>
  escape2Html((html ?? '').replace(/<br\s*\/?>/gi, '\n').replace(TAG, ''));

const BLOCK_TAGS = new Set(
  'address article aside blockquote dd div dl dt footer form h1 h2 h3 h4 h5 h6 header li ol p pre section table tr ul'.split(
    ' ',
  ),
);

/** Adds `<br/>` after every block element, because native text has no block layout. */
export const replaceHTML = (text?: unknown): string =>
  typeof text === 'string'
    ? text.replace(TAG, (tag) => {
        const isClosing = tag.startsWith('</') || tag.endsWith('/>');
        return isClosing && BLOCK_TAGS.has(readTag(tag).name?.toLowerCase() ?? '') ? `${tag}<br/>` : tag;
      })
    : '';
