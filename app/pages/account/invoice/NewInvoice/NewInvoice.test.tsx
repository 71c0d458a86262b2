import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { findError } from 'app/components/form/rules';
import { pickImages, resizeImage } from 'app/core/device/imagePicker';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';
import { companyRules, electronicRules, toMailingValues, toVatInvoice } from './invoiceForm';

jest.mock('app/core/device/imagePicker');

const wrongTaxNumber = '纳税人识别码应为15或者18或者20位大写字母、数字组成';

test.each([
  ['taxRegisterNo', '91370202MA3XYZ1234', undefined],
  ['taxRegisterNo', '91370202ma3xyz1234', wrongTaxNumber],
  ['taxRegisterNo', '9137020212345678', wrongTaxNumber],
  ['registerPhone', '0532-88001234', undefined],
  ['registerPhone', '13800000001', undefined],
  ['registerPhone', '88001234', '请填写正确的电话号码'],
  ['title', '满'.repeat(51), '抬头名称不能超过50个字符'],
] as const)('validating the %s "%s" returns %s', (field, typed, problem) => {
  expect(findError({ ...companyRules, ...electronicRules }[field], typed, {})).toBe(problem);
});

const company = {
  companyName: '青岛海风餐饮管理有限公司',
  taxRegisterNo: '91370202MA3ABC5678',
  registerAddress: '香港中路 61 号',
  registerPhone: '0532-88001234',
  registerBank: '青岛银行',
  bankAccount: '802010200123456',
};

test('rejects a mailing address of more than 256 characters', () => {
  const mailing = toMailingValues({ province: '山东省', city: '青岛市', detail: '号'.repeat(251) });
  expect(toVatInvoice(company, mailing)).toBe('寄件地址度不超过256字符');
  expect(toVatInvoice(company, { ...mailing, detailAddress: '号'.repeat(250) })).toMatchObject({
    title: company.companyName,
    type: 2,
  });
});

const type = (placeholder: string, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);

async function fillCompany(press: (text: string) => Promise<void>) {
  await press('增值税发票');
  type('请填写单位名称', company.companyName);
  type('请填写纳税人识别码', company.taxRegisterNo);
  type('请填写注册地址', company.registerAddress);
  type('请填写注册电话', company.registerPhone);
  type('请填写开户银行', company.registerBank);
  type('请填写开户银行账号', company.bankAccount);
}

test("the next step doesn't open while the tax certificate is uploading", async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000001' });
  let finishResizing = () => {};
  jest.mocked(pickImages).mockResolvedValue([{ uri: 'a', width: 1, height: 1 }]);
  jest.mocked(resizeImage).mockReturnValue(
    new Promise((resolve) => {
      finishResizing = () =>
        resolve({ data: 'data:image/jpeg;base64,/9j/', type: 'image/jpeg', name: 'a.jpg', size: 3 });
    }),
  );
  await open('NewInvoice');
  await fillCompany(press);
  await press('上传');
  await press('下一步');
  expect(screen.queryByText('提交')).toBeNull();
  finishResizing();
  await screen.findByText('图片上传成功');
  await press('下一步');
  await press('提交');
  const [{ body }] = backend.requestsTo('POST /api/buyer/invoice');
  expect(body).toMatchObject({ detail: { taxCertificate: expect.stringContaining('/upload/') } });
});

test('the mailing address is prefilled with the default address even if that failed to load at first', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { open, press, backend, settled } = await openTestApp({ as: '13800000001' });
  backend.addFault('GET /api/buyer/receiver-infos 500');
  await open('NewInvoice');
  backend.state.faults.length = 0;
  act(() => simulateDevice.setAppState('active'));
  await settled();
  await fillCompany(press);
  await press('下一步');
  expect(screen.getByText('默认寄送地址: ')).toBeOnTheScreen();
});

test('a VAT invoice is mailed to the default address, and an electronic one contains none of its data', async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000001' });
  const sent = () => backend.requestsTo('POST /api/buyer/invoice').map(({ body }) => body);

  await open('Invoice');
  await press('新增开票信息');
  await fillCompany(press);
  await press('下一步');
  await screen.findByText('默认寄送地址: ');
  fireEvent.press(screen.getByText('提交'));
  fireEvent.press(screen.getByText('提交'));
  await waitFor(() => expect(screen.queryByText('提交')).toBeNull());
  const [address] = backend.state.addresses.filter(({ isDefault }) => isDefault);
  expect(sent()).toEqual([
    {
      title: company.companyName,
      isDefault: false,
      detail: {
        ...company,
        type: 2,
        receiveUserName: address.receiveUserName,
        mobile: address.mobile,
        province: address.province,
        provinceId: address.provinceId,
        city: address.city,
        cityId: address.cityId,
        region: address.region,
        regionId: address.regionId,
        street: address.street,
        streetId: address.streetId,
        detailAddress: address.detail,
      },
    },
  ]);

  await press('新增开票信息');
  await fillCompany(press);
  await press('下一步');
  await press('电子发票');
  type('请输入抬头', '林小满');
  await press('提交');
  expect(sent()[1]).toEqual({ title: '林小满', isDefault: false, detail: { type: 1, titleType: 1 } });
});
