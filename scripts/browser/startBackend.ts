import { holdResponse } from 'backend/holdResponse';
import { parseFault } from 'backend/parseFault';
import { createBackend } from 'backend/server';
import type { Fault } from 'backend/testControls';
import { buildForBrowser, type Edition } from '../build';
import { createStartedClock } from '../clockStart';

/** A mall of one's own on a free port; it serves the browser build of the sources as they are, or `appDir`. */
export async function startBackend({ appDir, edition }: { appDir?: string; edition?: Edition } = {}) {
  const server = createBackend({
    appDir: appDir ?? (await buildForBrowser(edition)),
    machine: createStartedClock(),
  });
  const url = await server.listen({ port: 0, host: '127.0.0.1' });
  return {
    address: url,
    server,
    /** 'GET /api/cart 500': see `parseFault`. */
    addFault: (line: string) => void server.state.faults.push(parseFault(line)),
    /** See `holdResponse`. */
    holdResponse: (call: string, fault?: Partial<Fault>) => holdResponse(server.state, call, fault),
    close: () => server.close(),
  };
}

export type RunningBackend = Awaited<ReturnType<typeof startBackend>>;
