import { Csrf } from 'app/core/globals';

/** The session under which a request was sent. Only `loginStatus.ts` reads it. */
export interface RequestSession {
  user?: object;
  refreshCount?: number;
}

interface SessionHandlers {
  /** Fetches a new CSRF token. Resolves to false if the token is unchanged or the user has changed. */
  refreshCsrfToken: () => Promise<boolean>;
  /** Called before each request. Refreshes the session if it may have expired. */
  prepareSession: () => Promise<RequestSession>;
  /** Called after a 401. Resolves to whether the request should be sent again. */
  recoverSession: (session: RequestSession) => Promise<boolean>;
}

let sessionHandlers: SessionHandlers = {
  refreshCsrfToken: async () => false,
  prepareSession: async () => ({}),
  recoverSession: async () => false,
};

/**
 * Called by `app/session.ts`. We can't import `loginStatus.ts` here, because it sends requests itself (import cycle).
 */
export const setSessionHandlers = (handlers: SessionHandlers) => {
  sessionHandlers = handlers;
};

/**
 * Sends a request. If the server rejects it because the session or the CSRF token has expired, refreshes that and sends
 * the request once more. If there is no CSRF token yet, a write fetches one first.
 */
export async function sendWithReauth<Result extends { status: number }>(
  send: () => Promise<Result>,
  isWrite: boolean,
): Promise<Result> {
  const { refreshCsrfToken, prepareSession, recoverSession } = sessionHandlers;
  if (isWrite && !Csrf.get()) await refreshCsrfToken();
  const session = await prepareSession();
  const response = await send();
  const shouldRetry =
    response.status === 401
      ? await recoverSession(session)
      : response.status === 403 && isWrite && (await refreshCsrfToken().catch(() => false));
  return shouldRetry ? send() : response;
}
