import { isUnderBaseUrl } from './http/mallHost';
import { settings } from './settings';

/** How the image service fits a picture: to exactly the size, filling it, or as large as fits into it. */
export type ImageFit = 'fixed' | 'fill' | 'lfit';

const SIZING = /[?&]size=[^&]*$/;
const ownHost = new RegExp(`^(?:(?:https?:)?//)?${settings.imageHost.replaceAll('.', '\\.')}(?=/)`, 'i');

/** The mall leaves the scheme out, and its own pictures may come from elsewhere. */
const completeAddress = (address: string) =>
  ownHost.test(address)
    ? address.replace(ownHost, settings.imageOrigin)
    : address.replace(/^\/\//, 'https://');

/** A phone loads by `https:` alone, whatever the mall names or leaves out. The build's own mall may not have it. */
export const withHttps = (address: string) =>
  isUnderBaseUrl(address) ? address : address.replace(/^(http:)?\/\//i, 'https://');

/** An address that a picture can be loaded from. */
export const completeImageUrl = (address: string) => withHttps(completeAddress(address));

/** The picture as it was uploaded. */
export const formatCdnWithoutCompress = (address: string) => completeImageUrl(address).replace(SIZING, '');

/**
 * The address of the picture in a size of device pixels; 0 leaves a side to the picture's own proportions. Many phones
 * have 2.75 pixels to a unit, and the image service knows whole ones alone. Only ours resizes: other addresses come back
 * as they are.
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
  const size = `${Math.round(width)}x${Math.round(height)}`;
  const sizing = [size, fit, quality && `q${quality}`, format].filter(Boolean).join(',');
  return `${original}${original.includes('?') ? '&' : '?'}size=${sizing}`;
}

const ADDRESS = /(["'(=]\s*)((?:https?:)?\/\/[^"')\s>]+)/gi;
const PICTURE = /(\bsrc\s*=\s*["']?|\burl\(["']?)(http:[^"')\s>]+)/gi;

/** HTML of the mall with addresses that load from anywhere. */
export const replaceHtmlProtocol = (html: string): string =>
  html
    .replace(ADDRESS, (_, before: string, address: string) => before + completeAddress(address))
    .replace(PICTURE, (_, before: string, address: string) => before + withHttps(address));
