import { type Rule, type Rules, required } from 'app/components/form/rules';
import { taxNumRule, taxNumRuleCpcn, telephoneRule } from 'app/core/regexRules';
import {
  checkIdcard,
  checkPhone,
  valChineseWord,
  valChineseWord2,
  valInteger,
  valiMaxLength,
} from 'app/core/validators';
import { InvoiceType } from 'app/domain/invoice';
import { PayeeType } from 'app/domain/merchant';
import type { FormVariant } from './formVariant';
import type { ImageFieldName, InvoiceKind, MerchantValues, RegionPath } from './merchantValues';
import type { Template } from './openTemplate';

type TextField = Exclude<
  keyof MerchantValues,
  ImageFieldName | 'bank' | 'bankRegionPath' | 'receiverRegionPath'
>;

export interface TextRow {
  kind: 'text';
  id: TextField;
  label: string;
  placeholder: string;
  rules: Rules<MerchantValues>;
  isNumber?: boolean;
  /** Another field that gets the same text. */
  copyTo?: TextField;
  /** The field shows the text of another one and is read-only. */
  isReadOnlyCopy?: boolean;
}

interface ChoiceRow<Id extends keyof MerchantValues> {
  id: Id;
  label: string;
  placeholder: string;
  rules: Rules<MerchantValues, MerchantValues[Id]>;
}

export interface BankRow extends ChoiceRow<'bank'> {
  kind: 'bank';
}

export interface RegionRow extends ChoiceRow<'bankRegionPath' | 'receiverRegionPath'> {
  kind: 'region';
  /** Title of the region picker. */
  title: string;
  levels: number;
}

export interface DocumentRow {
  kind: 'document';
  id: ImageFieldName;
  label: string;
  rules: Rules<MerchantValues>;
  tip?: string;
  template?: Template;
}

/** A row for uploading both sides of an identity card. */
export interface IdCardRow {
  kind: 'idCard';
  label: string;
}

export type Row = TextRow | BankRow | RegionRow | DocumentRow | IdCardRow;
type TextRule = Rule<MerchantValues>;

const digitsOnly = (name: string): TextRule => ({ validator: valInteger, message: `${name}只允许输入数字` });
const OTHER_CHARACTERS = '不允许输入数字、字母、特殊字符、空格等';
const chineseOnly = (name: string): TextRule => ({
  validator: valChineseWord,
  message: name + OTHER_CHARACTERS,
});
const maxLength = (length: number, message: string): TextRule => ({
  validator: valiMaxLength(length),
  message,
});

/** Returns a row for a required text. While it is empty, the placeholder is also the error message. */
const requiredText = (id: TextField, label: string, placeholder: string, ...rules: TextRule[]): TextRow => ({
  kind: 'text',
  id,
  label,
  placeholder,
  rules: [required(placeholder), ...rules],
});

export const imageRules = (name: string): TextRule[] => [
  required(`请上传${name}`),
  { pattern: /\.(png|jpe?g)$/i, message: `请上传jpg格式的${name}` },
];

const companyName = (id: 'payAccountName' | 'fullName') =>
  requiredText(id, '公司名称', '请输入营业执照中的名称', maxLength(50, '公司名称不能超过50个字符'), {
    validator: valChineseWord2,
    message: `公司名称${OTHER_CHARACTERS}`,
  });

const bank: BankRow = {
  kind: 'bank',
  id: 'bank',
  label: '开户银行',
  placeholder: '请选择开户银行',
  rules: [required('请选择开户银行')],
};

const branch = requiredText(
  'subBank',
  '开户支行',
  '请准确输入开户支行名称，如***路支行',
  chineseOnly('开户支行'),
);

const isComplete = (levels: number, message: string) => ({
  required: true,
  message,
  validator: (path?: RegionPath) => (path?.ids.length === levels ? undefined : message),
});

const createBankRegionRow = (placeholder: string): RegionRow => ({
  kind: 'region',
  id: 'bankRegionPath',
  label: '银行所在地',
  placeholder,
  title: '请选择城市',
  levels: 2,
  rules: [isComplete(2, '请选择银行所在地')],
});

/** Returns the rows of the section "店铺收款信息". */
export const getAccountRows = (payee: PayeeType, variant: FormVariant): Row[] =>
  payee === PayeeType.company
    ? [
        { ...companyName('payAccountName'), copyTo: 'fullName' },
        {
          ...requiredText('payBankAccount', '银行账号', '请输入公司的银行账号', digitsOnly('银行账号')),
          isNumber: true,
        },
        {
          ...requiredText('bankNumber', '银行联行号', '请准确输入开户分支行联行号'),
          rules: [{ pattern: /^\d+$/, message: '银行联行号只允许输入数字' }],
          isNumber: true,
        },
        bank,
        branch,
        createBankRegionRow(variant.bankRegionPlaceholder),
      ]
    : [
        {
          ...requiredText(
            'payAccountName',
            '持卡人姓名',
            '请输入持卡人姓名',
            maxLength(variant.holderName.longest, variant.holderName.message),
            chineseOnly('持卡人姓名'),
          ),
          copyTo: 'legalPersonName',
        },
        {
          ...requiredText('payBankAccount', '银行卡号', '请输入持卡人银行储蓄卡卡号', digitsOnly('银行卡号')),
          isNumber: true,
        },
        bank,
        branch,
        createBankRegionRow(variant.bankRegionPlaceholder),
        {
          ...requiredText('phone', '银行预留手机号', '请输入持卡人银行预留手机号', {
            validator: checkPhone,
            message: '请输入正确的手机号',
          }),
          isNumber: true,
        },
        {
          kind: 'document',
          id: 'authUrl',
          label: '上传授权书',
          rules: [],
          tip: variant.authorizationTip,
          template: 'auth',
        },
      ];

