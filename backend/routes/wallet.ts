/*
 * Serves the signed-in user's wallet over HTTP, from identity form and payment password to balance
 * and withdrawal. The handlers identify the user, parse any input and pass `app.state` to the
 * domain functions, which do the work. Steps that span several requests are linked by flags on the
 * wallet: an accepted SMS code sets `canSetPassword`, and a password check sets `canWithdraw`.
 * Refusals reach the client either as an HTTP error or, through `toResultCode`, as a code inside a
 * normal reply.
 */
import { IdentityPhoto, type RealNameForm } from 'app/domain/wallet';
import type { FastifyInstance } from 'fastify';
import { checkCaptcha, checkSmsCode } from '../domain/accounts/loginChecks';
import { submitIdentity, toWalletAccount } from '../domain/wallet/identities';
import { getPasswordError, setPaymentPassword } from '../domain/wallet/paymentPasswords';
import { getBalance, getUnsettledAmount } from '../domain/wallet/transactionHistory';
import { findOpenWallet, requireWallet } from '../domain/wallet/wallets';
import { withdraw } from '../domain/wallet/withdraw';
import { HttpError } from '../httpError';
import { integer, listOf, nonEmptyText, objectOf, oneOf, parseFields, text } from '../parseFields';
import { requireUser } from '../session';

/**
 * The create route casts the parsed result to `RealNameForm`, so the compiler may miss a mismatch.
 * Keep these fields in step with that type by hand.
 */
const IDENTITY = {
  userType: oneOf(11),
  isOpenAccount: oneOf(1),
  type: oneOf(0, 1),
  quorvelWalletAccount: objectOf({ id: text, userType: oneOf(11) }),
  quorvelWalletAccountIndividual: objectOf({
    id: text,
    phoneNumber: nonEmptyText,
    userName: nonEmptyText,
    credentialType: oneOf(0),
    credentialNumber: nonEmptyText,
    indAddress: text,
    indEmail: text,
  }),
  quorvelWalletImageList: listOf(
    objectOf({
      id: text,
      imageType: oneOf(IdentityPhoto.portrait, IdentityPhoto.emblem),
      imageUrl: nonEmptyText,
      userType: oneOf(11),
    }),
  ),
};

/** Returns `{ code, message }` with the status 200 even for errors, as the real server does for the wallet. */
function toResultCode(act: () => string | undefined, code: number) {
  try {
    // A refusal can be returned as a message or thrown as a 400, and both give the same body. An
    // empty message counts as success.
    const message = act();
    return message ? { code: 400, message } : { code };
  } catch (error) {
    // Errors with another status, such as a 401, go on to the app's error handler and keep their
    // HTTP status.
    if (error instanceof HttpError && error.status === 400) return { code: 400, message: error.message };
    throw error;
  }
}

export function walletRoutes(app: FastifyInstance) {
  const accounts = '/api/quorvel/newretail/wallet/accounts';

  app.get(`${accounts}/status`, (request) => {
    const wallet = findOpenWallet(app.state, requireUser(request).id);
    return {
      isOpenAccountSuccess: wallet !== undefined,
      payStatus: wallet?.payPassword ? 1 : 0,
      bankStatus: !!wallet?.card,
    };
  });

  app.get('/api/quorvel/member/walletAmount', (request) => {
    const { id } = requireUser(request);
    return {
      usableAmount: getBalance(app.state, id, 'money'),
      unsettledAmount: getUnsettledAmount(app.state, id),
    };
  });

  app.get(`${accounts}/select`, (request) => toWalletAccount(app.state, requireUser(request).id));
  app.post(`${accounts}/create`, (request) => {
    submitIdentity(app.state, requireUser(request), parseFields(request.body, IDENTITY) as RealNameForm);
    return true;
  });

  app.post(`${accounts}/bind/send-sms`, (request) => {
    const { captcha } = parseFields(request.query, { captcha: nonEmptyText });
    requireWallet(app.state, requireUser(request).id);
    // `void` drops the checker's result, so a message can come only from a thrown 400. The code
    // 200 is not used, because the reply below is built from the message alone.
    const { message } = toResultCode(() => void checkCaptcha(captcha), 200) as { message?: string };
    return { message, sendMsg: message === undefined };
  });
  app.get(`${accounts}/bind/check-sms`, (request) => {
    const wallet = requireWallet(app.state, requireUser(request).id);
    // The result is ignored, so a wrong code has to throw to keep the flag below from being set.
    checkSmsCode(parseFields(request.query, { code: nonEmptyText }).code);
    wallet.canSetPassword = true;
    return true;
  });

  app.get(`${accounts}/create/pay`, (request) => {
    const { payPassword } = parseFields(request.query, { payPassword: nonEmptyText });
    setPaymentPassword(app.state, requireUser(request).id, payPassword);
    return true;
  });
  app.get(`${accounts}/update/pay`, (request) => {
    const { payPassword, password } = parseFields(request.query, {
      payPassword: nonEmptyText,
      password: nonEmptyText,
    });
    const { id } = requireUser(request);
    // Here `payPassword` is the current password and `password` the new one, whereas in create/pay
    // `payPassword` is the new one.
    const problem = getPasswordError(app.state, id, payPassword);
    if (problem) throw new HttpError(400, problem);
    // The correct current password takes the place of the SMS code, so this sets the same flag as
    // check-sms before the password is replaced.
    requireWallet(app.state, id).canSetPassword = true;
    setPaymentPassword(app.state, id, password);
    return true;
  });

  app.post(`${accounts}/check/pay`, (request) => {
    const { id } = requireUser(request);
    const { password } = parseFields(request.body, { password: nonEmptyText });
    return toResultCode(() => {
      const problem = getPasswordError(app.state, id, password);
      // Assigned on failure too, so a wrong password after a correct one takes the permission away
      // again.
      requireWallet(app.state, id).canWithdraw = problem === undefined;
      return problem;
    }, 200);
  });
  app.post(`${accounts}/withdrawal`, (request) => {
    const { id } = requireUser(request);
    const { amount } = parseFields(request.query, { amount: integer, remark: text });
    // Success is code 20 here, not 200 as in check/pay. A refusal has code 400 in both.
    return toResultCode(() => void withdraw(app.state, id, amount), 20);
  });
}
