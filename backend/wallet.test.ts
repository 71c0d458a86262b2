/** @jest-environment node */

import { createTestClient } from './createTestClient';
import { getBalance } from './domain/wallet/transactionHistory';
import { createBackend } from './server';

const EMPLOYEE = 1002;
const WALLET = '/api/quorvel/newretail/wallet/accounts';

async function openWallet(mobile = '13800000002') {
  const backend = createBackend();
  const owner = await createTestClient(backend, mobile);
  return {
    backend,
    owner,
    balance: () => getBalance(backend.state, EMPLOYEE, 'money'),
    check: async (password: string) => (await owner.post(`${WALLET}/check/pay`, { password })).body,
    withdraw: async (amount: number) =>
      (await owner.post(`${WALLET}/withdrawal?amount=${amount}&remark=`)).body,
    pass: (pass: number) => owner.post('/_backend/clock', { pass }),
  };
}

test('each password check allows one withdrawal, up to the balance', async () => {
  const { balance, check, withdraw } = await openWallet();
  const before = balance();
  expect(await withdraw(1000)).toMatchObject({ code: 400 });
  await check('123456');
  expect(await withdraw(before + 1)).toEqual({ code: 400, message: '可提现余额不足' });
  await check('123456');
  expect(await withdraw(1000)).toEqual({ code: 20 });
  expect(await withdraw(1000)).toMatchObject({ code: 400 });
  expect(balance()).toBe(before - 1000);
});

test('three wrong passwords lock the wallet for two hours, or until a new password is set', async () => {
  const { owner, check, pass } = await openWallet();
  const lock = async () => {
    const responses = [await check('1'), await check('2'), await check('3'), await check('123456')];
    expect(responses.map(({ message }) => message.match(/\d+/)[0])).toEqual(['2', '1', '120', '120']);
  };
  await lock();
  await pass(2 * 3600_000);
  expect(await check('123456')).toEqual({ code: 200 });
  await lock();
  expect((await owner.get(`${WALLET}/create/pay?payPassword=135790`)).status).toBe(400);
  await owner.get(`${WALLET}/bind/check-sms?code=123456`);
  await owner.get(`${WALLET}/create/pay?payPassword=135790`);
  expect(await check('135790')).toEqual({ code: 200 });
});
