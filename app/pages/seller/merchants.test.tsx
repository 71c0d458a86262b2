import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { wait } from 'app/core/wait';
import { AccountStatus, AuditStatus } from 'app/domain/merchant';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';
import { createSellerAccounts, reviewSellerAccount } from 'backend/domain/shops/sellerOnboarding';
import { SIGNBOARDS } from 'backend/domain/shops/shops';
import { remitVerificationAmount } from 'backend/domain/wallet/bankVerification';

const OWNER = 1006;
/** How long a button ignores further taps. */
const BUTTON_LOCK_MS = 1020;

/** Opens the form of a company whose data has been approved, but which has no account on the payment platform yet. */
async function openApprovedForm() {
  const app = await openTestApp({ as: '13800000006' });
  const [running] = Object.values(createSellerAccounts());
  const imageUrl = '//img.yaocen.example/upload/1.jpg';
  Object.assign(app.backend.state.sellerAccounts[58], {
    hasAcceptedAgreement: true,
    detail: {
      ...running.detail,
      cpcnStatus: undefined,
      invoiceInfoMap: {
        ...running.detail.invoiceInfoMap,
        businessLicenseUrl: imageUrl,
        basicAccountOpeningCertificate: imageUrl,
        invoiceUrl: imageUrl,
      },
      cpcnInfoMap: {
        ...running.detail.cpcnInfoMap,
        legalCredentialImageA: imageUrl,
        legalCredentialImageB: imageUrl,
      },
    },
  });
  await app.open('InformationMaintenance', { o2oShopId: 58 });
  return app;
}

test('keeps the form input when the session expires and the user logs in again', async () => {
  const { open, backend, store } = await openTestApp({ as: '13800000006' });
  backend.state.sellerAccounts[58].hasAcceptedAgreement = true;
  await open('InformationMaintenance', { o2oShopId: 58 });
  fireEvent.changeText(screen.getByPlaceholderText('请准确输入开户支行名称，如***路支行'), '香港中路支行');
  backend.state.sessions.clear();
  await act(() => store.dispatch({ type: 'user/getReceiverInfo', payload: {} }).catch(() => {}));
  await waitFor(() => expect(store.getState().router.currentRoute).toBe('Login'));
  const user = { loginBy: '13800000006', password: 'Aa123456', isCompany: false };
  await act(() => store.dispatch({ type: 'user/login', payload: { user, isFastLogin: false } }));
  await waitFor(() => expect(store.getState().router.currentRoute).toBe('InformationMaintenance'));
  expect(screen.getByDisplayValue('香港中路支行')).toBeOnTheScreen();
});

test('shows no error if the response to a submission is lost but the server has received the data', async () => {
  const { open, press, backend } = await openApprovedForm();
  const { detail } = backend.state.sellerAccounts[58];
  detail.status = AuditStatus.rejected;
  await open('InformationMaintenance', { o2oShopId: 58 });
  backend.addFault('PUT /api/quorvel/o2o/customer/detail/confirm lost');
  await press('确认提交');
  await press('确定');
  expect(detail.status).toBe(AuditStatus.underReview);
  expect(screen.queryByText(/当前网络异常/)).toBeNull();
  expect(screen.getByText('提交成功, 退出中...')).toBeOnTheScreen();
});

test.each([
  ['企业认证', AuditStatus.approved, { cpcnStatus: AccountStatus.unconfirmed }],
  ['确认提交', AuditStatus.rejected, { status: AuditStatus.underReview }],
])(
  "%s doesn't report success if the data never reached the server, even if the status of the review has changed",
  async (button, status, changes) => {
    const { open, press, backend } = await openApprovedForm();
    const { detail } = backend.state.sellerAccounts[58];
    const cpcnInfoMap = { ...detail.cpcnInfoMap, legalPersonName: '', legalCredentialNumber: '' };
    Object.assign(detail, { status, cpcnInfoMap });
    await open('InformationMaintenance', { o2oShopId: 58 });
    fireEvent.changeText(screen.getByPlaceholderText('请输入法人姓名'), '王海峰');
    fireEvent.changeText(screen.getByPlaceholderText('请输入法人身份证号'), '370202198503120015');
    Object.assign(detail, changes);
    backend.addFault('PUT /api/quorvel/o2o/customer/detail/confirm 504');
    await press(button);
    await press('确定');
    expect(backend.requestsTo('PUT /api/quorvel/o2o/customer/detail/confirm')).toHaveLength(1);
    expect(screen.queryByText(/提交成功/)).toBeNull();
  },
);

test('shows why the payment platform rejected the account, and keeps the form open for corrections', async () => {
  const { press, backend } = await openApprovedForm();
  expect(screen.queryByDisplayValue('青岛海峰家电有限公司')).toBeNull();
  backend.state.sellerAccounts[58].nextAccountRejection = '账号与户名不符';
  await press('企业认证');
  await press('确定');
  expect(screen.getByText('审核失败')).toBeOnTheScreen();
  expect(screen.getByText('账号与户名不符')).toBeOnTheScreen();
  await press('确定');
  expect(screen.getByDisplayValue('青岛海峰家电有限公司')).toBeOnTheScreen();
});

