import type { RunningBackend } from '../scripts/browser/startBackend';
import { expect } from './fixtures';

/**
 * Simulates an event outside the app, such as a delivery. `backend/simulatedEvents.ts` lists the events and their
 * fields.
 */
export async function simulateEvent({ server }: RunningBackend, name: string, payload: object) {
  const response = await server.inject({ method: 'POST', url: `/_backend/events/${name}`, payload });
  expect(response.statusCode, response.body).toBe(200);
}
