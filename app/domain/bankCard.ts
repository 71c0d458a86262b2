import type { Id } from 'app/core/id';

/** Whose account it is: a person's own card, a company's, or that of somebody who trades under their own name. */
export const AccountType = { personal: '11', company: '12', soleTrader: '13' } as const;
export type AccountType = (typeof AccountType)[keyof typeof AccountType];

/** An account at a bank that a wallet pays to. */
export interface BankCard {
  id: Id;
  /** One of `AccountType`, as a text or a number. */
  bankAccountType?: string | number;
  bankId?: Id;
  bankName?: string;
  bankAccountNumber?: string;
  /** Whose it is. */
  bankAccountName?: string;
  /** The mobile number that the bank knows them by. */
  phone?: string;
}

/** A person's own card, as it is added. */
export interface NewCard {
  userName: string;
  bankName: string;
  bankId: Id;
  bankAccountNumber: string;
  bankAccountName: string;
  idCardNumber: string;
  phone: string;
}

/** A company's account, as it is added. */
export interface NewCompanyAccount extends Omit<NewCard, 'idCardNumber'> {
  bankBranchName: string;
  bankProvince: string;
  bankProvinceId: Id;
  bankCity: string;
  bankCityId: Id;
}
