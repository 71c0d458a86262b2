import type { FastifyInstance } from 'fastify';

type Body = object | undefined;

/**
 * Somebody who uses the mall in a test: keeps the cookie and sends the token as the app does. Every call answers
 * with the status and the parsed body.
 */
export async function createTestClient(backend: FastifyInstance, mobile?: string) {
  let cookie = '';
  let token = '';

  const ask = async (method: 'GET' | 'POST' | 'PUT' | 'DELETE', url: string, payload?: Body | string) => {
    const isForm = typeof payload === 'string';
    const response = await backend.inject({
      method,
      url,
      payload,
      headers: {
        cookie,
        'x-csrf-token': token,
        'x-requested-with': 'XMLHttpRequest',
        ...(isForm && { 'content-type': 'application/x-www-form-urlencoded' }),
      },
    });
    cookie = String(response.headers['set-cookie'] ?? cookie).split(';')[0];
    return { status: response.statusCode, body: response.body && JSON.parse(response.body) };
  };

  const client = {
    /** The session's cookie, for a browser or a device that goes on in this person's name. */
    cookie: () => cookie,
    get: (url: string) => ask('GET', url),
    post: (url: string, body?: Body) => ask('POST', url, body),
    put: (url: string, body?: Body) => ask('PUT', url, body),
    delete: (url: string) => ask('DELETE', url),
    /** Sent as a form, as the app sends its changes of the cart. */
    form: (url: string, body: Record<string, string | number>) =>
      ask(
        'POST',
        url,
        new URLSearchParams(Object.entries(body).map(([key, value]) => [key, String(value)])).toString(),
      ),
  };
  token = (await client.get('/api/user/hasLogin?type=checkUserIsLogin')).body._csrf;
  if (!mobile) return client;
  const login = await client.post('/api/user/quick/login', { mobile, code: '123456' });
  if (login.status !== 200) throw new Error(`${mobile} can't log in: ${login.body.message}`);
  return client;
}
