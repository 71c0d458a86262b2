/*
 * Holds one pending bank account per person in `state.bankProofs` until it is proven by the
 * remitted amount or an SMS code. `toProve` has to come first, since every other step throws a 400
 * without an entry. Either check ends in `bind`, which links the card and removes the entry.
 */
import type { Fen } from 'app/core/format/money';
import type { BankCard } from 'app/records/bankCard';
import { AccountStatus } from 'app/records/merchant';
import { HttpError } from '../httpError';
import type { MallState } from '../state';
import { personById, SMS_CODE } from './people';
import { bindCard } from './wallets';

/** A bank account that somebody has yet to show to be theirs: by a small amount sent there, or by a code. */
export interface BankProof {
  account: Omit<BankCard, 'id'>;
  /** What the payment platform has sent there. */
  remitted?: Fen;
  triesLeft: number;
}

const TRIES = 3;
const PROVEN = 30;
const WRONG = 40;

export function toProve({ bankProofs }: MallState, personId: number, account: BankProof['account']) {
  bankProofs.set(personId, { account, triesLeft: TRIES });
}

function proofOf({ bankProofs }: MallState, personId: number): BankProof {
  const proof = bankProofs.get(personId);
  if (!proof) throw new HttpError(400, '没有待验证的银行账户');
  return proof;
}

export function remitVerificationAmount(state: MallState, personId: number, amount: Fen) {
  proofOf(state, personId).remitted = amount;
}

export function remitAgain(state: MallState, personId: number) {
  // Restores the tries but leaves `remitted` as it was, so the earlier amount still counts until
  // another is recorded.
  proofOf(state, personId).triesLeft = TRIES;
}

/** Money goes to the account from now on; a merchant's shop opens. */
function bind(state: MallState, personId: number) {
  const { account } = proofOf(state, personId);
  bindCard(state, personId, account);
  state.bankProofs.delete(personId);
  // Someone without a shop id gives `Number(undefined)`, NaN, which finds no merchant, so only the
  // card is bound.
  const merchant = state.merchants[Number(personById(state.people, personId).extra.o2oShopId)];
  if (merchant?.detail.cpcnStatus === AccountStatus.toProve) merchant.detail.cpcnStatus = AccountStatus.ready;
}

export function checkAmount(state: MallState, personId: number, amount: Fen) {
  const proof = proofOf(state, personId);
  // With no tries left even the right amount fails, until `remitAgain`. Before any remittance
  // `remitted` is undefined and no number equals it.
  if (proof.triesLeft > 0 && amount === proof.remitted) {
    bind(state, personId);
    return { status: PROVEN, message: '验证成功', availableVeriCount: proof.triesLeft };
  }
  // Three wrong amounts leave 2, 1, then 0 tries; at 0 the message is left out.
  proof.triesLeft = Math.max(0, proof.triesLeft - 1);
  const { triesLeft: availableVeriCount } = proof;
  const message = availableVeriCount ? `打款金额错误，还可以输入${availableVeriCount}次` : undefined;
  return { status: WRONG, message, availableVeriCount };
}

export function checkSmsCode(state: MallState, personId: number, code: string) {
  proofOf(state, personId);
  if (code !== SMS_CODE) return { code: WRONG, message: '短信验证码错误' };
  bind(state, personId);
  return { code: PROVEN, message: '验证成功' };
}
