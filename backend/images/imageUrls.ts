import type { DrawingName } from './appliances/index';
import type { Finish } from './paint';

/** The host that records name in picture addresses. The mall draws the same paths under /img/. */
export const IMAGE_HOST = 'img.yaocen.example';

const buildImageUrl = (...parts: (string | number)[]) =>
  `//${IMAGE_HOST}/${parts.map((part) => encodeURIComponent(part)).join('/')}.svg`;

/** The mall's one film. */
export const VIDEO_URL = `//${IMAGE_HOST}/video.mp4`;

export type ItemView = 'studio' | 'room' | 'close';
export type BannerTheme = 'dawn' | 'forest' | 'ocean' | 'night' | 'festive' | 'paper';

export const getItemImageUrl = (drawing: DrawingName, finish: Finish, view: ItemView = 'studio') =>
  buildImageUrl('goods', drawing, finish, view);

/** The goods with their outer measures in millimetres. */
export const getDimensionsImageUrl = (drawing: DrawingName, finish: Finish, measures: number[]) =>
  buildImageUrl('measures', drawing, finish, measures.join('x'));

/** A page of the detail tab: the goods under a headline. */
export const getFeatureImageUrl = (drawing: DrawingName, finish: Finish, title: string, line: string) =>
  buildImageUrl('feature', drawing, finish, title, line);

/** A banner for designed pages, as wide and high as asked. */
export const getBannerUrl = (
  size: `${number}x${number}`,
  mood: BannerTheme,
  drawing: DrawingName,
  finish: Finish,
  title: string,
  line: string,
) => buildImageUrl('banner', size, mood, drawing, finish, title, line);

/** A part of a picture grid, on a card of its own. */
export const getTileUrl = (
  size: `${number}x${number}`,
  mood: BannerTheme,
  drawing: DrawingName,
  finish: Finish,
  title: string,
  line: string,
) => buildImageUrl('tile', size, mood, drawing, finish, title, line);

/** A part of a picture grid that tells of a step; `icon` is one of the app's own. */
export const getStepImageUrl = (icon: string, title: string, line: string) =>
  buildImageUrl('step', icon, title, line);

/** A subject of articles; `icon` is one of the app's own. */
export const getTopicIconUrl = (icon: string) => buildImageUrl('subject', icon);

/** A round icon; `tint` numbers the colours of its ground. */
export const getRoundIconUrl = (drawing: DrawingName, finish: Finish, tint: number) =>
  buildImageUrl('entry', drawing, finish, tint);

/** An icon with a name under it. */
export const getLabeledIconUrl = (drawing: DrawingName, finish: Finish, tint: number, label: string) =>
  buildImageUrl('shortcut', drawing, finish, tint, label);

/** A coupon to tap. */
export const getCouponImageUrl = (yuan: number, condition: string, scope: string) =>
  buildImageUrl('ticket', yuan, condition, scope);

/** The middle tab's sign. */
export const getBadgeUrl = (word: string) => buildImageUrl('emblem', word);

/** A calm ground for signs. */
export const getBackdropUrl = (size: `${number}x${number}`) => buildImageUrl('backdrop', size);

/** Background of an item's poster. */
export const getItemPosterUrl = (name: string, slogan: string) => buildImageUrl('itemPoster', name, slogan);

/** A whole kitchen; `showroom.ts` tells where its goods stand. */
export const getShowroomUrl = (title: string, line: string) => buildImageUrl('showroom', title, line);

/** Goods alone on nothing, as icons of categories and widgets. */
export const getItemIconUrl = (drawing: DrawingName, finish: Finish = 'white') =>
  buildImageUrl('icon', drawing, finish);

export const getAvatarUrl = (seed: number) => buildImageUrl('avatar', seed);

export const getBrandLogoUrl = (name: string) => buildImageUrl('brand', name);

/** A signboard, which is also the logo of a partner shop. */
export const getSignboardUrl = (color: string, drawing: DrawingName, finish: Finish) =>
  buildImageUrl('signboard', color, drawing, finish);

/** The front of a shop, with its name over the door. */
export const getStorefrontUrl = (name: string) => buildImageUrl('store', name);

/** A white card to write on. */
export const getBlankCardUrl = (size: `${number}x${number}`) => buildImageUrl('panel', size);

/** An issued invoice; its kind stands over it. */
export const getInvoiceImageUrl = (kind: string, code: string, title: string, amount: string) =>
  buildImageUrl('invoice', kind, code, title, amount);

/** What an office certifies, each line as "what：value". */
export const getCertificateImageUrl = (title: string, ...lines: string[]) =>
  buildImageUrl('certificate', title, ...lines);

/** A code that a phone reads the text from. */
export const getQrCodeUrl = (text: string) => buildImageUrl('code', text);

/** What was paid out for a month, as proof of it. */
export const getReceiptImageUrl = (month: string, name: string, amount: string) =>
  buildImageUrl('receipt', month, name, amount);

/** A part of the rules. */
export const getRuleImageUrl = (title: string, line: string) => buildImageUrl('rule', title, line);

/** All rules on one page, each as "what it is about：what it says". */
export const getRulesPageUrl = (title: string, line: string, ...rules: string[]) =>
  buildImageUrl('rules', title, line, ...rules);
