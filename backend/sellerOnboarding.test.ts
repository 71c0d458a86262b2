/** @jest-environment node */

import { createTestClient } from './createTestClient';
import { createBackend } from './server';

const SHOP = 58;
const OWNER = 1006;

/**
 * The same form serves two steps: the tests send it with 0 to submit the details for review, and
 * with 1 after the approval to go on to the bank account.
 */
const update = (isOpenAccount: 0 | 1) => ({
  id: SHOP,
  type: 2,
  payInfoMap: {
    payAccountName: '孙雅静',
    payBankAccount: '6222020000000058',
    payBankId: '102',
    payBankName: '中国工商银行',
    subBank: '崂山支行',
    provinceId: '370000',
    province: '山东省',
    cityId: '370200',
    city: '青岛市',
    phone: '13800000006',
    authUrl: '',
    bankAccountName: '孙雅静',
    bankAccountType: 11,
    idcard: '370202199005200026',
  },
  invoiceInfoMap: {
    invoiceType: 1,
    fullName: '雅静电器',
    taxCode: '91370202MA3C5H8P2X',
    businessLicenseUrl: 'https://img.yaocen.example/1.jpg',
    basicAccountOpeningCertificate: '',
  },
  cpcnInfoMap: {
    legalPersonName: '孙雅静',
    legalCredentialNumber: '370202199005200026',
    legalCredentialImageA: 'https://img.yaocen.example/2.jpg',
    legalCredentialImageB: 'https://img.yaocen.example/3.jpg',
  },
  isOpenAccount,
});

test('the account record shows each completed step of the seller onboarding', async () => {
  const owner = await createTestClient(createBackend(), '13800000006');
  const states = async () => {
    // The four values keep this order in the joined string, so 'true 1 0 0' means signed and
    // submitted, but neither approved nor given a wallet account.
    const { isSign, customerStatus, checkStatus, walletAccountStatus } = (
      await owner.get(`/api/quorvel/user/${OWNER}`)
    ).body.extra;
    return [isSign, customerStatus, checkStatus, walletAccountStatus].join(' ');
  };
  const send = async (isOpenAccount: 0 | 1) =>
    (await owner.put('/api/quorvel/o2o/customer/detail/confirm', update(isOpenAccount))).body;
  const simulate = (name: string, body: object) => owner.post(`/_backend/events/${name}`, body);

  expect(await states()).toBe('false 0 0 0');
  await owner.put('/api/quorvel/o2o/shop/agreements/confirm?agreementId=12');
  expect(await states()).toBe('true 0 0 0');
  await send(0);
  expect(await states()).toBe('true 1 0 0');
  // A second submission is refused while the first still waits for its review. The 400 is read
  // from the body, since `send` drops the HTTP status.
  expect(await send(0)).toMatchObject({ status: 400 });

  // A review with a reason rejects the seller. The later call without a reason approves.
  await simulate('reviewSeller', { shopId: SHOP, reason: '营业执照不清晰' });
  expect((await owner.get(`/api/quorvel/o2o/customer/detail/${SHOP}`)).body).toMatchObject({
    status: -2,
    rejectReason: '营业执照不清晰',
  });
  // The rejected details must be submitted again before the next review can approve them.
  await send(0);
  await simulate('reviewSeller', { shopId: SHOP });
  expect(await states()).toBe('true 1 1 0');

  await simulate('rejectSellerAccount', { shopId: SHOP, reason: '卡号与姓名不符' });
  // The simulated rejection affects one attempt: the first call reports it with status 40, and the
  // identical second call gets 53.
  expect(await send(1)).toEqual({ code: 2000, status: 40, message: '卡号与姓名不符' });
  expect(await send(1)).toEqual({ code: 2000, status: 53 });
  // Confirming the SMS code is the last step and turns the fourth value from 0 to 1.
  await owner.get('/api/quorvel/newretail/trade/bank/bind/check-sms?code=123456');
  expect(await states()).toBe('true 1 1 1');
});

test("a seller can't view or renew another seller's shop", async () => {
  // This phone number belongs to the owner of shop 58, so shop 57 is someone else's.
  const other = await createTestClient(createBackend(), '13800000006');
  expect((await other.get('/api/quorvel/o2o/customer/detail/57')).status).toBe(403);
  expect((await other.put('/api/quorvel/o2o/shops/renewal?id=57')).status).toBe(403);
});

test('three wrong amounts use up the attempts to verify a bank account, until a new amount is sent', async () => {
  const owner = await createTestClient(createBackend(), '13800000006');
  await owner.put('/api/quorvel/o2o/customer/detail/confirm', update(0));
  await owner.post('/_backend/events/reviewSeller', { shopId: SHOP });
  await owner.put('/api/quorvel/o2o/customer/detail/confirm', update(1));
  // The event fixes the amount at 29, so the test knows which guess is right.
  await owner.post('/_backend/events/sendVerificationAmount', { personId: OWNER, amount: 29 });
  const prove = async (amount: number) =>
    (await owner.form('/api/quorvel/o2o/customer/detail/bind/check-amount', { amount })).body;

  // Each guess of 30 instead of 29 costs one attempt. The calls are awaited in turn, so the count
  // falls 2, 1, 0.
  for (const left of [2, 1, 0]) expect(await prove(30)).toMatchObject({ availableVeriCount: left });
  // With no attempts left, even the correct amount is refused with status 40.
  expect(await prove(29)).toMatchObject({ status: 40 });
  // Sending again restores the attempts. The right amount is still 29, which now gives status 30.
  await owner.form('/api/quorvel/newretail/trade/bank/bindCardResend', { bankAccountType: '12' });
  expect(await prove(29)).toMatchObject({ status: 30 });
});
