import { type Id, sameId } from 'app/core/id';
import type { PromotionChoice } from 'app/domain/checkout';
import type { Promotion } from 'app/domain/promotion';

/** Stands in the pickers for using no promotion. */
export const NO_PROMOTION = -1;

/** A choice as it is kept and sent: an empty text for none. */
export const promotionIdOf = (id: Id | null | undefined): PromotionChoice => {
  const number = Number(id ?? 0);
  return number === 0 || number === NO_PROMOTION ? '' : number;
};

export const findPromotion = (promotions: Promotion[] | undefined, id: PromotionChoice | undefined) =>
  promotions?.find((promotion) => sameId(promotion.id, id));
