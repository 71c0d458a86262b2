/*
 * Checks which cashier parameters come out of a return address, and that no address can claim a
 * successful payment by itself.
 */
import { paymentReturn } from './paymentReturn';

test.each([
  [
    { trade_status: 'TRADE_SUCCESS', total_fee: '0.01', body: '5' },
    { orderIds: ['5'], unproven: 'no-state' },
  ],
  [
    { trade_status: 'TRADE_CLOSED', total_fee: '12.5', body: '5' },
    { orderIds: ['5'], unproven: 'fail' },
  ],
  [
    { wechatpayh5: '1', orderIds: '[5,6]' },
    { orderIds: '[5,6]', unproven: 'no-state' },
  ],
  [
    { code: 'x', state: '{"orderIds":[5],"stage":1}' },
    { orderIds: [5], stage: 1, code: 'x' },
  ],
  [
    { code: 'x', state: 'nonsense' },
    { orderIds: [], code: 'x' },
  ],
  [
    { orderIds: '[5]', fee: '100' },
    { orderIds: '[5]', fee: '100' },
  ],
  [{ orderIds: '[5]', unproven: 'success' }, { orderIds: '[5]' }],
  [
    { code: 'x', state: '{"orderIds":[5],"unproven":"success"}' },
    { orderIds: [5], code: 'x' },
  ],
])('%j proves no payment', (address, params) => {
  // `toEqual` ignores keys that are undefined, so the rows leave out the cashier fields that an
  // address doesn't give.
  expect(paymentReturn(address)).toEqual(params);
});
