import { IdentityPhoto, type RealNameForm } from 'app/records/wallet';
import type { FastifyInstance } from 'fastify';
import { fields, integer, listOf, nonEmptyText, oneOf, record, text } from '../fields';
import { HttpError } from '../httpError';
import { checkCaptcha, checkCode } from '../records/checks';
import { tellIdentity, walletAccount } from '../records/identities';
import { balanceOf, unsettledOf } from '../records/ledger/movements';
import { withdraw } from '../records/ledger/withdraw';
import { problemOfPassword, setPassword } from '../records/payPasswords';
import { openWallet, walletOf } from '../records/wallets';
import { member } from '../session';

const IDENTITY = {
  userType: oneOf(11),
  isOpenAccount: oneOf(1),
  type: oneOf(0, 1),
  quorvelWalletAccount: record({ id: text, userType: oneOf(11) }),
  quorvelWalletAccountIndividual: record({
    id: text,
    phoneNumber: nonEmptyText,
    userName: nonEmptyText,
    credentialType: oneOf(0),
    credentialNumber: nonEmptyText,
    indAddress: text,
    indEmail: text,
  }),
  quorvelWalletImageList: listOf(
    record({
      id: text,
      imageType: oneOf(IdentityPhoto.portrait, IdentityPhoto.emblem),
      imageUrl: nonEmptyText,
      userType: oneOf(11),
    }),
  ),
};

/** What the app shows in words of its own comes as a code, with the reason. */
function toResultCode(act: () => string | undefined, code: number) {
  try {
    const message = act();
    return message ? { code: 400, message } : { code };
  } catch (error) {
    if (error instanceof HttpError && error.status === 400) return { code: 400, message: error.message };
    throw error;
  }
}

export function walletCalls(app: FastifyInstance) {
  const accounts = '/api/quorvel/newretail/wallet/accounts';

  app.get(`${accounts}/status`, (request) => {
    const wallet = openWallet(app.state, member(request).id);
    return {
      isOpenAccountSuccess: wallet !== undefined,
      payStatus: wallet?.payPassword ? 1 : 0,
      bankStatus: !!wallet?.card,
    };
  });

  app.get('/api/quorvel/member/walletAmount', (request) => {
    const { id } = member(request);
    return {
      usableAmount: balanceOf(app.state, id, 'money'),
      unsettledAmount: unsettledOf(app.state, id),
    };
  });

  app.get(`${accounts}/select`, (request) => walletAccount(app.state, member(request).id));
  app.post(`${accounts}/create`, (request) => {
    tellIdentity(app.state, member(request), fields(request.body, IDENTITY) as RealNameForm);
    return true;
  });

  app.post(`${accounts}/bind/send-sms`, (request) => {
    const { captcha } = fields(request.query, { captcha: nonEmptyText });
    walletOf(app.state, member(request).id);
    const { message } = toResultCode(() => void checkCaptcha(captcha), 200) as { message?: string };
    return { message, sendMsg: message === undefined };
  });
  app.get(`${accounts}/bind/check-sms`, (request) => {
    const wallet = walletOf(app.state, member(request).id);
    checkCode(fields(request.query, { code: nonEmptyText }).code);
    wallet.maySetPassword = true;
    return true;
  });

  app.get(`${accounts}/create/pay`, (request) => {
    const { payPassword } = fields(request.query, { payPassword: nonEmptyText });
    setPassword(app.state, member(request).id, payPassword);
    return true;
  });
  app.get(`${accounts}/update/pay`, (request) => {
    const { payPassword, password } = fields(request.query, {
      payPassword: nonEmptyText,
      password: nonEmptyText,
    });
    const { id } = member(request);
    const problem = problemOfPassword(app.state, id, payPassword);
    if (problem) throw new HttpError(400, problem);
    walletOf(app.state, id).maySetPassword = true;
    setPassword(app.state, id, password);
    return true;
  });

  app.post(`${accounts}/check/pay`, (request) => {
    const { id } = member(request);
    const { password } = fields(request.body, { password: nonEmptyText });
    return toResultCode(() => {
      const problem = problemOfPassword(app.state, id, password);
      walletOf(app.state, id).mayWithdraw = problem === undefined;
      return problem;
    }, 200);
  });
  app.post(`${accounts}/withdrawal`, (request) => {
    const { id } = member(request);
    const { amount } = fields(request.query, { amount: integer, remark: text });
    return toResultCode(() => void withdraw(app.state, id, amount), 20);
  });
}
