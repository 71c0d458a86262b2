import type { RichSku } from 'app/domain/checkout';
import type { Promotion } from 'app/domain/promotion';
import { PromotionType } from 'app/domain/promotion/promotionTypes';

export interface LineFlags {
  /** The presale promotion of the lines, or null. With a presale, the user first pays only the deposit. */
  preSaleInfo: Promotion | null;
  /** 1: the order pays the deposit of a presale. */
  stage: 1 | '';
  /** A promotion is limited by region and doesn't cover the delivery address, so the order can't be submitted. */
  areaLimit: boolean;
  /** A flash sale or staff purchase. No other promotions can be selected. */
  isSecKill: boolean;
  /** A staff purchase. LDAP is the brand's employee directory. */
  isLdapPurchase: boolean;
  isCompanyPurchase: boolean;
}

/**
 * Returns how the lines of a shop are sold, such as in a presale or a flash sale. Only the last line decides whether it
 * is a flash sale, a staff purchase or a company purchase.
 */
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

/** Price of the selected value-added services. Promotions don't apply to it. */
export const getServicesFee = (lines: RichSku[]) =>
  lines
    .flatMap(({ valueAddRelations }) => valueAddRelations ?? [])
    .reduce((sum, service) => sum + service.valueAddSkuPrice * service.valueAddQuantity, 0);
