import { type Rules, required } from 'app/components/form/rules';
import { mobileRule, phoneRule, taxNumRule, telephoneRule } from 'app/core/regexRules';
import { valiMaxLength } from 'app/core/validators';
import type { Area, ReceiverInfo } from 'app/domain/address';
import { InvoiceType, TitleType } from 'app/domain/invoice';
import type { InvoiceForm } from 'app/models/invoice';

export type InvoiceTitleType = (typeof TitleType)[keyof typeof TitleType];

export interface ElectronicValues {
  /** The name of a person; for a company, `companyName` is used instead. */
  title: string;
  companyName: string;
  taxRegisterNo: string;
}

/** The company's data for a VAT invoice. */
export interface CompanyValues {
  companyName: string;
  taxRegisterNo: string;
  registerAddress: string;
  registerPhone: string;
  registerBank: string;
  bankAccount: string;
  taxCertificate?: string;
}

/** The address that a VAT invoice is mailed to. */
export interface MailingValues {
  receiveUserName: string;
  mobile: string;
  phone: string;
  area?: Area;
  detailAddress: string;
}

const MAX_LENGTH = 50;
const MAX_ADDRESS_LENGTH = 256;

const getShortTextRules = (
  emptyMessage: string,
  name: string,
  tooLongMessage = `${name}不能超过50个字符`,
): Rules => [required(emptyMessage), { validator: valiMaxLength(MAX_LENGTH), message: tooLongMessage }];
const getTaxNumberRules = (emptyMessage: string): Rules => [
  required(emptyMessage),
  { pattern: taxNumRule, message: '纳税人识别码应为15或者18或者20位大写字母、数字组成' },
];

export const electronicRules: Record<keyof ElectronicValues, Rules> = {
  title: getShortTextRules('请输入抬头', '抬头名称'),
  companyName: getShortTextRules('请填写发票抬头', '发票抬头'),
  taxRegisterNo: getTaxNumberRules('请填写纳税人识别码'),
};

export const companyRules: Record<Exclude<keyof CompanyValues, 'taxCertificate'>, Rules> = {
  companyName: getShortTextRules('请填写单位名称', '单位名称'),
  taxRegisterNo: getTaxNumberRules('请填写纳税人识别码'),
  registerAddress: getShortTextRules('请填写注册地址', '注册地址'),
  registerPhone: [required('请填写注册电话'), { pattern: telephoneRule, message: '请填写正确的电话号码' }],
  registerBank: getShortTextRules('请填写开户银行', '开户银行'),
  bankAccount: getShortTextRules('请填写开户银行账号', '开户银行账号'),
};

export const mailingRules: Record<Exclude<keyof MailingValues, 'area'>, Rules> = {
  receiveUserName: getShortTextRules('请输入收件人', '收件人', '收件人长度不能超过50'),
  mobile: [required('请输入联系电话'), { pattern: mobileRule, message: '请输入正确的手机号' }],
  phone: [{ pattern: phoneRule, message: '请输入正确的固定电话' }],
  detailAddress: [required('请输入详细地址')],
};

/** Returns the initial values of the mailing address, taken from the default delivery address. */
export function toMailingValues({
  receiveUserName = '',
  mobile = '',
  phone = '',
  detail = '',
  ...area
}: Partial<ReceiverInfo>): MailingValues {
  return {
    receiveUserName,
    mobile: String(mobile),
    phone: String(phone),
    area: area.province ? (area as Area) : undefined,
    detailAddress: detail,
  };
}

export const toElectronicInvoice = (
  { title, companyName, taxRegisterNo }: ElectronicValues,
  titleType: InvoiceTitleType,
): InvoiceForm => ({
  ...(titleType === TitleType.person ? { title } : { title: companyName, companyName, taxRegisterNo }),
  type: InvoiceType.electronic,
  titleType,
});

/** Returns the title to send to the server, or an error message for the user. */
export function toVatInvoice(
  company: CompanyValues,
  { area, phone, ...mailing }: MailingValues,
): InvoiceForm | string {
  const { province, provinceId, city, cityId, region, regionId, street, streetId } = area as Area;
  const address = [province, city, region, street, mailing.detailAddress].join('');
  if (address.length > MAX_ADDRESS_LENGTH) return '寄件地址度不超过256字符';
  return {
    ...company,
    ...mailing,
    ...(phone && { phone }),
    ...{ province, provinceId, city, cityId, region, regionId, street, streetId },
    title: company.companyName,
    type: InvoiceType.vat,
  };
}
