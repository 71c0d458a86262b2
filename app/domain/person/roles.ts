import { getShopId, isO2OShopId } from 'app/core/http/shopId';
import type { User, UserExtra } from 'app/domain/person';

/** Whether the account comes from the brand's employee directory (LDAP). */
export const isEmployee = ({ source }: UserExtra = {}) => source === 'LDAP' || source === 'LDAPFWS';

/** Returns the user's roles. Employees sell only in the official shop, so `isMiniShop` is false in a partner shop. */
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

/** Whether the shop still needs an account at the payment platform, through which its income is paid. */
export const needsPaymentAccount = ({ shopType, walletAccountStatus }: UserExtra) =>
  shopType === '0' && walletAccountStatus === '0';

/** Whether the owner still has to submit the shop's data, or it still has to be approved. */
export const needsShopData = ({ o2oShopId, mobile, customerStatus, checkStatus }: UserExtra) =>
  !!o2oShopId && !!mobile && (isMissing(customerStatus) || isMissing(checkStatus));

/** The next step that a shop owner must complete before using the app, or undefined if there is none. */
export function getRequiredMerchantStep(extra: UserExtra): 'agreement' | 'data' | undefined {
  if (!extra.o2oShopId && !extra.o2oShopIdRelation) return undefined;
  if (extra.isSign === 'false') return 'agreement';
  if (!extra.o2oShopId || !extra.mobile) return undefined;
  return needsShopData(extra) || needsPaymentAccount(extra) ? 'data' : undefined;
}

/** The user's roles in the sales network. A user can have several. */
export interface Roles {
  /** Owns a partner shop. */
  isO2OShop: boolean;
  /** An employee who sells in the official shop. */
  isMiniShop: boolean;
  /** A promoter. */
  isRetailer: boolean;
  /** A promoter who belongs to a shop. */
  isRetailerInShop: boolean;
  /** A customer without any other role. */
  isNormal: boolean;
  /** False until the roles of the current user are known. */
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
