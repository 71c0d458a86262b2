import { isUnderBaseUrl } from './http/baseUrl';
import { settings } from './settings';

/** How the image service resizes an image: to exactly the given size, to cover that size, or to fit within it. */
export type ImageFit = 'fixed' | 'fill' | 'lfit';

const SIZING = /[?&]size=[^&]*$/;
const ownHost = new RegExp(`^(?:(?:https?:)?//)?${settings.imageHost.replaceAll('.', '\\.')}(?=/)`, 'i');

/** Adds the scheme if the server omitted it. Images on our own host are loaded from `imageOrigin` instead. */
const addScheme = (url: string) =>
  ownHost.test(url) ? url.replace(ownHost, settings.imageOrigin) : url.replace(/^\/\//, 'https://');

/**
 * Switches to https, because phones don't load anything else. URLs on the server stay unchanged, because a local
 * backend may not support https.
 */
export const withHttps = (url: string) =>
  isUnderBaseUrl(url) ? url : url.replace(/^(http:)?\/\//i, 'https://');

/** Returns a URL that an image can be loaded from. */
export const completeImageUrl = (url: string) => withHttps(addScheme(url));

/** Returns the URL of the original image, without a size. */
export const formatCdnWithoutCompress = (url: string) => completeImageUrl(url).replace(SIZING, '');

/**
 * Returns the URL of an image resized to `width` × `height` device pixels. If one of them is 0, the aspect ratio is
 * kept. Both are rounded, because the image service supports only whole pixels. Other hosts can't resize images, so
 * their URLs get no size.
 */
export function formatCdn(
  url: string,
  width = 0,
  height = 0,
  quality?: number,
  format?: string,
  fit: ImageFit = 'fixed',
): string {
  const original = formatCdnWithoutCompress(url);
  if (!original.startsWith(`${settings.imageOrigin}/`)) return original;
  const size = `${Math.round(width)}x${Math.round(height)}`;
  const sizing = [size, fit, quality && `q${quality}`, format].filter(Boolean).join(',');
  return `${original}${original.includes('?') ? '&' : '?'}size=${sizing}`;
}

const QUOTED_URL = /(["'(=]\s*)((?:https?:)?\/\/[^"')\s>]+)/gi;
const HTTP_IMAGE = /(\bsrc\s*=\s*["']?|\burl\(["']?)(http:[^"')\s>]+)/gi;

/** Completes the URLs in HTML from the server, and switches its images to https. */
export const replaceHtmlProtocol = (html: string): string =>
  html
    .replace(QUOTED_URL, (_, before: string, url: string) => before + addScheme(url))
    .replace(HTTP_IMAGE, (_, before: string, url: string) => before + withHttps(url));
