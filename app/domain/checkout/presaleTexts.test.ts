import type { RichSku } from 'app/domain/checkout';
import { formatDepositValue } from './presaleTexts';

const discounts = '[{"reduceFee":50}]';

test.each([
  [
    'a presale that is cheaper too',
    { skusWithDiscount: discounts, skusWithDepositInfo: '[]' },
    '(定金可抵¥2.00,预售优惠¥1.00)',
  ],
  ['a deposit alone', { skusWithDiscount: discounts }, '(定金可抵¥3.00)'],
  ['an unreadable promotion', { skusWithDiscount: '{', skusWithDepositInfo: '[' }, '(定金可抵¥3.00)'],
])('%s', (_, behaviorParams, text) => {
  const line = { depositFee: 100, discount: 200, quantity: 2, skuPromotions: [{ behaviorParams }] };
  expect(formatDepositValue(line as unknown as RichSku)).toBe(text);
});
