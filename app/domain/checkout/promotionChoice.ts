import { type Id, sameId } from 'app/core/id';
import type { PromotionChoice } from 'app/domain/checkout';
import type { Promotion } from 'app/domain/promotion';

/** Value of the entry "no promotion" in the pickers. */
export const NO_PROMOTION = -1;

/** Converts a picker value to the value that is stored and sent, where an empty string means no promotion. */
export const promotionIdOf = (id: Id | null | undefined): PromotionChoice => {
  const number = Number(id ?? 0);
  return number === 0 || number === NO_PROMOTION ? '' : number;
};

export const findPromotion = (promotions: Promotion[] | undefined, id: PromotionChoice | undefined) =>
  promotions?.find((promotion) => sameId(promotion.id, id));
