import { findError } from 'app/components/form/rules';
import { InvoiceType } from 'app/domain/invoice';
import { PayeeType } from 'app/domain/merchant';
import { getAccountRows, getInvoiceRows, getMailingRows, getPersonRows, type Row } from './formRows';
import { existingShopForm, type FormVariant, onboardingForm } from './formVariant';
import { type MerchantValues, toFormValues, toHttps } from './merchantValues';
import { toMerchantUpdate } from './toMerchantUpdate';

const { company, person } = PayeeType;
const { electronic, vat } = InvoiceType;
const getRows = (payee: PayeeType, kind: typeof electronic | typeof vat, variant: FormVariant) => [
  ...getAccountRows(payee, variant),
  ...getPersonRows(payee, variant),
  ...getInvoiceRows(payee, kind, variant),
  ...(kind === vat ? getMailingRows(payee) : []),
];

function findProblem(rows: readonly Row[], values: Partial<MerchantValues>) {
  const [id] = Object.keys(values);
  const row = rows.find((one) => one.kind !== 'idCard' && one.id === id);
  if (!row || row.kind === 'idCard') throw new Error(`The form has no row for the value "${id}"`);
  return findError<MerchantValues>(row.rules, values[row.id], values);
}

const onlyChineseAllowed = '不允许输入数字、字母、特殊字符、空格等';
const needsLongNumber = '纳税人识别号应为18位大写字母、数字组成';

test.each<[Partial<MerchantValues>, string | undefined]>([
  [{ payAccountName: '' }, '请输入营业执照中的名称'],
  [{ payAccountName: '雅静电器（青岛）有限公司' }, undefined],
  [{ payAccountName: '雅静 电器' }, `公司名称${onlyChineseAllowed}`],
  [{ payAccountName: '静'.repeat(51) }, '公司名称不能超过50个字符'],
  [{ bankNumber: '' }, undefined],
  [{ bankNumber: '12a' }, '银行联行号只允许输入数字'],
  [{ bank: undefined }, '请选择开户银行'],
  [{ bankRegionPath: { names: ['山东省'], ids: ['370000'] } }, '请选择银行所在地'],
  [{ legalCredentialNumber: '37020219900520002x' }, '请输入正确的法人身份证号'],
  [{ businessLicenseUrl: '' }, '请上传营业执照'],
  [{ businessLicenseUrl: 'https://img.yaocen.example/1.JPG' }, undefined],
  [{ businessLicenseUrl: 'https://img.yaocen.example/1.gif' }, '请上传jpg格式的营业执照'],
  [{ telephone: '0532-88001234' }, undefined],
  [{ telephone: '880012' }, '请填写正确的注册电话'],
  [{ receiverRegionPath: undefined }, '请选择增票邮寄所属地区'],
])('validating the company data %p returns %s', (values, problem) => {
  expect(findProblem(getRows(company, vat, onboardingForm), values)).toBe(problem);
  expect(findProblem(getRows(company, vat, existingShopForm), values)).toBe(problem);
});

/** Error messages that differ between the forms for new and for existing shops. */
test.each<[keyof typeof PayeeType, Partial<MerchantValues>, string | undefined, string | undefined]>([
  ['company', { taxCode: '913702021234567' }, needsLongNumber, undefined],
  ['company', { address: '路'.repeat(51) }, '注册地址不能超过50个字符', undefined],
  ['company', { telephone: '' }, '请填写注册电话', '请输入公司注册电话'],
  ['person', { payAccountName: '买买提江阿不' }, undefined, '请输入正确的个人收款姓名'],
  [
    'person',
    { legalPersonName: '孙雅静', payAccountName: '孙静' },
    '持卡人姓名和个人信息姓名不一致',
    undefined,
  ],
  ['person', { legalPersonName: '', payAccountName: '' }, '请输入姓名', '请输入真实姓名'],
])(
  'validating the %s data %p returns %p in a new shop, and %p in an existing one',
  (payee, values, before, after) => {
    expect(findProblem(getRows(PayeeType[payee], vat, onboardingForm), values)).toBe(before);
    expect(findProblem(getRows(PayeeType[payee], vat, existingShopForm), values)).toBe(after);
  },
);

test('for an electronic invoice, a company needs an 18-character tax number, but a person can enter a shorter one', () => {
  const taxCode = '913702021234567';
  expect(findProblem(getRows(company, electronic, existingShopForm), { taxCode })).toBe(needsLongNumber);
  expect(findProblem(getRows(person, electronic, existingShopForm), { taxCode })).toBeUndefined();
  expect(findProblem(getRows(person, electronic, existingShopForm), { taxCode: '12' })).toBe(
    '统一社会信用代码应为15或者18或者20位大写字母、数字组成',
  );
});

test.each([
  ['', ''],
  ['//img.yaocen.example/1.jpg', 'https://img.yaocen.example/1.jpg'],
  ['http://img.yaocen.example/1.jpg', 'https://img.yaocen.example/1.jpg'],
  ['img.yaocen.example/1.jpg', 'https://img.yaocen.example/1.jpg'],
])('toHttps turns the image URL %p into %p', (url, sent) => {
  expect(toHttps(url)).toBe(sent);
});

test('data from the server is sent back unchanged, without the fields of the other account type', () => {
  const payInfoMap = {
    payAccountName: '孙雅静',
    payBankAccount: '6222020000000058',
    payBankId: '102',
    payBankName: '中国工商银行',
    subBank: '崂山支行',
    phone: '13800000006',
    provinceId: '370000',
    province: '山东省',
    cityId: '370200',
    city: '青岛市',
    authUrl: '//img.yaocen.example/4.jpg',
  };
  const values = toFormValues({
    payInfoMap,
    cpcnInfoMap: { legalPersonName: '孙雅静', legalCredentialNumber: '370202199005200026' },
  });
  const common = { bankAccountName: '孙雅静', idcard: '370202199005200026' };
  const { phone, ...companyPayInfo } = payInfoMap;

  const sent = (payee: PayeeType) =>
    toMerchantUpdate(58, values, { payee, invoiceType: '1', isOpenAccount: 0 });
  expect(sent(person).payInfoMap).toEqual({
    ...payInfoMap,
    ...common,
    authUrl: 'https://img.yaocen.example/4.jpg',
    bankAccountType: 11,
  });
  expect(sent(company).payInfoMap).toEqual({
    ...companyPayInfo,
    ...common,
    bankNumber: '',
    authUrl: '',
    bankAccountType: 12,
  });
  expect(Object.keys(sent(person).invoiceInfoMap)).toEqual([
    'invoiceType',
    'fullName',
    'taxCode',
    'businessLicenseUrl',
    'basicAccountOpeningCertificate',
  ]);
});
