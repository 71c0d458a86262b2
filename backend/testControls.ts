import { parse } from 'node:querystring';
import type { FastifyInstance, FastifyReply } from 'fastify';
import { HttpError } from './httpError';
import { anything, integer, nonEmptyText, optional, parseFields, text } from './parseFields';
import { type ResponseVariant, toResponseVariant } from './responseVariants';
import { isApiPath } from './serveWebApp';
import type { BackendState } from './state';

/**
 * A request that the backend has received. `GET /_backend/requests` lists them, so that tests can check what the app
 * has sent.
 */
export interface RecordedRequest {
  method: string;
  path: string;
  query: unknown;
  headers: Record<string, unknown>;
  body: unknown;
  /** Undefined until the response has been sent. */
  status?: number;
}

/** Makes matching requests fail, wait or return something else. `*` in `path` matches any text. */
export interface Fault {
  method?: string;
  path: string;
  status?: number;
  body?: unknown;
  delay?: number;
  /** Holds back the response until this promise resolves. */
  heldUntil?: Promise<void>;
  /**
   * With `heldUntil`: executes the request immediately, and holds back only its response. By default the request is
   * executed after the wait.
   */
  isHandledBeforeDelay?: boolean;
  times?: number;
  /** Returns the regular response in another valid form. */
  variant?: ResponseVariant;
  /** Executes the request, but responds with a 504, as if a gateway had timed out. */
  isResponseLost?: boolean;
}

declare module 'fastify' {
  interface FastifyRequest {
    fault?: Fault;
  }
}

const escapeRegExp = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

const matchesPath = (pattern: string, path: string) =>
  new RegExp(`^${pattern.split('*').map(escapeRegExp).join('.*')}$`).test(path);

function consumeFault(state: BackendState, method: string, path: string): Fault | undefined {
  const fault = state.faults.find(
    (one) => (one.method ?? method).toUpperCase() === method && matchesPath(one.path, path),
  );
  if (fault?.times !== undefined && --fault.times <= 0) state.faults.splice(state.faults.indexOf(fault), 1);
  return fault;
}

async function applyFault(fault: Fault, reply: FastifyReply) {
  const { status, body, delay } = fault;
  if (!fault.isHandledBeforeDelay) await fault.heldUntil;
  if (delay) await new Promise((resolve) => setTimeout(resolve, delay).unref());
  if (status === undefined && body === undefined) return undefined;
  return reply
    .code(status ?? 200)
    .send(body ?? (status && status >= 400 ? { message: '服务繁忙，请稍后重试', status } : ''));
}

/**
 * Endpoints that control the backend in tests: `/reset`, `/faults`, `/clock` and `/requests`, all below `/_backend`.
 */
export function registerTestControls(app: FastifyInstance, reset: () => void) {
  app.addHook('preHandler', async (request, reply) => {
    const { method, headers, body } = request;
    const [path, search] = request.originalUrl.split('?');
    if (isApiPath(path)) {
      const recorded: RecordedRequest = { method, path, query: parse(search), headers, body };
      app.state.recordedRequests.push(recorded);
      reply.raw.once('finish', () => {
        recorded.status = reply.statusCode;
      });
    } else if (!path.startsWith('/img/')) return undefined;
    const fault = consumeFault(app.state, method, path);
    request.fault = fault;
    return fault && applyFault(fault, reply);
  });
  app.addHook('onSend', async ({ fault, method, routeOptions }, reply, response) => {
    if (fault?.isHandledBeforeDelay) await fault.heldUntil;
    if (fault?.isResponseLost) {
      reply.code(504);
      return '{"message":"Gateway Timeout"}';
    }
    return fault?.variant && typeof response === 'string' && reply.statusCode < 300
      ? toResponseVariant(fault.variant, response, `${method} ${routeOptions.url}`)
      : response;
  });

  app.post('/_backend/reset', () => {
    reset();
    return true;
  });
  app.post('/_backend/faults', (request) => {
    app.state.faults.push(
      parseFields(request.body, {
        method: optional(text),
        path: nonEmptyText,
        status: optional(integer),
        body: anything,
        delay: optional(integer),
        times: optional(integer),
      }),
    );
    return true;
  });
  app.post('/_backend/clock', (request) => {
    const { pass } = parseFields(request.body, { pass: integer });
    if (pass < 0) throw new HttpError(400, '"pass" is negative, but the clock can only be moved forward');
    app.state.passTime(pass);
    return app.state.now();
  });
  app.get('/_backend/requests', () => app.state.recordedRequests);
}
