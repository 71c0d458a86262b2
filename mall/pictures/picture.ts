import { Refusal } from '../refusal';
import { DRAWINGS, type DrawingName } from './drawings';
import { FINISHES, type Finish } from './paint';
import { studio } from './scene';

/** Draws `goods/crossDoor/white/studio.svg` and its like. */
export function drawPicture(path: string): string {
  const [, name = '', finish = ''] = path.replace(/\.svg.*$/, '').split('/');
  if (!(name in DRAWINGS)) throw new Refusal(404, `nobody draws ${path}`);
  return studio(name as DrawingName, (finish in FINISHES ? finish : 'white') as Finish);
}
