import type { Mall } from '../scripts/browser/openMall';
import { expect } from './journey';

/** Something happens outside the app: see `backend/play.ts`. */
export async function play({ server }: Mall, name: string, payload: object) {
  const answer = await server.inject({ method: 'POST', url: `/_mall/play/${name}`, payload });
  expect(answer.statusCode, answer.body).toBe(200);
}
