import type { FastifyInstance, InjectOptions } from 'fastify';

/** Creates a `fetch` that sends requests to a local backend in the same process. Requests to any other host fail. */
export function createBackendFetch(server: FastifyInstance, cookie = ''): typeof fetch {
  let session = cookie;
  return async (url, { method = 'GET', headers = {}, body, credentials } = {}) => {
    const { origin, pathname, search } = new URL(String(url));
    if (origin !== process.env.EXPO_PUBLIC_BACKEND_URL) throw new TypeError('Network request failed');
    const sentCookie = credentials === 'omit' ? '' : session;
    const response = await server.inject({
      method: method as InjectOptions['method'],
      url: pathname + search,
      headers: { ...(headers as Record<string, string>), cookie: sentCookie },
      payload: body as InjectOptions['payload'],
    });
    const [sessionCookie] = [response.headers['set-cookie'] ?? []].flat();
    if (sessionCookie) session = sessionCookie.split(';')[0];
    return {
      status: response.statusCode,
      headers: new Headers(),
      text: async () => response.body,
    } as Response;
  };
}
