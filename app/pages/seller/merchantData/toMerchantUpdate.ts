import type { Id } from 'app/core/id';
import { InvoiceType } from 'app/domain/invoice';
import { type MerchantUpdate, type O2OInvoiceInfo, type O2OPayInfo, PayeeType } from 'app/domain/merchant';
import type { InvoiceKind, MerchantValues } from './merchantValues';

interface MerchantUpdateOptions {
  payee: PayeeType;
  invoiceType: InvoiceKind | string;
  /** 1 also requests an account from the payment platform. */
  isOpenAccount: 0 | 1;
}

/** Converts the form values to the request body. */
export function toMerchantUpdate(
  id: Id,
  values: MerchantValues,
  { payee, invoiceType, isOpenAccount }: MerchantUpdateOptions,
): MerchantUpdate {
  const { legalPersonName, legalCredentialNumber, legalCredentialImageA, legalCredentialImageB } = values;
  return {
    id,
    type: payee,
    payInfoMap: {
      ...toPayInfo(values, payee),
      bankAccountName: values.payAccountName,
      bankAccountType: payee === PayeeType.company ? 12 : 11,
      idcard: legalCredentialNumber,
    },
    invoiceInfoMap: { invoiceType, ...toInvoiceInfo(values, Number(invoiceType)) },
    cpcnInfoMap: { legalPersonName, legalCredentialNumber, legalCredentialImageA, legalCredentialImageB },
    isOpenAccount,
  };
}

function toPayInfo(values: MerchantValues, payee: PayeeType): O2OPayInfo {
  const { payAccountName, payBankAccount, subBank, bank, bankRegionPath, bankNumber, phone, authUrl } =
    values;
  const [province, city] = bankRegionPath?.names ?? [];
  const [provinceId, cityId] = bankRegionPath?.ids ?? [];
  return {
    payAccountName,
    payBankAccount,
    subBank,
    payBankId: bank?.bankId,
    payBankName: bank?.bankName,
    ...{ provinceId, province, cityId, city },
    ...(payee === PayeeType.company ? { bankNumber, authUrl: '' } : { phone, authUrl }),
  };
}

function toInvoiceInfo(values: MerchantValues, kind: number): O2OInvoiceInfo {
  const { fullName, taxCode, businessLicenseUrl, basicAccountOpeningCertificate } = values;
  const commonFields = { fullName, taxCode, businessLicenseUrl, basicAccountOpeningCertificate };
  if (kind === InvoiceType.electronic) return commonFields;
  const { address, telephone, bankId, bankAccount, invoiceUrl } = values;
  const { receiverName, receiverMobile, receiverDetail, receiverRegionPath } = values;
  const [receiverProvince = '', receiverCity = '', receiverRegion = ''] = receiverRegionPath?.names ?? [];
  const [receiverProvinceId = '', receiverCityId = '', receiverRegionId = ''] = receiverRegionPath?.ids ?? [];
  return {
    ...commonFields,
    ...{ address, telephone, bankId, bankAccount, invoiceUrl },
    ...{ receiverName, receiverMobile, receiverDetail },
    ...{
      receiverProvinceId,
      receiverProvince,
      receiverCityId,
      receiverCity,
      receiverRegionId,
      receiverRegion,
    },
  };
}
