/** @jest-environment node */
import type { CommissionStatistics, MemberReward, ShareOrder } from 'app/domain/commission';
import { createTestClient } from './createTestClient';
import { createBackend } from './server';

/**
 * The order matters: `index + 1` is sent as `filterType`, so `commission` is compared with list 1,
 * `lastMonthCommission` with list 2 and `waitCommission` with list 3.
 */
const SALES = ['commission', 'lastMonthCommission', 'waitCommission'] as const;
/**
 * Needs the same order as `SALES`, because the rewards lists are also selected by `index + 1`.
 */
const REWARDS = ['recommendCommission', 'lastMonthRecommendCommission', 'waitRecommendCommission'] as const;

// After the mobile number come the paths of the order list and of the statistics, then the prefix
// of the rewards list. The prefix differs for a promoter, the first two paths for a partner shop.
test.each([
  ['an employee', '13800000002', '/share/orders', '/share/orders/statistics', '/share'],
  ['a promoter', '13800000004', '/share/orders', '/share/orders/statistics', '/retailer/share'],
  ['a partner shop', '13800000005', '/share/o2o/orders', '/share/o2o/statistics', '/share'],
])(
  'the commission statistics of %s are the sums of the lists that they open',
  async (_, mobile, orders, statistics, rewards) => {
    const backend = createBackend();
    const seller = await createTestClient(backend, mobile);
    const get = async (path: string) => (await seller.get(`/api/quorvel${path}`)).body;
    // Adds up a single page, so a list has to fit into 999 rows. Rows without a commission count
    // as 0.
    const sumOf = async (path: string, filterType: number) => {
      const { data } = await get(`${path}?pageNo=1&pageSize=999&filterType=${filterType}`);
      return data.reduce((sum: number, { commission = 0 }: ShareOrder | MemberReward) => sum + commission, 0);
    };
    const figures: CommissionStatistics = await get(statistics);
    // Keeps the comparisons below from passing merely because both sides are 0.
    expect(figures.lastMonthCommission).toBeGreaterThan(0);
    for (const [index, name] of SALES.entries()) expect(await sumOf(orders, index + 1)).toBe(figures[name]);
    for (const [index, name] of REWARDS.entries())
      expect(await sumOf(`${rewards}/seller/settles/paging`, index + 1)).toBe(figures[name]);
  },
);

test('the remaining and the refunded commission of an order add up to the original one', async () => {
  const backend = createBackend();
  const employee = await createTestClient(backend, '13800000002');
  const rows = async (path: string): Promise<ShareOrder[]> =>
    (await employee.get(`/api/quorvel/share/${path}?pageNo=1&pageSize=999`)).body.data;
  const refunds = await rows('refunds');
  // With an empty list the loop below would check nothing and the test would still pass.
  expect(refunds.length).toBeGreaterThan(2);
  for (const { orderId, commission = 0, refundFee = 0 } of refunds) {
    const order = (await rows(`orders`)).find((one) => one.orderId === orderId);
    // The expected amount uses the rate of the first line only. If the order isn't found, `line`
    // is undefined and reading its rate fails the test.
    const [line] = order?.skuOrders ?? [];
    // A rate of 10,000 is 100%, and fractions are dropped: a fee of 19,999 at a rate of 500 gives
    // 999.95, so 999.
    const first = Math.floor(((order?.fee ?? 0) * (line.commissionRate ?? 0)) / 10_000);
    expect((order?.commission ?? 0) + commission).toBe(first);
    expect(refundFee).toBeLessThanOrEqual(order?.fee ?? 0);
  }
});

test.each([
  ['an employee', '13800000003', 'commission/paging'],
  ['a promoter of an employee', '13800000004', 'commission/push/paging'],
  ['a promoter of a partner shop', '13800000014', 'commission/push/paging'],
])('the item screen promises %s the same commission as the product list', async (_, mobile, productList) => {
  const seller = await createTestClient(createBackend(), mobile);
  const get = async (path: string) => (await seller.get(`/api/quorvel/${path}`)).body;
  const [{ itemId, commission, commissionRate }] = (await get(`${productList}?pageNo=1&pageSize=1`)).data;
  const { commissionInfos } = await get(`item/${itemId}/full-promotion?channel=4`);
  // `toMatchObject` also compares the length of arrays, so a second entry in `commissionInfos`
  // would fail the test.
  expect(commissionInfos).toMatchObject([{ commission, commissionRate }]);
});
