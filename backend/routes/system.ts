/*
 * Serves the server's clock, selected configuration values and an acquisition call that is
 * answered with an empty text.
 */
import type { FastifyInstance } from 'fastify';
import { nonEmptyText, optional, parseFields, text } from '../parseFields';

export function systemRoutes(app: FastifyInstance) {
  app.get('/api/system/time-millis', () => app.state.now());

  app.get('/api/app/config', (request) => {
    const { keys } = parseFields(request.query, { keys: nonEmptyText });
    // Unknown keys are left out instead of failing: "a,b" with only `a` configured returns just
    // `a`.
    const existing = keys.split(',').filter((key) => key in app.state.configuration);
    return Object.fromEntries(existing.map((key) => [key, { value: app.state.configuration[key] }]));
  });

  app.get('/api/cohesive/system/data/acquisition/acquire', (request) => {
    parseFields(request.query, { deviceId: text, currentVersion: optional(text) });
    return '';
  });
}
