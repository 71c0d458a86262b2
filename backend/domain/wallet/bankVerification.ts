import type { Fen } from 'app/core/format/money';
import type { BankCard } from 'app/domain/bankCard';
import { AccountStatus } from 'app/domain/merchant';
import { HttpError } from '../../httpError';
import type { BackendState } from '../../state';
import { findPerson, SMS_CODE } from '../accounts/people';
import { setBankCard } from './wallets';

/**
 * A bank account whose owner still has to be verified, either by a small amount that is sent to it or by an SMS code.
 */
export interface BankVerification {
  account: Omit<BankCard, 'id'>;
  /** The amount that the payment platform has sent to the account. */
  remittedAmount?: Fen;
  attemptsLeft: number;
}

const MAX_ATTEMPTS = 3;
const VERIFIED = 30;
const FAILED = 40;

export function startBankVerification(
  { bankVerifications }: BackendState,
  personId: number,
  account: BankVerification['account'],
) {
  bankVerifications.set(personId, { account, attemptsLeft: MAX_ATTEMPTS });
}

function getBankVerification({ bankVerifications }: BackendState, personId: number): BankVerification {
  const proof = bankVerifications.get(personId);
  if (!proof) throw new HttpError(400, '没有待验证的银行账户');
  return proof;
}

export function remitVerificationAmount(state: BackendState, personId: number, amount: Fen) {
  getBankVerification(state, personId).remittedAmount = amount;
}

export function resetAttempts(state: BackendState, personId: number) {
  getBankVerification(state, personId).attemptsLeft = MAX_ATTEMPTS;
}

/**
 * Sets the account as the target of payouts. If it belongs to a new seller, this completes the onboarding of the shop.
 */
function completeVerification(state: BackendState, personId: number) {
  const { account } = getBankVerification(state, personId);
  setBankCard(state, personId, account);
  state.bankVerifications.delete(personId);
  const sellerAccount = state.sellerAccounts[Number(findPerson(state.people, personId).extra.o2oShopId)];
  if (sellerAccount?.detail.cpcnStatus === AccountStatus.unconfirmed)
    sellerAccount.detail.cpcnStatus = AccountStatus.ready;
}

export function verifyAmount(state: BackendState, personId: number, amount: Fen) {
  const proof = getBankVerification(state, personId);
  if (proof.attemptsLeft > 0 && amount === proof.remittedAmount) {
    completeVerification(state, personId);
    return { status: VERIFIED, message: '验证成功', availableVeriCount: proof.attemptsLeft };
  }
  proof.attemptsLeft = Math.max(0, proof.attemptsLeft - 1);
  const { attemptsLeft: availableVeriCount } = proof;
  const message = availableVeriCount ? `打款金额错误，还可以输入${availableVeriCount}次` : undefined;
  return { status: FAILED, message, availableVeriCount };
}

export function verifySmsCode(state: BackendState, personId: number, code: string) {
  getBankVerification(state, personId);
  if (code !== SMS_CODE) return { code: FAILED, message: '短信验证码错误' };
  completeVerification(state, personId);
  return { code: VERIFIED, message: '验证成功' };
}
