import type { Fault } from 'backend/control';
import { faultOf } from 'backend/faultOf';
import { holdAnswer } from 'backend/holdAnswer';
import { createMall } from 'backend/server';
import { buildForBrowser, type Edition } from '../build';
import { createStartedClock } from '../clockStart';

/** A mall of one's own on a free port; it serves the browser build of the sources as they are, or `appDir`. */
export async function openMall({ appDir, edition }: { appDir?: string; edition?: Edition } = {}) {
  const server = createMall({
    appDir: appDir ?? (await buildForBrowser(edition)),
    machine: createStartedClock(),
  });
  const address = await server.listen({ port: 0, host: '127.0.0.1' });
  return {
    address,
    server,
    /** 'GET /api/cart 500': see `faultOf`. */
    addFault: (line: string) => void server.state.faults.push(faultOf(line)),
    /** See `holdAnswer`. */
    hold: (call: string, fault?: Partial<Fault>) => holdAnswer(server.state, call, fault),
    close: () => server.close(),
  };
}

export type Mall = Awaited<ReturnType<typeof openMall>>;
