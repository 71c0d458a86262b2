import type { Id } from 'app/core/id';

/** The account holder that a shop's income is paid to: a company or a person. */
export const PayeeType = { company: 1, person: 2 } as const;
export type PayeeType = (typeof PayeeType)[keyof typeof PayeeType];

/** Review status of the merchant's data. `open`: not submitted yet. Treat any other value as rejected. */
export const AuditStatus = { open: 0, underReview: 1, approved: 2, rejected: -2 } as const;

/** Status of the merchant's account at the payment platform. `unconfirmed`: the owner must confirm the bank account. */
export const AccountStatus = { ready: 1, rejected: 40, unconfirmed: 53 } as const;

/** The bank account that a shop's income is paid to. */
export interface O2OPayInfo {
  /** Name of the company or of the card holder. */
  payAccountName?: string;
  payBankAccount?: string;
  /** The bank branch's number (联行号), for company accounts. */
  bankNumber?: string;
  payBankId?: Id;
  payBankName?: string;
  subBank?: string;
  /** The mobile number that the card holder has registered with the bank. */
  phone?: string;
  /** Image URL of the letter that allows the shop to use another person's card. */
  authUrl?: string;
  provinceId?: Id;
  province?: string;
  cityId?: Id;
  city?: string;
}

/** Data for invoices to the shop. */
export interface O2OInvoiceInfo {
  invoiceType?: number | string;
  fullName?: string;
  taxCode?: string;
  businessLicenseUrl?: string;
  basicAccountOpeningCertificate?: string;
  address?: string;
  telephone?: string;
  /** Name of the bank, as entered by the user. Despite its name, this is no ID. */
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

/** The legal representative of the shop's company. */
export interface LegalPerson {
  legalPersonName?: string;
  legalCredentialNumber?: string;
  /** Image URLs of the identity card: portrait side (A) and emblem side (B). */
  legalCredentialImageA?: string;
  legalCredentialImageB?: string;
}

/** The merchant's payment and invoice data, with their review status. */
export interface O2OCustomerDetail {
  /** See `PayeeType`. */
  type?: number | string;
  /** See `AuditStatus`. */
  status?: number | string;
  rejectReason?: string;
  /** See `AccountStatus`. CPCN is the payment platform. */
  cpcnStatus?: number | string;
  payInfoMap?: O2OPayInfo;
  invoiceInfoMap?: O2OInvoiceInfo;
  cpcnInfoMap?: LegalPerson;
}

export interface MerchantUpdate {
  /** ID of the shop. */
  id: Id;
  type: PayeeType;
  payInfoMap: O2OPayInfo & { bankAccountName: string; bankAccountType: 11 | 12; idcard: string };
  invoiceInfoMap: O2OInvoiceInfo;
  cpcnInfoMap: LegalPerson;
  /** 1: also open an account at the payment platform. */
  isOpenAccount: 0 | 1;
}

/** `code` of a response if the server accepted the data. */
export const UPDATE_ACCEPTED_CODE = 2000;

/**
 * Result of submitting merchant data. `code` 2000 with `status` 53 means that the payment platform is opening the
 * account, and the owner must confirm it next.
 */
export interface MerchantUpdateResult {
  code?: number;
  status?: number;
  message?: string;
}

/** The agreement that owners of partner shops must accept. */
export interface O2OShopAgreement {
  id: Id;
  agreementName?: string;
  effectiveAt?: number;
  /** Summary of the changes. */
  abstractText?: string;
  /** HTML */
  contentText?: string;
}

export interface Bank {
  id: Id;
  bankId: string;
  bankName: string;
}
