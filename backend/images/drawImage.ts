/*
 * Turns an image path into an SVG string. The first part of the path selects an entry of `KINDS`,
 * and the remaining parts become its arguments by position. Entries that show an item pass its
 * name and finish through `goods`, which rejects unknown ones before anything is drawn. The order
 * of parts must therefore match the builders in `imageUrls.ts`.
 */
import { HttpError } from '../httpError';
import { DRAWINGS, type DrawingName } from './appliances/index';
import { drawBanner, drawFeature, drawItemPosterBackground } from './banners';
import { drawMapTile } from './drawMapTile';
import {
  drawAvatar,
  drawBankLogo,
  drawBlankCard,
  drawBrandLogo,
  drawCertificate,
  drawInvoice,
  drawItemIcon,
  drawQrCode,
  drawReceipt,
  drawRule,
  drawRulesPage,
  drawShareCard,
  drawStorefront,
  drawTopicIcon,
} from './iconsAndDocuments';
import type { BannerTheme } from './imageUrls';
import { drawAtHome, drawCloseUp, drawDimensions, drawInStudio } from './itemScenes';
import { FINISHES, type Finish } from './paint';
import { drawShowroom } from './showroom';
import {
  drawBackdrop,
  drawBadge,
  drawCoupon,
  drawLabeledIcon,
  drawRoundIcon,
  drawSignboard,
  drawStep,
  drawTile,
} from './tiles';

/**
 * Parts are always strings, so functions that need numbers convert them, as `drawBanner` does with
 * its size.
 */
type Draw = (...parts: string[]) => string;

/**
 * Returns a tuple, so that callers can spread it into the two parameters `name` and `finish`.
 */
const goods = (name: string, finish: string) => {
  if (!(name in DRAWINGS) || !(finish in FINISHES))
    throw new HttpError(404, `no drawing of ${name} in ${finish}`);
  return [name as DrawingName, finish as Finish] as const;
};

const VIEWS: Record<string, (name: DrawingName, finish: Finish) => string> = {
  studio: drawInStudio,
  room: drawAtHome,
  close: drawCloseUp,
};

/** The drawing functions, by the first part of the image's path. `imageUrls.ts` builds the URLs. */
const KINDS: Record<string, Draw> = {
  // An unknown or absent view falls back to the studio instead of a 404.
  goods: (name, finish, view) => (VIEWS[view] ?? drawInStudio)(...goods(name, finish)),
  dimensions: (name, finish, dimensions) => drawDimensions(...goods(name, finish), dimensions),
  feature: (name, finish, title, line) => drawFeature(...goods(name, finish), title, line),
  banner: (size, theme, name, finish, title, line) =>
    drawBanner(size, theme as BannerTheme, ...goods(name, finish), title, line),
  tile: (size, theme, name, finish, title, line) =>
    drawTile(size, theme as BannerTheme, ...goods(name, finish), title, line),
  // `tint` is a number in the URL builder but arrives here as a string.
  entry: (name, finish, tint) => drawRoundIcon(...goods(name, finish), tint),
  shortcut: (name, finish, tint, label) => drawLabeledIcon(...goods(name, finish), tint, label),
  step: drawStep,
  subject: drawTopicIcon,
  ticket: drawCoupon,
  emblem: drawBadge,
  backdrop: drawBackdrop,
  // The color comes before the item here, unlike in `entry` and `shortcut`.
  signboard: (color, name, finish) => drawSignboard(color, ...goods(name, finish)),
  itemPoster: drawItemPosterBackground,
  showroom: drawShowroom,
  icon: (name, finish) => drawItemIcon(...goods(name, finish)),
  avatar: drawAvatar,
  bank: drawBankLogo,
  brand: drawBrandLogo,
  store: drawStorefront,
  share: drawShareCard,
  panel: drawBlankCard,
  invoice: drawInvoice,
  certificate: drawCertificate,
  receipt: drawReceipt,
  rule: drawRule,
  rules: drawRulesPage,
  poster: drawAvatar,
  code: drawQrCode,
  map: drawMapTile,
};

/** Draws an image from its path alone, such as "goods/crossDoor/white/studio.svg". */
export function drawImage(path: string): string {
  // Cuts the path at the first ".svg", including anything after it such as a query.
  // "goods/crossDoor/white/studio.svg" becomes the kind "goods" and three parts. The parts are not
  // decoded here.
  const [kind, ...parts] = path.replace(/\.svg.*$/, '').split('/');
  if (!(kind in KINDS)) throw new HttpError(404, `no images of this kind: ${path}`);
  return KINDS[kind](...parts);
}
