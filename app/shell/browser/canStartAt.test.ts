import type { RouteName } from 'app/pages/index';
import { openTestApp } from 'app/testing/testApp';
import { canStartAt } from './canStartAt';

const SHOPPER = '13800000001';
const EMPLOYEE = '13800000002';
const REPORTER = '13800000007';

test.each<[string | undefined, RouteName[]]>([
  [undefined, ['Item', 'OrderList']],
  [SHOPPER, ['Item', 'OrderList']],
  [EMPLOYEE, ['Item', 'OrderList', 'FullBusiness']],
  [REPORTER, ['Item', 'OrderList', 'FullBusiness', 'DataCenter']],
])('%s may begin a visit at %j', async (as, open) => {
  const { store } = await openTestApp({ as });
  const asked: RouteName[] = ['Item', 'OrderList', 'FullBusiness', 'DataCenter'];
  const answers = await Promise.all(asked.map((name) => canStartAt(name, false, store)));
  expect(asked.filter((_, index) => answers[index])).toEqual(open);
});
