import { act, fireEvent, screen } from '@testing-library/react-native';
import { type AddressValues, addressRules, toReceiverInfo } from 'app/components/address/addressForm';
import { findError } from 'app/components/form/rules';
import { openTestApp } from 'app/testing/testApp';

const name = (length: number) => '林'.repeat(length);

test.each([
  ['receiveUserName', '', '请输入收货人姓名'],
  ['receiveUserName', '   ', '请输入收货人姓名'],
  ['receiveUserName', name(50), undefined],
  ['receiveUserName', ` ${name(49)} `, '收件人长度不能超过50'],
  ['mobile', '12800000000', '请输入正确的手机号'],
  ['detail', '路'.repeat(51), '详细地址不能超过50'],
  ['postcode', '', undefined],
  ['postcode', '26607', '请输入6位的邮政编码'],
  ['postcode', '2660711', '请输入6位的邮政编码'],
] as const)('validating the %s "%s" returns %s', (field, typed, problem) => {
  expect(findError(addressRules[field], typed, {})).toBe(problem);
});

const area = {
  province: '山东省',
  provinceId: 370000,
  city: '青岛市',
  cityId: 370200,
  region: '市南区',
  regionId: 370202,
  street: '',
  streetId: '',
};
const typed: AddressValues = {
  receiveUserName: ' 林小满 ',
  mobile: '13800000001',
  phone: '',
  area,
  detail: '香港中路 61 号',
  postcode: '',
  isDefault: false,
};

test.each([
  ['accepts', '0532-8800123'],
  ['rejects', '0532-88001234-567'],
  ['rejects', '0532转8'],
  ['rejects', '0532ext8'],
])('%s the landline number %s', (verdict, phone) => {
  const record = toReceiverInfo({ ...typed, phone });
  expect(typeof record === 'string' ? false : record.phone === phone).toBe(verdict === 'accepts');
});

const editor = { type: 'edit', forSelect: false } as const;
const saved = {
  ...typed,
  ...area,
  id: 501,
  updatedAt: 1,
  receiveUserName: '林小满',
  isDefault: true,
};

test('a double tap saves an address once, trimmed and on one line', async () => {
  const { open, backend, settled } = await openTestApp({ as: '13800000001' });
  backend.addFault('PUT /api/buyer/receiver-infos/501 300ms');
  await open('AddAddress', { ...editor, addressMsg: saved });
  fireEvent.changeText(screen.getByPlaceholderText('请输入详细地址'), ' 香港中路\n62 号 ');
  fireEvent.press(screen.getByText('设为默认地址'));
  const button = screen.getByText('保存地址');
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await screen.findByText('地址消息已更新');
  fireEvent.press(button);
  await settled();
  const sent = backend.requestsTo('PUT /api/buyer/receiver-infos/501');
  expect(sent).toHaveLength(1);
  expect(sent[0].body).toEqual({
    ...(toReceiverInfo(typed) as object),
    detail: '香港中路 62 号',
    isDefault: false,
  });
});

test('if the server responds without a saved address, the user sees an error and the form keeps its input', async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000001' });
  backend.addFault('PUT /api/buyer/receiver-infos/501 false');
  await open('AddAddress', { ...editor, addressMsg: saved });
  await press('保存地址');
  await screen.findByText('当前网络异常，请稍后重试');
  expect(screen.getByDisplayValue('香港中路 61 号')).toBeOnTheScreen();
});

test('an address can be in a city without districts', async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000001' });
  await open('AddAddress', { type: 'add', forSelect: false });
  fireEvent.changeText(screen.getByPlaceholderText('请输入收货人姓名'), '林小满');
  fireEvent.changeText(screen.getByPlaceholderText('请填写收货人手机号'), '13800000001');
  fireEvent.changeText(screen.getByPlaceholderText('请输入详细地址'), '鸿福路 1 号');
  fireEvent.press(screen.getByLabelText(/所在地区/));
  for (const text of ['广东省', '东莞市', '保存地址']) await press(text);
  expect(backend.state.addresses.at(-1)).toMatchObject({ city: '东莞市', regionId: 441900 });
});
