/*
 * Checks the deposit text of a presale line, including promotion params that can't be parsed.
 */
import type { RichSku } from 'app/domain/checkout';
import { formatDepositValue } from './presaleTexts';

const discounts = '[{"reduceFee":50}]';

test.each([
  [
    'shows the presale discount separately',
    { skusWithDiscount: discounts, skusWithDepositInfo: '[]' },
    '(定金可抵¥2.00,预售优惠¥1.00)',
  ],
  ['shows only the deposit if there is no discount', { skusWithDiscount: discounts }, '(定金可抵¥3.00)'],
  [
    'ignores promotions with invalid JSON',
    { skusWithDiscount: '{', skusWithDepositInfo: '[' },
    '(定金可抵¥3.00)',
  ],
])('formatDepositValue %s', (_, behaviorParams, text) => {
  const line = { depositFee: 100, discount: 200, quantity: 2, skuPromotions: [{ behaviorParams }] };
  expect(formatDepositValue(line as unknown as RichSku)).toBe(text);
});
