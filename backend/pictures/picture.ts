import { HttpError } from '../httpError';
import type { Mood } from './address';
import { DRAWINGS, type DrawingName } from './drawings';
import { mapTile } from './mapTile';
import {
  avatar,
  bank,
  brand,
  certificate,
  code,
  icon,
  invoice,
  panel,
  receipt,
  rule,
  rules,
  shareCard,
  store,
  subject,
} from './marks';
import { FINISHES, type Finish } from './paint';
import { banner, feature } from './posters';
import { atHome, close, measured, studio } from './scene';
import { showroom } from './showroom';
import { backdrop, emblem, entry, shortcut, step, ticket, tile } from './tiles';

type Draw = (...parts: string[]) => string;

const goods = (name: string, finish: string) => {
  if (!(name in DRAWINGS) || !(finish in FINISHES))
    throw new HttpError(404, `nobody draws ${name} in ${finish}`);
  return [name as DrawingName, finish as Finish] as const;
};

const VIEWS: Record<string, (name: DrawingName, finish: Finish) => string> = { studio, room: atHome, close };

/** What the first part of a picture's address asks for; `address.ts` makes these addresses. */
const KINDS: Record<string, Draw> = {
  goods: (name, finish, view) => (VIEWS[view] ?? studio)(...goods(name, finish)),
  measures: (name, finish, measures) => measured(...goods(name, finish), measures),
  feature: (name, finish, title, line) => feature(...goods(name, finish), title, line),
  banner: (size, mood, name, finish, title, line) =>
    banner(size, mood as Mood, ...goods(name, finish), title, line),
  tile: (size, mood, name, finish, title, line) =>
    tile(size, mood as Mood, ...goods(name, finish), title, line),
  entry: (name, finish, tint) => entry(...goods(name, finish), tint),
  shortcut: (name, finish, tint, label) => shortcut(...goods(name, finish), tint, label),
  step,
  subject,
  ticket,
  emblem,
  backdrop,
  showroom,
  icon: (name, finish) => icon(...goods(name, finish)),
  avatar,
  bank,
  brand,
  store,
  share: shareCard,
  panel,
  invoice,
  certificate,
  receipt,
  rule,
  rules,
  poster: avatar,
  code,
  map: mapTile,
};

/** Draws a picture from its path alone, such as "goods/crossDoor/white/studio.svg". */
export function drawPicture(path: string): string {
  const [kind, ...parts] = path.replace(/\.svg.*$/, '').split('/');
  if (!(kind in KINDS)) throw new HttpError(404, `nobody draws ${path}`);
  return KINDS[kind](...parts);
}
