import type { Id } from 'app/core/id';

/**
 * Banner that an employee's customers see above the home page. `SHOW_MY_SIGN`: the employee's own; otherwise the
 * default one.
 */
export const ShowSignType = { HIDE: 0, DEFAULT: 1, SHOW_MY_SIGN: 2 } as const;

/** Further account data from the server. Flags and statuses are strings. */
export interface UserExtra {
  /** Origin of the account. "LDAP" and "LDAPFWS": employee directory, "ADMIN": operators of the platform */
  source?: 'ADMIN' | 'LDAP' | 'LDAPFWS' | (string & {});
  username?: string;
  mobile?: string;
  avatarUrl?: string;
  /** ID of the partner shop that the user owns. */
  o2oShopId?: Id;
  /** ID of a partner shop that the user belongs to without owning it. */
  o2oShopIdRelation?: Id;
  /** "false": the shop owner hasn't accepted the agreement yet. */
  isSign?: string;
  /** Status of the merchant's data and of its review. "0" or undefined: not submitted yet */
  customerStatus?: string;
  checkStatus?: string;
  /** If this and `walletAccountStatus` are "0", the shop still needs an account at the payment platform. */
  shopType?: string;
  walletAccountStatus?: string;
  /** "true": the brand owns the shop, so it can set any price. */
  isDirectStore?: string;
  /** The user can open the reports. */
  isReportAppUser?: boolean | string;
  /** Name of the shop that a promoter belongs to. */
  superiorShopName?: string;
  refererIdLdap?: string;
  /** Full name of an employee. */
  cn?: string;
  /** "true": the employee has left the company. */
  quit?: string;
  showSignType?: number | string;
}

/** The shop or employee that the user was referred by. Its name and contact data are shown to the user. */
export interface ShopSign {
  id?: Id;
  outerId?: string;
  name?: string;
  seller?: string;
  servicePhone?: string;
  address?: string;
  refererEmail?: string;
  refererCnName?: string;
  refererMobile?: string;
}

/** Account data for the customer service chat. */
export interface QiyuInfo {
  user?: { name?: string; extra?: Pick<UserExtra, 'mobile' | 'source' | 'o2oShopId' | 'cn' | 'quit'> };
  shopSign?: ShopSign;
  /** 1: the user was referred by an employee. */
  shopType?: number;
}

/** The account of the logged-in user. */
export interface User {
  id: Id;
  name?: string;
  username?: string;
  /** The user is a promoter. */
  isRetailer?: boolean;
  extra?: UserExtra;
  /** Data of the partner shop that the user owns. */
  o2oShopInfo?: { outerId: string; address: string; servicePhone: string };
  /** Name and email of the user, if they are an employee. */
  ldapSignage?: { cn: string; email: string };
  qiyuInfo?: QiyuInfo;
}

/** Name and email of an employee. */
export interface LdapSignage {
  cn?: string;
  email?: string;
}

/** Profile fields that users can edit themselves. */
export interface UserProfile {
  id: Id;
  username?: string;
  nickname?: string;
  realName?: string;
  name?: string;
  /** Empty if the account has no mobile number. */
  mobile?: string;
  /** The number that a shop owner registered with. Suggested if the account has no mobile number. */
  o2oMobile?: string;
  email?: string;
  avatar?: string;
  /** In the form "YYYY-MM-DD". */
  birthday?: string;
  /** 1: male, 2: female */
  gender?: number;
}

/** Discounted purchases for employees. */
export interface NeigouStatus {
  /** Number of purchases left. */
  quantity: number;
  employeeDiscountEnable: boolean;
}
