import { parse } from 'node:querystring';
import type { FastifyInstance, FastifyReply } from 'fastify';
import { HttpError } from './httpError';
import { anything, integer, nonEmptyText, optional, parseFields, text } from './parseFields';
import { type ResponseVariant, toResponseVariant } from './responseVariants';
import { isApiPath } from './serveWebApp';
import type { BackendState } from './state';

/** One call as it arrived, for tests and for finding wrong requests. */
export interface RecordedRequest {
  method: string;
  path: string;
  query: unknown;
  headers: Record<string, unknown>;
  body: unknown;
  /** Set when the answer is out. */
  status?: number;
}

/** Makes matching calls fail, hang or answer nonsense. In `path`, * stands for any text. */
export interface Fault {
  method?: string;
  path: string;
  status?: number;
  body?: unknown;
  delay?: number;
  /** Nothing is answered before. */
  heldUntil?: Promise<void>;
  /** What is answered then was read at once. */
  isHandledBeforeDelay?: boolean;
  times?: number;
  /** The right answer, in another form. */
  variant?: ResponseVariant;
  /** The call does its work, and a gateway that gave up answers in its place. */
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

/** `/_mall/...`: reset, faults and the list of what was asked. */
export function registerTestControls(app: FastifyInstance, reset: () => void) {
  app.addHook('preHandler', async (request, reply) => {
    const { method, headers, body } = request;
    const [path, search] = request.originalUrl.split('?');
    if (isApiPath(path)) {
      const asked: RecordedRequest = { method, path, query: parse(search), headers, body };
      app.state.recordedRequests.push(asked);
      reply.raw.once('finish', () => {
        asked.status = reply.statusCode;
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

  app.post('/_mall/reset', () => {
    reset();
    return true;
  });
  app.post('/_mall/faults', (request) => {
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
  app.post('/_mall/clock', (request) => {
    const { pass } = parseFields(request.body, { pass: integer });
    if (pass < 0) throw new HttpError(400, 'time only goes forward');
    app.state.passTime(pass);
    return app.state.now();
  });
  app.get('/_mall/requests', () => app.state.recordedRequests);
}
