import type { FastifyInstance } from 'fastify';

type Body = object | undefined;

/**
 * Creates an API client for tests, logged in with `mobile`, or a guest if it is omitted. It keeps the session cookie
 * and sends the CSRF token, as the app does. Requests resolve to the status and the parsed body, even for error
 * responses.
 */
export async function createTestClient(backend: FastifyInstance, mobile?: string) {
  let cookie = '';
  let token = '';

  const request = async (method: 'GET' | 'POST' | 'PUT' | 'DELETE', url: string, payload?: Body | string) => {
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
    /** The session cookie, to continue this session in a browser or on a simulated phone. */
    cookie: () => cookie,
    get: (url: string) => request('GET', url),
    post: (url: string, body?: Body) => request('POST', url, body),
    put: (url: string, body?: Body) => request('PUT', url, body),
    delete: (url: string) => request('DELETE', url),
    /** Sends the body URL-encoded, as the app does for changes of the cart. */
    form: (url: string, body: Record<string, string | number>) =>
      request(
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
