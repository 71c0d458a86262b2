import type { Id } from 'app/core/id';

/** What the sign above a shared shop shows. */
export const ShowSignType = { HIDE: 0, DEFAULT: 1, SHOW_MY_SIGN: 2 } as const;

/** What the mall keeps with an account beside its names. Everything that is compared with a text arrives as one. */
export interface UserExtra {
  /** Where the account comes from: the maker's directory ("LDAP", "LDAPFWS"), the mall's operators or anywhere else. */
  source?: 'ADMIN' | 'LDAP' | 'LDAPFWS' | (string & {});
  username?: string;
  mobile?: string;
  avatarUrl?: string;
  /** The partner shop that the account owns. */
  o2oShopId?: Id;
  /** A partner shop that the account belongs to without owning it. */
  o2oShopIdRelation?: Id;
  /** "false" until the shop's owner has accepted the entry agreement. */
  isSign?: string;
  /** States of the merchant's data; 0 or missing means not given yet. */
  customerStatus?: string;
  checkStatus?: string;
  shopType?: string;
  walletAccountStatus?: string;
  /** "true" for a shop that is the maker's own: it sets any price. */
  isDirectStore?: string;
  isReportAppUser?: boolean | string;
  /** The shop that a promoter belongs to. */
  superiorShopName?: string;
  refererIdLdap?: string;
  /** An employee's full name. */
  cn?: string;
  /** "true" for an employee who has left. */
  quit?: string;
  showSignType?: number | string;
}

/** The shop or employee whose sign an account sees. */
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

/** What customer service is told of an account. */
export interface QiyuInfo {
  user?: { name?: string; extra?: Pick<UserExtra, 'mobile' | 'source' | 'o2oShopId' | 'cn' | 'quit'> };
  shopSign?: ShopSign;
  /** 1 for a customer of an employee. */
  shopType?: number;
}

/** The logged-in account. */
export interface User {
  id: Id;
  name?: string;
  username?: string;
  /** The account promotes goods for a commission. */
  isRetailer?: boolean;
  extra?: UserExtra;
  /** The account's partner shop. */
  o2oShopInfo?: { outerId: string; address: string; servicePhone: string };
  /** The employee behind the account. */
  ldapSignage?: { cn: string; email: string };
  qiyuInfo?: QiyuInfo;
}

/** The sign of the employee behind an account. */
export interface LdapSignage {
  cn?: string;
  email?: string;
}

/** What a person says of themselves. */
export interface UserProfile {
  id: Id;
  username?: string;
  nickname?: string;
  realName?: string;
  name?: string;
  /** Empty when no number is bound. */
  mobile?: string;
  /** The number that a merchant registered with, proposed for binding. */
  o2oMobile?: string;
  email?: string;
  avatar?: string;
  /** "YYYY-MM-DD" */
  birthday?: string;
  /** 1 male, 2 female */
  gender?: number;
}

/** Purchases at employee-welfare prices. */
export interface NeigouStatus {
  /** How many are left. */
  quantity: number;
  employeeDiscountEnable: boolean;
}
