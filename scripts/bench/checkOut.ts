import { type Benchmark, formatMs, median } from './Bench';

const SHOPPER = '13800000001';
const ORDERS = 7;

/**
 * Runs in the page. Taps the cart's button and returns how long it took until the checkout was shown, without the time
 * spent waiting for the server.
 */
async function tapAndWatch() {
  const find = (text: string) =>
    document.evaluate(`//*[text()="${text}"]`, document, null, XPathResult.FIRST_ORDERED_NODE_TYPE)
      .singleNodeValue as HTMLElement | null;
  const tapped = performance.now();
  find('去结算')?.click();
  while (!find('提交订单')) {
    if (performance.now() > tapped + 10_000) throw new Error("The checkout didn't open");
    await new Promise(requestAnimationFrame);
  }
  const shown = performance.now();
  const requests = (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
    .filter(({ name, startTime }) => name.includes('/api/') && startTime >= tapped && startTime < shown)
    .sort((one, other) => one.startTime - other.startTime);
  let waited = 0;
  let countedUntil = tapped;
  for (const { startTime, responseEnd } of requests) {
    const until = Math.min(responseEnd || shown, shown);
    waited += Math.max(0, until - Math.max(startTime, countedUntil));
    countedUntil = Math.max(countedUntil, until);
  }
  return shown - tapped - waited;
}

export const checkOut: Benchmark = {
  name: 'The checkout: from the tap on 去结算 until it is visible, without waiting for the server',
  target: 'within 200 ms',
  async measure(bench) {
    const { app } = await bench.startApp(SHOPPER);
    await app.open('ItemCart');
    const durations: number[] = [];
    while (durations.length < ORDERS) {
      await app.tap('全选');
      durations.push(await app.frame.evaluate(tapAndWatch));
      await app.settled();
      await app.back();
      await app.tap('确定离开');
    }
    await app.page.context().close();
    return `${formatMs(median(durations))}, the first ${formatMs(durations[0])}`;
  },
};
