import { formatPrice } from 'app/core/format/money';
import { parseJson } from 'app/core/parse';
import type { RichSku } from 'app/domain/checkout';
import type { Promotion } from 'app/domain/promotion';

/** How much the deposit takes off the final payment (it can count for more than was paid), and the presale discount. */
export function formatDepositValue({ depositFee, discount, quantity, skuPromotions }: RichSku): string {
  const { skusWithDiscount, skusWithDepositInfo } = skuPromotions[0]?.behaviorParams ?? {};
  const [entry] = skusWithDepositInfo ? parseJson<{ reduceFee?: number }[]>(skusWithDiscount, []) : [];
  const reduction = (entry?.reduceFee ?? 0) * quantity;
  const worth = `定金可抵¥${formatPrice((depositFee ?? 0) + (discount ?? 0) - reduction)}`;
  return `(${worth}${reduction ? `,预售优惠¥${formatPrice(reduction)}` : ''})`;
}

/** When the final payment of a presale opens. */
export const getFinalPaymentStart = (presale: Promotion | null) =>
  parseJson<{ finalPaymentStartAt?: number }>(presale?.behaviorParams?.skuWithPresaleTimeInfo, {})
    .finalPaymentStartAt;
