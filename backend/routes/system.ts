import type { FastifyInstance } from 'fastify';
import { fields, nonEmptyText, optional, text } from '../fields';

export function systemCalls(app: FastifyInstance) {
  app.get('/api/system/time-millis', () => app.state.now());

  app.get('/api/app/config', (request) => {
    const { keys } = fields(request.query, { keys: nonEmptyText });
    const known = keys.split(',').filter((key) => key in app.state.configuration);
    return Object.fromEntries(known.map((key) => [key, { value: app.state.configuration[key] }]));
  });

  app.get('/api/cohesive/system/data/acquisition/acquire', (request) => {
    fields(request.query, { deviceId: text, currentVersion: optional(text) });
    return '';
  });
}
