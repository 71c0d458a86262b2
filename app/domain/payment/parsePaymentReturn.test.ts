/*
 * Runs the URL params of various redirects through `parsePaymentReturn` and compares the resulting
 * cashier params, then feeds it a state built by `encodeWechatState` to check that both agree on
 * the format.
 */
import { parsePaymentReturn } from './parsePaymentReturn';
import { encodeWechatState } from './wechatState';

test.each([
  [
    { trade_status: 'TRADE_SUCCESS', total_fee: '0.01', body: '5' },
    { orderIds: ['5'], claimedResult: 'no-state' },
  ],
  [
    { trade_status: 'TRADE_CLOSED', total_fee: '12.5', body: '5' },
    { orderIds: ['5'], claimedResult: 'fail' },
  ],
  [
    { wechatpayh5: '1', orderIds: '[5,6]' },
    { orderIds: '[5,6]', claimedResult: 'no-state' },
  ],
  [
    { code: 'x', state: '{"orderIds":[5],"stage":1}' },
    { orderIds: [5], stage: 1, code: 'x' },
  ],
  [
    { code: 'x', state: '5o6' },
    { orderIds: ['5', '6'], code: 'x' },
  ],
  [
    { code: 'x', state: 'nonsense' },
    { orderIds: [], code: 'x' },
  ],
  [
    { orderIds: '[5]', fee: '100' },
    { orderIds: '[5]', fee: '100' },
  ],
  [{ orderIds: '[5]', claimedResult: 'success' }, { orderIds: '[5]' }],
  [
    { code: 'x', state: '{"orderIds":[5],"claimedResult":"success"}' },
    { orderIds: [5], code: 'x' },
  ],
])('parsePaymentReturn(%j) returns %j, and never reports success', (urlParams, params) => {
  // `toEqual` ignores keys that are undefined, so a row can leave out the fee, stage and other
  // params that `pickCashierParams` returns without a value.
  expect(parsePaymentReturn(urlParams)).toEqual(params);
});

test('encodeWechatState fits as many complete order IDs as possible into 128 letters and digits', () => {
  const ids = Array.from({ length: 30 }, (_, index) => 800200 + index);
  const state = encodeWechatState(ids);
  expect(state).toMatch(/^[a-z\d]{1,128}$/);
  // 18 IDs of six digits with 17 separators take 125 characters; a 19th would need 132. They come
  // back as strings because decoding matches digits in the text.
  expect(parsePaymentReturn({ code: 'x', state }).orderIds).toEqual(ids.slice(0, 18).map(String));
});
