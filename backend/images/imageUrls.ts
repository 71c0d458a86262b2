import type { DrawingName } from './appliances/index';
import type { Finish } from './paint';

/** The host in the image URLs of the API. The local backend serves the same paths below /img/. */
export const IMAGE_HOST = 'img.yaocen.example';

const buildImageUrl = (...parts: (string | number)[]) =>
  `//${IMAGE_HOST}/${parts.map((part) => encodeURIComponent(part)).join('/')}.svg`;

/** The only video of the local backend. */
export const VIDEO_URL = `//${IMAGE_HOST}/video.mp4`;

export type ItemView = 'studio' | 'room' | 'close';
export type BannerTheme = 'dawn' | 'forest' | 'ocean' | 'night' | 'festive' | 'paper';

export const getItemImageUrl = (drawing: DrawingName, finish: Finish, view: ItemView = 'studio') =>
  buildImageUrl('goods', drawing, finish, view);

/** The item with its dimensions in millimeters. */
export const getDimensionsImageUrl = (drawing: DrawingName, finish: Finish, dimensions: number[]) =>
  buildImageUrl('dimensions', drawing, finish, dimensions.join('x'));

/** An illustrated section of the detail tab: the item below a headline. */
export const getFeatureImageUrl = (drawing: DrawingName, finish: Finish, title: string, line: string) =>
  buildImageUrl('feature', drawing, finish, title, line);

/** A banner for campaign pages. */
export const getBannerUrl = (
  size: `${number}x${number}`,
  theme: BannerTheme,
  drawing: DrawingName,
  finish: Finish,
  title: string,
  line: string,
) => buildImageUrl('banner', size, theme, drawing, finish, title, line);

/** An image for an image grid: text above, and an item below. */
export const getTileUrl = (
  size: `${number}x${number}`,
  theme: BannerTheme,
  drawing: DrawingName,
  finish: Finish,
  title: string,
  line: string,
) => buildImageUrl('tile', size, theme, drawing, finish, title, line);

/** An image that explains one step: an icon, a title and a text. `icon` is the name of one of the app's icons. */
export const getStepImageUrl = (icon: string, title: string, line: string) =>
  buildImageUrl('step', icon, title, line);

/** The icon of an article menu. `icon` is the name of one of the app's icons. */
export const getTopicIconUrl = (icon: string) => buildImageUrl('subject', icon);

/** A round icon. `tint` is the index of its background color. */
export const getRoundIconUrl = (drawing: DrawingName, finish: Finish, tint: number) =>
  buildImageUrl('entry', drawing, finish, tint);

/** An icon with a label below it. */
export const getLabeledIconUrl = (drawing: DrawingName, finish: Finish, tint: number, label: string) =>
  buildImageUrl('shortcut', drawing, finish, tint, label);

/** A coupon that the user can tap. */
export const getCouponImageUrl = (yuan: number, condition: string, scope: string) =>
  buildImageUrl('ticket', yuan, condition, scope);

/** The icon of the middle tab. */
export const getBadgeUrl = (word: string) => buildImageUrl('emblem', word);

/** A plain background for the headers of shops and employees. */
export const getBackdropUrl = (size: `${number}x${number}`) => buildImageUrl('backdrop', size);

/** The background of an item's poster. */
export const getItemPosterUrl = (name: string, slogan: string) => buildImageUrl('itemPoster', name, slogan);

/** A complete kitchen. `showroom.ts` has the positions of the items in it. */
export const getShowroomUrl = (title: string, line: string) => buildImageUrl('showroom', title, line);

/** The item without a background, for the icons of categories and widgets. */
export const getItemIconUrl = (drawing: DrawingName, finish: Finish = 'white') =>
  buildImageUrl('icon', drawing, finish);

export const getAvatarUrl = (seed: number) => buildImageUrl('avatar', seed);

export const getBrandLogoUrl = (name: string) => buildImageUrl('brand', name);

/** A signboard, which is also the logo of a partner shop. */
export const getSignboardUrl = (color: string, drawing: DrawingName, finish: Finish) =>
  buildImageUrl('signboard', color, drawing, finish);

/** A storefront with the store's name above the door. */
export const getStorefrontUrl = (name: string) => buildImageUrl('store', name);

/** An empty white card, as the background of texts. */
export const getBlankCardUrl = (size: `${number}x${number}`) => buildImageUrl('panel', size);

/** An issued invoice, with its type as the heading. */
export const getInvoiceImageUrl = (kind: string, code: string, title: string, amount: string) =>
  buildImageUrl('invoice', kind, code, title, amount);

/** An official certificate. Each line looks like "name：value". */
export const getCertificateImageUrl = (title: string, ...lines: string[]) =>
  buildImageUrl('certificate', title, ...lines);

/** A QR code that contains this text. */
export const getQrCodeUrl = (text: string) => buildImageUrl('code', text);

/** The receipt for a month's payout. */
export const getReceiptImageUrl = (month: string, name: string, amount: string) =>
  buildImageUrl('receipt', month, name, amount);

/** One section of the rules. */
export const getRuleImageUrl = (title: string, line: string) => buildImageUrl('rule', title, line);

/** All rules on one page. Each rule looks like "title：rule". */
export const getRulesPageUrl = (title: string, line: string, ...rules: string[]) =>
  buildImageUrl('rules', title, line, ...rules);
