/*
 * Takes money out of a person's balance by adding a negative movement to the book; the balance
 * itself is not written here. The wallet must hold the permission to withdraw and a card, and the
 * permission is used up on the way.
 */
import { AccountType } from 'app/records/bankCard';
import { HttpError } from '../../httpError';
import type { MallState } from '../../state';
import { walletOf } from '../wallets';
import { nextId } from './book';
import { balanceOf } from './movements';

/** In fen, taken from what is paid out. */
const FEE = 50;
const COMPANY_FEE = 100;

/** Pays out once for each time that the payment password was typed. */
export function withdraw(state: MallState, personId: number, amount: number) {
  const wallet = walletOf(state, personId);
  const { card } = wallet;
  if (!wallet.mayWithdraw) throw new HttpError(400, '请先验证支付密码');
  if (!card) throw new HttpError(400, '请先绑定银行卡');
  // Cleared before the amount is checked, so a refusal below uses it up too, while a missing card
  // leaves it.
  wallet.mayWithdraw = false;
  const fee = card.bankAccountType === AccountType.company ? COMPANY_FEE : FEE;
  // With a fee of 50, an amount of 50 is refused and 51 passes.
  if (amount <= fee) throw new HttpError(400, '提现金额不能低于手续费');
  if (amount > balanceOf(state, personId, 'money')) throw new HttpError(400, '可提现余额不足');
  const { movements } = state.book;
  movements.push({
    id: nextId(movements, 1),
    personId,
    at: state.now(),
    of: 'money',
    amount: -amount,
    why: { kind: 'withdrawal', bank: card.bankName ?? '', card: card.bankAccountNumber ?? '' },
  });
}
