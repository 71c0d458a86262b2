import type { RunningBackend } from '../scripts/browser/startBackend';
import { expect } from './fixtures';

/** Something happens outside the app: see `backend/simulatedEvents.ts`. */
export async function simulateEvent({ server }: RunningBackend, name: string, payload: object) {
  const response = await server.inject({ method: 'POST', url: `/_mall/play/${name}`, payload });
  expect(response.statusCode, response.body).toBe(200);
}
