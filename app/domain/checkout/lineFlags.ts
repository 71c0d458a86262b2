import type { RichSku } from 'app/domain/checkout';
import type { Promotion } from 'app/domain/promotion';
import { PromotionType } from 'app/domain/promotion/promotionTypes';

export interface LineFlags {
  /** The presale of the lines; they are then ordered for a deposit. */
  preSaleInfo: Promotion | null;
  stage: 1 | '';
  /** A line's promotion is only for some regions. */
  areaLimit: boolean;
  /** A flash sale or a purchase by the staff: nothing can be chosen beside it. */
  isSecKill: boolean;
  /** A purchase by the staff. */
  isLdapPurchase: boolean;
  isCompanyPurchase: boolean;
}

/** What the promotions of a shop's lines make of the order. The last line tells what kind of purchase it is. */
export function getLineFlags(lines: RichSku[]): LineFlags {
  const offered = lines.flatMap(({ skuPromotions = [] }) => skuPromotions);
  const preSaleInfo = offered.findLast(({ type }) => type === PromotionType.presale) ?? null;
  const lastLine = lines.at(-1)?.skuPromotions ?? [];
  const isOffered = (promotionType: number) => lastLine.some(({ type }) => type === promotionType);
  const isLdapPurchase = isOffered(PromotionType.staffPurchase);
  return {
    preSaleInfo,
    stage: preSaleInfo ? 1 : '',
    areaLimit: offered.some(({ extra }) => extra?.areaLimited === 'true'),
    isSecKill: isLdapPurchase || isOffered(PromotionType.flashSale),
    isLdapPurchase,
    isCompanyPurchase: isOffered(PromotionType.companyPurchase),
  };
}

/** What the value-added services of some lines cost, which no promotion touches. */
export const getServicesFee = (lines: RichSku[]) =>
  lines
    .flatMap(({ valueAddRelations }) => valueAddRelations ?? [])
    .reduce((sum, service) => sum + service.valueAddSkuPrice * service.valueAddQuantity, 0);
