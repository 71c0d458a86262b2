import Fastify, { type FastifyInstance } from 'fastify';
import { accountCalls } from './calls/account';
import { loginCalls } from './calls/login';
import { systemCalls } from './calls/system';
import { control } from './control';
import { Refusal } from './refusal';
import { demandToken } from './session';
import { passToBundler, serveBuild, unknown } from './site';
import { createState, type MallState } from './state';

declare module 'fastify' {
  interface FastifyInstance {
    readonly state: MallState;
  }
}

const FAMILIES = [systemCalls, loginCalls, accountCalls];

/** While a partner shop is current, the app asks under the same path + "/o2o". */
const withoutShopSuffix = (url = '/') => url.replace(/^(\/(?:wechat\/)?api\/[^?]*)\/o2o(?=\?|$)/, '$1');

export function createMall({ appDir, bundler }: { appDir?: string; bundler?: string } = {}): FastifyInstance {
  const app = Fastify({
    rewriteUrl: (request) => withoutShopSuffix(request.url),
    bodyLimit: 50 * 1024 * 1024,
    forceCloseConnections: true,
  });
  let state = createState();
  app.decorate('state', { getter: () => state });

  readBodies(app);
  app.setErrorHandler((error, _request, reply) => {
    const status =
      error instanceof Refusal ? error.status : ((error as { statusCode?: number }).statusCode ?? 500);
    if (status >= 500) console.error(error);
    return reply.code(status).send({ message: (error as Error).message, status });
  });
  app.setNotFoundHandler(appDir && !bundler ? serveBuild(appDir) : unknown);

  control(app, (fresh) => {
    state = fresh;
  });
  demandToken(app);
  for (const family of FAMILIES) family(app);

  if (bundler) passToBundler(app, bundler);
  return app;
}

function readBodies(app: FastifyInstance) {
  app.removeAllContentTypeParsers();
  app.addContentTypeParser(
    'application/json',
    { parseAs: 'string' },
    async (_request: unknown, body: string) => {
      if (!body) return undefined;
      try {
        return JSON.parse(body);
      } catch {
        throw new Refusal(400, 'the body is not JSON');
      }
    },
  );
  app.addContentTypeParser(
    'application/x-www-form-urlencoded',
    { parseAs: 'string' },
    async (_request: unknown, body: string) => Object.fromEntries(new URLSearchParams(body)),
  );
  app.addContentTypeParser('*', { parseAs: 'buffer' }, async (_request: unknown, body: Buffer) => body);
}
