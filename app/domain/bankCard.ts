import type { Id } from 'app/core/id';

/** Account holder: a person, a company, or a sole trader. */
export const AccountType = { personal: '11', company: '12', soleTrader: '13' } as const;
export type AccountType = (typeof AccountType)[keyof typeof AccountType];

/** A bank account that wallet withdrawals can go to. */
export interface BankCard {
  id: Id;
  /** A value of `AccountNameType`, as a string or a number. */
  bankAccountType?: string | number;
  bankId?: Id;
  bankName?: string;
  bankAccountNumber?: string;
  /** Name of the account holder. */
  bankAccountName?: string;
  /** The mobile number that the holder has registered with the bank. */
  phone?: string;
}

/** Form values for adding a personal bank card. */
export interface NewCard {
  userName: string;
  bankName: string;
  bankId: Id;
  bankAccountNumber: string;
  bankAccountName: string;
  idCardNumber: string;
  phone: string;
}

/** Form values for adding a company bank account. */
export interface NewCompanyAccount extends Omit<NewCard, 'idCardNumber'> {
  bankBranchName: string;
  bankProvince: string;
  bankProvinceId: Id;
  bankCity: string;
  bankCityId: Id;
}
