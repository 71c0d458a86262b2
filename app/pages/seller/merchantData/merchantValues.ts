import { InvoiceType } from 'app/domain/invoice';
import { type Bank, type O2OCustomerDetail, PayeeType } from 'app/domain/merchant';

/** A region with the regions that contain it, starting with the province. */
export interface RegionPath {
  names: readonly string[];
  ids: readonly string[];
}

/** The values of the form, which all sections of the screen share. */
export interface MerchantValues {
  payAccountName: string;
  payBankAccount: string;
  bankNumber: string;
  bank?: Pick<Bank, 'bankId' | 'bankName'>;
  subBank: string;
  bankRegionPath?: RegionPath;
  phone: string;

  legalPersonName: string;
  legalCredentialNumber: string;

  fullName: string;
  taxCode: string;
  address: string;
  telephone: string;
  bankId: string;
  bankAccount: string;
  receiverName: string;
  receiverMobile: string;
  receiverRegionPath?: RegionPath;
  receiverDetail: string;

  /** URLs of images. */
  authUrl: string;
  legalCredentialImageA: string;
  legalCredentialImageB: string;
  basicAccountOpeningCertificate: string;
  businessLicenseUrl: string;
  invoiceUrl: string;
}

export const imageFields = [
  'authUrl',
  'legalCredentialImageA',
  'legalCredentialImageB',
  'basicAccountOpeningCertificate',
  'businessLicenseUrl',
  'invoiceUrl',
] as const;
export type ImageFieldName = (typeof imageFields)[number];

/** Changes the URL of an image to https, because uploads and old data have no scheme, or http. */
export const toHttps = (url = '') => url && `https://${url.replace(/^(https?:)?\/\//, '')}`;

/** Returns undefined if any level is missing, so that the user has to select the region. */
function toRegionPath(...levels: [name: string | undefined, id: unknown][]): RegionPath | undefined {
  if (!levels.every(([name, id]) => name && id)) return undefined;
  return { names: levels.map(([name = '']) => name), ids: levels.map(([, id]) => String(id)) };
}

export const getPayee = ({ type }: O2OCustomerDetail): PayeeType =>
  Number(type || PayeeType.company) === PayeeType.company ? PayeeType.company : PayeeType.person;

export type InvoiceKind = (typeof InvoiceType)[keyof typeof InvoiceType];

export const getInvoiceKind = ({ invoiceInfoMap = {} }: O2OCustomerDetail): InvoiceKind =>
  Number(invoiceInfoMap.invoiceType) === InvoiceType.electronic ? InvoiceType.electronic : InvoiceType.vat;

/** Converts the data from the server to the initial values of the form. */
export function toFormValues({
  payInfoMap: pay = {},
  invoiceInfoMap: invoice = {},
  cpcnInfoMap: person = {},
}: O2OCustomerDetail): MerchantValues {
  return {
    payAccountName: pay.payAccountName ?? '',
    payBankAccount: pay.payBankAccount ?? '',
    bankNumber: pay.bankNumber ?? '',
    bank:
      pay.payBankId && pay.payBankName
        ? { bankId: String(pay.payBankId), bankName: pay.payBankName }
        : undefined,
    subBank: pay.subBank ?? '',
    bankRegionPath: toRegionPath([pay.province, pay.provinceId], [pay.city, pay.cityId]),
    phone: pay.phone ?? '',

    legalPersonName: person.legalPersonName ?? '',
    legalCredentialNumber: person.legalCredentialNumber ?? '',

    fullName: invoice.fullName ?? '',
    taxCode: invoice.taxCode ?? '',
    address: invoice.address ?? '',
    telephone: invoice.telephone ?? '',
    bankId: invoice.bankId ?? '',
    bankAccount: invoice.bankAccount ?? '',
    receiverName: invoice.receiverName ?? '',
    receiverMobile: invoice.receiverMobile ?? '',
    receiverRegionPath: toRegionPath(
      [invoice.receiverProvince, invoice.receiverProvinceId],
      [invoice.receiverCity, invoice.receiverCityId],
      [invoice.receiverRegion, invoice.receiverRegionId],
    ),
    receiverDetail: invoice.receiverDetail ?? '',

    authUrl: toHttps(pay.authUrl),
    legalCredentialImageA: toHttps(person.legalCredentialImageA),
    legalCredentialImageB: toHttps(person.legalCredentialImageB),
    basicAccountOpeningCertificate: toHttps(invoice.basicAccountOpeningCertificate),
    businessLicenseUrl: toHttps(invoice.businessLicenseUrl),
    invoiceUrl: toHttps(invoice.invoiceUrl),
  };
}
