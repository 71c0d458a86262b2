import type { Mall } from '../scripts/browser/openMall';
import { expect } from './journey';

/** What happens outside the app; `mall/play.ts` names it. */
export async function play({ server }: Mall, name: string, payload: object) {
  const answer = await server.inject({ method: 'POST', url: `/_mall/play/${name}`, payload });
  expect(answer.statusCode, answer.body).toBe(200);
}
