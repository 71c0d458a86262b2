import type { CommissionProduct } from 'app/records/commission';
import type { MallState } from '../state';
import { gradeAt, salesByMonth } from './book/grades';
import type { Goods } from './catalogue';
import type { Person } from './people';
import { isSigned, ratesOf } from './rates';

const WHOLE = 10_000;

const productOf = ({ item }: Goods, commissionRate: number): CommissionProduct => ({
  itemId: item.id,
  name: item.name,
  mainImage: item.mainImage,
  price: item.lowPrice,
  commission: Math.floor((item.lowPrice * commissionRate) / WHOLE),
  commissionRate,
});

/** What is for sale and has these words in its name, by what it earns. */
function productsWith({ catalogue }: MallState, words: string, rateOf: (goods: Goods) => number) {
  return [...catalogue.values()]
    .filter(({ item }) => item.type === 1 && item.status === 1 && item.name.includes(words))
    .map((goods) => ({ goods, rate: rateOf(goods) }))
    .sort((one, other) => other.rate - one.rate);
}

/** What each product pays who sells it alone, or a promoter by their grade. */
export function productCommissions(state: MallState, person: Person, words: string, isPromoter: boolean) {
  const grade = isPromoter ? gradeAt(state, salesByMonth(state), person.id, state.now()) : 1;
  return productsWith(state, words, (goods) => {
    const { own, promoter } = ratesOf(goods);
    return isPromoter ? promoter[grade - 1] : own;
  })
    .filter(({ rate }) => rate > 0)
    .map(({ goods, rate }) => productOf(goods, rate));
}

/** What each product pays a partner shop, and promoters through it. */
export const partnerCommissions = (state: MallState, words: string): CommissionProduct[] =>
  productsWith(state, words, (goods) => ratesOf(goods).own).map(({ goods, rate }) => {
    const { contribution, promoter } = ratesOf(goods);
    const { commission: _commission, ...product } = productOf(goods, rate);
    return {
      ...product,
      isSign: isSigned(goods),
      defaultCommissionRate: contribution,
      secondCommissionRate: promoter[0],
    };
  });
