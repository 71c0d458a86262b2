import type { CDPSession } from '@playwright/test';
import type { AppPage } from '../browser/AppPage';
import type { Benchmark } from './Bench';

const SCREENS = 60;
/**
 * How many items to open before the first measurement. By then the browser has compiled the code, so that further
 * growth is a leak in the app.
 */
const WARM_UP = 20;

async function openAndClose(app: AppPage, itemIds: number[]) {
  for (const itemId of itemIds) {
    await app.open('Item', { itemId });
    await app.back();
  }
}

async function getHeapSize(tools: CDPSession) {
  await tools.send('HeapProfiler.collectGarbage');
  return (await tools.send('Runtime.getHeapUsage')).usedSize / 2 ** 20;
}

export const heap: Benchmark = {
  name: `Memory after opening and closing ${SCREENS} screens`,
  target: 'at most 10 % more than before',
  async measure(bench) {
    const { app, tools } = await bench.startApp();
    const itemIds = [...bench.backend.server.state.catalog.keys()];
    await openAndClose(app, itemIds.slice(0, WARM_UP));
    const before = await getHeapSize(tools);
    await openAndClose(app, itemIds.slice(WARM_UP, WARM_UP + SCREENS));
    const after = await getHeapSize(tools);
    await app.page.context().close();
    const growth = Math.round((after / before - 1) * 100);
    return `${before.toFixed(1)} MB before, ${after.toFixed(1)} MB after (${growth > 0 ? '+' : ''}${growth} %)`;
  },
};
