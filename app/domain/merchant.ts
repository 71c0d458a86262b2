import type { Id } from 'app/core/id';

/** Whose bank account a shop is paid to. */
export const PayeeType = { company: 1, person: 2 } as const;
export type PayeeType = (typeof PayeeType)[keyof typeof PayeeType];

/** Where the review of a merchant's data stands. Any other state counts as refused. */
export const AuditStatus = { open: 0, underReview: 1, approved: 2, refused: -2 } as const;

/** The merchant's account at the payment platform: ready, refused, or waiting for the owner's proof. */
export const AccountStatus = { ready: 1, refused: 40, toProve: 53 } as const;

/** The account that a shop's income goes to. */
export interface O2OPayInfo {
  /** The company, or whose card it is. */
  payAccountName?: string;
  payBankAccount?: string;
  /** The number of a company's branch among all banks. */
  bankNumber?: string;
  payBankId?: Id;
  payBankName?: string;
  subBank?: string;
  /** The mobile number that the bank knows a person by. */
  phone?: string;
  /** A letter that lets the shop use another person's card. */
  authUrl?: string;
  provinceId?: Id;
  province?: string;
  cityId?: Id;
  city?: string;
}

/** How the shop itself is invoiced. */
export interface O2OInvoiceInfo {
  invoiceType?: number | string;
  fullName?: string;
  taxCode?: string;
  businessLicenseUrl?: string;
  basicAccountOpeningCertificate?: string;
  address?: string;
  telephone?: string;
  /** The name of a bank, as typed. */
  bankId?: string;
  bankAccount?: string;
  invoiceUrl?: string;
  receiverName?: string;
  receiverMobile?: string;
  receiverProvinceId?: Id;
  receiverProvince?: string;
  receiverCityId?: Id;
  receiverCity?: string;
  receiverRegionId?: Id;
  receiverRegion?: string;
  receiverDetail?: string;
}

/** The person who answers for the account. */
export interface LegalPerson {
  legalPersonName?: string;
  legalCredentialNumber?: string;
  /** The identity card with the portrait, and its other side. */
  legalCredentialImageA?: string;
  legalCredentialImageB?: string;
}

/** How a merchant is paid and invoiced, and what became of checking it. */
export interface O2OCustomerDetail {
  type?: number | string;
  status?: number | string;
  rejectReason?: string;
  cpcnStatus?: number | string;
  payInfoMap?: O2OPayInfo;
  invoiceInfoMap?: O2OInvoiceInfo;
  cpcnInfoMap?: LegalPerson;
}

export interface MerchantUpdate {
  /** The shop. */
  id: Id;
  type: PayeeType;
  payInfoMap: O2OPayInfo & { bankAccountName: string; bankAccountType: 11 | 12; idcard: string };
  invoiceInfoMap: O2OInvoiceInfo;
  cpcnInfoMap: LegalPerson;
  /** 1 asks for the account at the payment platform too. */
  isOpenAccount: 0 | 1;
}

/** The code for data that the mall has taken. */
export const UPDATE_ACCEPTED_CODE = 2000;

/** Code 2000 with status 53: the payment platform opens the account and waits for the owner's proof. */
export interface MerchantUpdateReply {
  code?: number;
  status?: number;
  message?: string;
}

/** What owners of partner shops agree to. */
export interface O2OShopAgreement {
  id: Id;
  agreementName?: string;
  effectiveAt?: number;
  /** What is new in it. */
  abstractText?: string;
  /** HTML */
  contentText?: string;
}

export interface Bank {
  id: Id;
  bankId: string;
  bankName: string;
}