test('a merchant who returns to the app after the review sees the result and can correct the data', async () => {
  const { open, press, backend, advanceTime, settled } = await openApprovedForm();
  const { detail } = backend.state.sellerAccounts[58];
  detail.status = AuditStatus.underReview;
  await open('InformationMaintenance', { o2oShopId: 58 });
  expect(screen.getByText('审核中')).toBeOnTheScreen();
  reviewSellerAccount(backend.state, 58, '营业执照不清晰');
  advanceTime(3 * 24 * 3_600_000);
  act(() => simulateDevice.setAppState('active'));
  await settled();
  expect(screen.getByText('拒绝原因：营业执照不清晰')).toBeOnTheScreen();
  await press('确认提交');
  await press('确定');
  expect(detail.status).toBe(AuditStatus.underReview);
});

test('invoices can be mailed to a city without districts', async () => {
  const { open, press, backend } = await openApprovedForm();
  const { detail } = backend.state.sellerAccounts[58];
  detail.status = AuditStatus.rejected;
  await open('InformationMaintenance', { o2oShopId: 58 });
  fireEvent.press(screen.getByLabelText(/所在地区/));
  for (const text of ['广东省', '东莞市', '确认提交', '确定']) await press(text);
  expect(detail.invoiceInfoMap).toMatchObject({ receiverCityId: '441900', receiverRegionId: '441900' });
});

test("a second tap while the account is being requested doesn't request it again", async () => {
  const { press, settled, backend } = await openApprovedForm();
  const respond = backend.holdResponse('PUT /api/quorvel/o2o/customer/detail/confirm');
  await press('企业认证');
  fireEvent.press(screen.getByText('确定'));
  await act(() => wait(BUTTON_LOCK_MS));
  fireEvent.press(screen.getByText('企业认证'));
  respond();
  await settled();
  await press('确定');
  expect(screen.queryByText('确认店铺收款信息无误！')).toBeNull();
});

test('a company verifies its account with the transferred amount, even if the response to the first request was lost', async () => {
  const { press, store, backend } = await openApprovedForm();
  backend.addFault('PUT /api/quorvel/o2o/customer/detail/confirm lost');
  const tryAmount = async (amount: string) => {
    fireEvent.changeText(screen.getByPlaceholderText('请输入打款金额'), amount);
    await press('确认');
  };
  await press('企业认证');
  await press('确定');
  expect(screen.getByText('提交成功')).toBeOnTheScreen();
  await press('确定');

  remitVerificationAmount(backend.state, OWNER, 29);
  await tryAmount('1');
  await screen.findByText('请输入正确的打款金额');
  for (const words of [/还可以输入2次/, /还可以输入1次/, '打款金额已连续输错3次，请选择重新打款']) {
    await tryAmount('0.3');
    expect(screen.getByText(words)).toBeOnTheScreen();
    await press('确定');
  }
  await press('重新打款');
  expect(screen.queryByText('重新打款')).toBeNull();
  await tryAmount('0.29');
  expect(screen.getByText('开户成功！')).toBeOnTheScreen();
  await press('确定');
  expect(screen.getByText('店铺信息管理')).toBeOnTheScreen();
  expect(store.getState().wallet.status).toMatchObject({ isOpenAccountSuccess: true, bankStatus: true });
});

test('if the response to the verification is lost, the user is taken to the open shop instead of verifying again', async () => {
  const { press, store, backend } = await openApprovedForm();
  for (const text of ['企业认证', '确定', '确定']) await press(text);
  remitVerificationAmount(backend.state, OWNER, 29);
  backend.addFault('POST /api/quorvel/o2o/customer/detail/bind/check-amount lost');
  fireEvent.changeText(screen.getByPlaceholderText('请输入打款金额'), '0.29');
  await press('确认');
  await press('去查看');
  expect(screen.getByText('店铺信息管理')).toBeOnTheScreen();
  expect(store.getState().wallet.status).toMatchObject({ isOpenAccountSuccess: true });
});

test('a shop owner can renew the authorization and choose another banner', async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000005' });
  const shop = backend.state.partnerShops[57];
  await open('O2OShopInfo', { shopId: 57 });
  expect(screen.getByText('请在30天内续签')).toBeOnTheScreen();
  await press('申请续签');
  await press('确定');
  expect(backend.state.now() - shop.authorizedAt).toBeLessThan(60_000);

  await open('O2OShopInfo', { shopId: 57 });
  expect(screen.queryByText('请在30天内续签')).toBeNull();
  await press('更改样式');
  await press('店招2');
  await press('确定');
  expect(shop.logo).toBe(SIGNBOARDS[1]);
  expect(screen.getByText('店铺信息管理')).toBeOnTheScreen();
});

test("an owner who has already accepted the agreement isn't logged out by declining it", async () => {
  const { open, press, store } = await openTestApp({ as: '13800000005' });
  await open('SellerProtocol', { showBottomBtn: true });
  await press('不同意');
  expect(screen.queryByText('不同意')).toBeNull();
  expect(store.getState().user.isLogin).toBe(true);
});