export const NAME_MISMATCH_TEXT = '持卡人姓名和个人信息姓名不一致';
const matchesAccountHolder: TextRule = {
  validator: (name, { payAccountName }) => (name === payAccountName ? undefined : NAME_MISMATCH_TEXT),
};

/** Returns the rows of the section "法人信息", or "个人信息" for a person. */
export function getPersonRows(payee: PayeeType, { personName, comparesNamesFirst }: FormVariant): Row[] {
  const identity = (label: string) =>
    requiredText('legalCredentialNumber', label, `请输入${label}`, {
      validator: checkIdcard,
      message: `请输入正确的${label}`,
    });
  if (payee === PayeeType.company)
    return [
      requiredText('legalPersonName', '法人姓名', '请输入法人姓名', chineseOnly('法人姓名')),
      identity('法人身份证号'),
      { kind: 'idCard', label: '上传法人身份证' },
      {
        kind: 'document',
        id: 'basicAccountOpeningCertificate',
        label: '上传开户证明影印件',
        rules: imageRules('开户证明影印件'),
        template: 'legal',
      },
    ];
  return [
    {
      ...requiredText('legalPersonName', '姓名', '请输入姓名'),
      rules: [
        ...(comparesNamesFirst ? [matchesAccountHolder] : []),
        required(`请输入${personName}`),
        chineseOnly(personName),
      ],
    },
    identity('身份证号'),
    { kind: 'idCard', label: '上传身份证' },
  ];
}

/** Companies need an 18-character number if `needsLong` is true, because the payment platform accepts no other. */
function taxCodeRule(payee: PayeeType, needsLong: boolean): TextRule {
  const isLong = needsLong && payee === PayeeType.company;
  const name = payee === PayeeType.company ? '纳税人识别号' : '统一社会信用代码';
  return {
    pattern: isLong ? taxNumRuleCpcn : taxNumRule,
    message: `${name}应为${isLong ? '18' : '15或者18或者20'}位大写字母、数字组成`,
  };
}

const licence: DocumentRow = {
  kind: 'document',
  id: 'businessLicenseUrl',
  label: '上传营业执照',
  rules: imageRules('营业执照'),
};

/** Returns the rows of the section "店铺开票信息". */
export function getInvoiceRows(payee: PayeeType, kind: InvoiceKind, { vat }: FormVariant): Row[] {
  const isCompany = payee === PayeeType.company;
  const name: TextRow = { ...companyName('fullName'), isReadOnlyCopy: isCompany };
  if (kind === InvoiceType.electronic) {
    const label = isCompany ? '纳税人识别号' : '统一社会信用代码';
    return [name, requiredText('taxCode', label, `请输入${label}`, taxCodeRule(payee, true)), licence];
  }
  return [
    name,
    requiredText('taxCode', '纳税人识别号', vat.taxCode, taxCodeRule(payee, vat.needsLongTaxCode)),
    requiredText(
      'address',
      '注册地址',
      vat.address,
      ...(vat.longestAddress ? [maxLength(vat.longestAddress, '注册地址不能超过50个字符')] : []),
    ),
    requiredText('telephone', '注册电话', vat.telephone, {
      pattern: telephoneRule,
      message: '请填写正确的注册电话',
    }),
    requiredText(
      'bankId',
      '开户银行',
      vat.bank,
      maxLength(50, '开户银行不能超过50个字符'),
      chineseOnly('开户银行'),
    ),
    {
      ...requiredText('bankAccount', '银行账号', '请输入公司的银行账号', digitsOnly('银行账号')),
      isNumber: true,
    },
    licence,
    {
      kind: 'document',
      id: 'invoiceUrl',
      label: '上传开票明细或发票票样',
      rules: isCompany ? imageRules('开票明细或发票票样') : [],
      template: 'invoice',
    },
  ];
}

/** Returns the rows of the section "发票邮寄信息". */
export const getMailingRows = (payee: PayeeType): Row[] => [
  requiredText('receiverName', '收件人', '请输入收件人', chineseOnly('收件人')),
  requiredText('receiverMobile', '联系电话', '请输入联系人联系方式', {
    pattern: telephoneRule,
    message: '请填写正确的联系电话',
  }),
  {
    kind: 'region',
    id: 'receiverRegionPath',
    label: '所在地区',
    placeholder: '请选择所属地区',
    title: '请选择增票寄回地址',
    levels: 3,
    rules: payee === PayeeType.company ? [isComplete(3, '请选择增票邮寄所属地区')] : [],
  },
  requiredText('receiverDetail', '具体地址', '请输入详细地址，请具体到门牌号'),
];
