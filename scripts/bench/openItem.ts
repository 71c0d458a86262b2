import { type Benchmark, formatMs, median } from './Bench';

const ITEMS = 9;

export const openItem: Benchmark = {
  name: "An item: from the server's response until its name is visible",
  target: 'within 200 ms',
  async measure(bench) {
    const { app } = await bench.startApp();
    const goods = [...bench.backend.server.state.catalog.values()].filter(({ item }) => item.status === 1);
    const durations: number[] = [];
    for (const { item } of goods.slice(0, ITEMS)) {
      durations.push(
        await app.frame.evaluate(
          async ([itemId, name]) => {
            void window.app.open('Item', { itemId: Number(itemId) });
            const isDrawn = () =>
              document.evaluate(`//*[contains(text(), "${name}")]`, document, null, 3).booleanValue;
            while (!isDrawn()) await new Promise(requestAnimationFrame);
            const drawn = performance.now();
            const responses = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
            const response = responses.findLast(({ name: url }) => url.includes(`/item/${itemId}/for-view`));
            return drawn - (response?.responseEnd ?? 0);
          },
          [item.id, item.name] as const,
        ),
      );
      await app.settled();
      await app.back();
    }
    await app.page.context().close();
    return `${formatMs(median(durations))}, the first ${formatMs(durations[0])}`;
  },
};
