import type { FastifyInstance, InjectOptions } from 'fastify';

/** The device's `fetch` with a mall in place of the network; nothing else answers. */
export function mallFetch(server: FastifyInstance, cookie = ''): typeof fetch {
  let session = cookie;
  return async (address, { method = 'GET', headers = {}, body, credentials } = {}) => {
    const { origin, pathname, search } = new URL(String(address));
    if (origin !== process.env.EXPO_PUBLIC_MALL) throw new TypeError('Network request failed');
    const sent = credentials === 'omit' ? '' : session;
    const answer = await server.inject({
      method: method as InjectOptions['method'],
      url: pathname + search,
      headers: { ...(headers as Record<string, string>), cookie: sent },
      payload: body as InjectOptions['payload'],
    });
    const [given] = [answer.headers['set-cookie'] ?? []].flat();
    if (given) session = given.split(';')[0];
    return { status: answer.statusCode, headers: new Headers(), text: async () => answer.body } as Response;
  };
}
