import type { CommissionProduct } from 'app/domain/commission';
import type { BackendState } from '../../state';
import type { Person } from '../accounts/people';
import type { Goods } from '../catalog/catalog';
import { getGrade, getSalesByMonth } from './promoterGrades';
import { getCommissionRates, hasCommission } from './rates';

const WHOLE = 10_000;

const getCommission = ({ skus: [{ price }] }: Goods, commissionRate: number) => ({
  commissionRate,
  commission: Math.floor((price * commissionRate) / WHOLE),
});

const toCommissionProduct = (goods: Goods, rate: number): CommissionProduct => {
  const { item, skus } = goods;
  return {
    itemId: item.id,
    name: item.name,
    mainImage: item.mainImage,
    price: skus[0].price,
    ...getCommission(goods, rate),
  };
};

/** Finds items for sale by their name, highest commission rate first. */
function findProducts({ catalog }: BackendState, words: string, rateOf: (goods: Goods) => number) {
  return [...catalog.values()]
    .filter(({ item }) => item.type === 1 && item.status === 1 && item.name.includes(words))
    .map((goods) => ({ goods, rate: rateOf(goods) }))
    .sort((one, other) => other.rate - one.rate);
}

/** Returns a function for the commission rate of an item. The rate of promoters depends on their grade. */
function getRateOf(state: BackendState, person: Person, isPromoter: boolean) {
  const grade = isPromoter ? getGrade(state, getSalesByMonth(state), person.id, state.now()) : 1;
  return (goods: Goods) => {
    const { own, promoter } = getCommissionRates(goods);
    return isPromoter ? promoter[grade - 1] : own;
  };
}

export const getProductCommissions = (
  state: BackendState,
  person: Person,
  words: string,
  isPromoter: boolean,
) =>
  findProducts(state, words, getRateOf(state, person, isPromoter))
    .filter(({ rate }) => rate > 0)
    .map(({ goods, rate }) => toCommissionProduct(goods, rate));

/** Returns the commission that the person earns for selling one piece of this item. */
export const getProductCommission = (state: BackendState, person: Person, goods: Goods) =>
  getCommission(goods, getRateOf(state, person, person.isRetailer)(goods));

/** The commissions that each item pays to a partner shop and to its promoters. */
export const getPartnerCommissions = (state: BackendState, words: string): CommissionProduct[] =>
  findProducts(state, words, (goods) => getCommissionRates(goods).own).map(({ goods, rate }) => {
    const { contribution, promoter } = getCommissionRates(goods);
    const { commission: _commission, ...product } = toCommissionProduct(goods, rate);
    return {
      ...product,
      isSign: hasCommission(goods),
      defaultCommissionRate: contribution,
      secondCommissionRate: promoter[0],
    };
  });
