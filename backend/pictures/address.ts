import type { DrawingName } from './drawings';
import type { Finish } from './paint';

/** The host that records name in picture addresses. The mall draws the same paths under /img/. */
export const IMAGE_HOST = 'img.yaocen.example';

const address = (...parts: (string | number)[]) =>
  `//${IMAGE_HOST}/${parts.map((part) => encodeURIComponent(part)).join('/')}.svg`;

/** The mall's one film. */
export const filmAddress = `//${IMAGE_HOST}/film.mp4`;

export type View = 'studio' | 'room' | 'close';
export type Mood = 'dawn' | 'forest' | 'ocean' | 'night' | 'festive' | 'paper';

export const goodsPicture = (drawing: DrawingName, finish: Finish, view: View = 'studio') =>
  address('goods', drawing, finish, view);

/** The goods with their outer measures in millimetres. */
export const measuresPicture = (drawing: DrawingName, finish: Finish, measures: number[]) =>
  address('measures', drawing, finish, measures.join('x'));

/** A page of the detail tab: the goods under a headline. */
export const featurePicture = (drawing: DrawingName, finish: Finish, title: string, line: string) =>
  address('feature', drawing, finish, title, line);

/** A banner for designed pages, as wide and high as asked. */
export const bannerPicture = (
  size: `${number}x${number}`,
  mood: Mood,
  drawing: DrawingName,
  finish: Finish,
  title: string,
  line: string,
) => address('banner', size, mood, drawing, finish, title, line);

/** A part of a picture grid, on a card of its own. */
export const tilePicture = (
  size: `${number}x${number}`,
  mood: Mood,
  drawing: DrawingName,
  finish: Finish,
  title: string,
  line: string,
) => address('tile', size, mood, drawing, finish, title, line);

/** A part of a picture grid that tells of a step; `icon` is one of the app's own. */
export const stepPicture = (icon: string, title: string, line: string) => address('step', icon, title, line);

/** A subject of articles; `icon` is one of the app's own. */
export const subjectPicture = (icon: string) => address('subject', icon);

/** A round icon; `tint` numbers the colours of its ground. */
export const entryPicture = (drawing: DrawingName, finish: Finish, tint: number) =>
  address('entry', drawing, finish, tint);

/** An icon with a name under it. */
export const shortcutPicture = (drawing: DrawingName, finish: Finish, tint: number, label: string) =>
  address('shortcut', drawing, finish, tint, label);

/** A coupon to tap. */
export const ticketPicture = (yuan: number, condition: string, scope: string) =>
  address('ticket', yuan, condition, scope);

/** The middle tab's sign. */
export const emblemPicture = (word: string) => address('emblem', word);

/** A calm ground for signs. */
export const backdropPicture = (size: `${number}x${number}`) => address('backdrop', size);

/** A whole kitchen; `showroom.ts` tells where its goods stand. */
export const showroomPicture = (title: string, line: string) => address('showroom', title, line);

/** Goods alone on nothing, as icons of categories and widgets. */
export const iconPicture = (drawing: DrawingName, finish: Finish = 'white') =>
  address('icon', drawing, finish);

export const avatarPicture = (seed: number) => address('avatar', seed);

export const brandPicture = (name: string) => address('brand', name);

/** The front of a shop, with its name over the door. */
export const storePicture = (name: string) => address('store', name);

/** A white card to write on. */
export const panelPicture = (size: `${number}x${number}`) => address('panel', size);

/** An issued invoice; its kind stands over it. */
export const invoicePicture = (kind: string, code: string, title: string, amount: string) =>
  address('invoice', kind, code, title, amount);

/** What an office certifies, each line as "what：value". */
export const certificatePicture = (title: string, ...lines: string[]) =>
  address('certificate', title, ...lines);

/** A code that a phone reads the text from. */
export const codePicture = (text: string) => address('code', text);

/** What was paid out for a month, as proof of it. */
export const receiptPicture = (month: string, name: string, amount: string) =>
  address('receipt', month, name, amount);

/** A part of the rules. */
export const rulePicture = (title: string, line: string) => address('rule', title, line);

/** All rules on one page, each as "what it is about：what it says". */
export const rulesPicture = (title: string, line: string, ...rules: string[]) =>
  address('rules', title, line, ...rules);
