import { settings } from './settings';

/** How the image service fits a picture: to exactly the size, filling it, or as large as fits into it. */
export type ImageFit = 'fixed' | 'fill' | 'lfit';

const SIZING = /[?&]size=[^&]*$/;
const ownHost = new RegExp(`^(?:(?:https?:)?//)?${settings.imageHost.replaceAll('.', '\\.')}(?=/)`, 'i');

/** An address that can be loaded: the mall leaves the scheme out, and its own pictures may come from elsewhere. */
export function completeImageAddress(address: string): string {
  if (ownHost.test(address)) return address.replace(ownHost, settings.imageOrigin);
  return address.startsWith('//') ? `https:${address}` : address;
}

/** The picture as it was uploaded. */
export const formatCdnWithoutCompress = (address: string) =>
  completeImageAddress(address).replace(SIZING, '');

/**
 * The address of the picture in a size of device pixels; 0 leaves a side to the picture's own proportions. Only our
 * image service resizes: other addresses come back as they are.
 */
export function formatCdn(
  address: string,
  width = 0,
  height = 0,
  quality?: number,
  format?: string,
  fit: ImageFit = 'fixed',
): string {
  const original = formatCdnWithoutCompress(address);
  if (!original.startsWith(`${settings.imageOrigin}/`)) return original;
  const sizing = [`${width}x${height}`, fit, quality && `q${quality}`, format].filter(Boolean).join(',');
  return `${original}${original.includes('?') ? '&' : '?'}size=${sizing}`;
}

/** HTML of the mall with addresses that load from anywhere. */
export const replaceHtmlProtocol = (html: string): string =>
  html.replace(
    /(["'(=]\s*)((?:https?:)?\/\/[^"')\s>]+)/gi,
    (_, before: string, address: string) => before + completeImageAddress(address),
  );
