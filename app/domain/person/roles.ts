import { getShopId, isO2OShopId } from 'app/core/http/shopId';
import type { User, UserExtra } from 'app/domain/person';

/** Employees have their accounts from the maker's directory. */
export const isEmployee = ({ source }: UserExtra = {}) => source === 'LDAP' || source === 'LDAPFWS';

/** An employee sells in the mall itself, and not while a partner shop is current. */
export function getRoles({ isRetailer = false, extra = {} }: User): Roles {
  const isO2OShop = !!extra.o2oShopId;
  const isMiniShop = isEmployee(extra) && !isO2OShopId(getShopId());
  return {
    isO2OShop,
    isMiniShop,
    isRetailer,
    isRetailerInShop: isRetailer && !!extra.superiorShopName,
    isNormal: !isRetailer && !isMiniShop && !isO2OShop,
    isBuildState: true,
  };
}

const isMissing = (state: string | undefined) => !Number.parseInt(state ?? '', 10);

/** Such a shop is paid through the payment platform, which has no account for it yet. */
export const needsPaymentAccount = ({ shopType, walletAccountStatus }: UserExtra) =>
  shopType === '0' && walletAccountStatus === '0';

/** The owner still has to tell of the shop, or the mall to accept it. */
export const needsShopData = ({ o2oShopId, mobile, customerStatus, checkStatus }: UserExtra) =>
  !!o2oShopId && !!mobile && (isMissing(customerStatus) || isMissing(checkStatus));

/** What a shop's owner has to do before anything else. */
export function getRequiredMerchantStep(extra: UserExtra): 'agreement' | 'data' | undefined {
  if (!extra.o2oShopId && !extra.o2oShopIdRelation) return undefined;
  if (extra.isSign === 'false') return 'agreement';
  if (!extra.o2oShopId || !extra.mobile) return undefined;
  return needsShopData(extra) || needsPaymentAccount(extra) ? 'data' : undefined;
}

/** What the account is in the sales network. The flags don't exclude each other. */
export interface Roles {
  isO2OShop: boolean;
  isMiniShop: boolean;
  isRetailer: boolean;
  isRetailerInShop: boolean;
  /** None of the others. */
  isNormal: boolean;
  /** The roles are those of the current account. */
  isBuildState: boolean;
}

export const noRoles: Roles = {
  isO2OShop: false,
  isMiniShop: false,
  isRetailer: false,
  isRetailerInShop: false,
  isNormal: false,
  isBuildState: false,
};
