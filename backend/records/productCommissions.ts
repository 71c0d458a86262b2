import type { CommissionProduct } from 'app/records/commission';
import type { MallState } from '../state';
import type { Goods } from './catalogue';
import { gradeAt, salesByMonth } from './ledger/grades';
import type { Person } from './people';
import { isSigned, ratesOf } from './rates';

const WHOLE = 10_000;

const commissionAt = ({ skus: [{ price }] }: Goods, commissionRate: number) => ({
  commissionRate,
  commission: Math.floor((price * commissionRate) / WHOLE),
});

const productOf = (goods: Goods, rate: number): CommissionProduct => {
  const { item, skus } = goods;
  return {
    itemId: item.id,
    name: item.name,
    mainImage: item.mainImage,
    price: skus[0].price,
    ...commissionAt(goods, rate),
  };
};

/** What is for sale and has these words in its name, by what it earns. */
function productsWith({ catalogue }: MallState, words: string, rateOf: (goods: Goods) => number) {
  return [...catalogue.values()]
    .filter(({ item }) => item.type === 1 && item.status === 1 && item.name.includes(words))
    .map((goods) => ({ goods, rate: rateOf(goods) }))
    .sort((one, other) => other.rate - one.rate);
}

/** The rate of each product for who sells it alone, or for a promoter by their grade. */
function ratesFor(state: MallState, person: Person, isPromoter: boolean) {
  const grade = isPromoter ? gradeAt(state, salesByMonth(state), person.id, state.now()) : 1;
  return (goods: Goods) => {
    const { own, promoter } = ratesOf(goods);
    return isPromoter ? promoter[grade - 1] : own;
  };
}

export const productCommissions = (state: MallState, person: Person, words: string, isPromoter: boolean) =>
  productsWith(state, words, ratesFor(state, person, isPromoter))
    .filter(({ rate }) => rate > 0)
    .map(({ goods, rate }) => productOf(goods, rate));

/** What somebody earns by selling one product. */
export const productCommission = (state: MallState, person: Person, goods: Goods) =>
  commissionAt(goods, ratesFor(state, person, person.isRetailer)(goods));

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
