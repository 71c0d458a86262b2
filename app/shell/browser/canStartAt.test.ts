import type { RouteName } from 'app/pages/index';
import { openTestApp } from 'app/testing/testApp';
import { canStartAt } from './canStartAt';

const SHOPPER = '13800000001';
const EMPLOYEE = '13800000002';
const REPORTER = '13800000007';

test.each<{ who: string; as?: string; open: RouteName[] }>([
  { who: 'a guest', open: ['Item', 'OrderList'] },
  { who: 'a shopper', as: SHOPPER, open: ['Item', 'OrderList'] },
  { who: 'an employee', as: EMPLOYEE, open: ['Item', 'OrderList', 'FullBusiness'] },
  {
    who: 'an employee with access to reports',
    as: REPORTER,
    open: ['Item', 'OrderList', 'FullBusiness', 'DataCenter'],
  },
])('$who can open $open from a link', async ({ as, open }) => {
  const { store } = await openTestApp({ as });
  const routeNames: RouteName[] = ['Item', 'OrderList', 'FullBusiness', 'DataCenter'];
  const results = await Promise.all(routeNames.map((name) => canStartAt(name, false, store)));
  expect(routeNames.filter((_, index) => results[index])).toEqual(open);
});
