import { holdResponse } from 'backend/holdResponse';
import { parseFault } from 'backend/parseFault';
import { createBackend } from 'backend/server';
import type { Fault } from 'backend/testControls';
import { buildForBrowser, type Edition } from '../build';
import { createRunningClock } from '../clockStart';

/**
 * Starts a local backend on a free port. It serves the browser build in `appDir`, which by default is built from the
 * current source code.
 */
export async function startBackend({ appDir, edition }: { appDir?: string; edition?: Edition } = {}) {
  const server = createBackend({
    appDir: appDir ?? (await buildForBrowser(edition)),
    machine: createRunningClock(),
  });
  const url = await server.listen({ port: 0, host: '127.0.0.1' });
  return {
    url,
    server,
    /** Makes requests fail, for example `GET /api/cart 500`. See `backend/parseFault.ts`. */
    addFault: (line: string) => void server.state.faults.push(parseFault(line)),
    /** Holds back a response until the test releases it. See `backend/holdResponse.ts`. */
    holdResponse: (call: string, fault?: Partial<Fault>) => holdResponse(server.state, call, fault),
    close: () => server.close(),
  };
}

export type RunningBackend = Awaited<ReturnType<typeof startBackend>>;
