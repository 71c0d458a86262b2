/*
 * Checks a withdrawal and records it as a negative transaction in the ledger, from which
 * `getBalance` calculates the balance.
 */
import { AccountType } from 'app/domain/bankCard';
import { HttpError } from '../../httpError';
import type { BackendState } from '../../state';
import { getNextId } from '../ledger';
import { getBalance } from './transactionHistory';
import { requireWallet } from './wallets';

/** In fen. It is deducted from the amount. */
const WITHDRAWAL_FEE = 50;
const COMPANY_WITHDRAWAL_FEE = 100;

/** Withdraws money. The user has to enter the payment password before each withdrawal. */
export function withdraw(state: BackendState, personId: number, amount: number) {
  const wallet = requireWallet(state, personId);
  const { card } = wallet;
  if (!wallet.canWithdraw) throw new HttpError(400, '请先验证支付密码');
  if (!card) throw new HttpError(400, '请先绑定银行卡');
  // Used up before the amount is checked, so a refused amount also requires entering the password
  // again. A missing card doesn't use it up.
  wallet.canWithdraw = false;
  const fee = card.bankAccountType === AccountType.company ? COMPANY_WITHDRAWAL_FEE : WITHDRAWAL_FEE;
  // Something has to remain after the fee: with a fee of 50, an amount of 50 is refused and 51 is
  // accepted. This also excludes zero and negative amounts.
  if (amount <= fee) throw new HttpError(400, '提现金额不能低于手续费');
  if (amount > getBalance(state, personId, 'money')) throw new HttpError(400, '可提现余额不足');
  const { transactions } = state.ledger;
  transactions.push({
    id: getNextId(transactions, 1),
    personId,
    happenedAt: state.now(),
    currency: 'money',
    amount: -amount,
    reason: { kind: 'withdrawal', bank: card.bankName ?? '', card: card.bankAccountNumber ?? '' },
  });
}
