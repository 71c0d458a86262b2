import { type Benchmark, formatMs, median } from './Bench';

const RUNS = 9;
const SHOPPER = '13800000001';

export const openOrders: Benchmark = {
  name: 'The order list: from the tap on 全部订单 until the first order is visible',
  target: 'within half a second',
  async measure(bench) {
    const { app } = await bench.startApp(SHOPPER);
    const durations: number[] = [];
    while (durations.length < RUNS) {
      await app.open('Me');
      durations.push(
        await app.frame.evaluate(async () => {
          const find = (path: string) =>
            document.evaluate(path, document, null, XPathResult.FIRST_ORDERED_NODE_TYPE).singleNodeValue;
          const button = find('//*[text()="全部订单"]') as HTMLElement;
          const tapped = performance.now();
          button.click();
          while (!find('//*[contains(text(), "总价")]')) await new Promise(requestAnimationFrame);
          return performance.now() - tapped;
        }),
      );
      await app.settled();
      await app.back();
    }
    await app.page.context().close();
    return `${formatMs(median(durations))}, the first ${formatMs(durations[0])}`;
  },
};
