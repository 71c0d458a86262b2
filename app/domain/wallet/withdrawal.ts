import { amountFormat, type Fen } from 'app/core/format/money';
import { AccountType, type BankCard } from '../bankCard';

/** Fee of a withdrawal. It is deducted from the amount paid out. */
export const getWithdrawalFee = ({ bankAccountType }: BankCard): Fen =>
  String(bankAccountType) === AccountType.company ? 100 : 50;

/**
 * Converts to fen, without floating point errors. Keeps a third decimal, so that 10.501 yuan exceed a limit of 10.50.
 */
const toFen = (yuan: string) => Number((Number(yuan) * 100).toFixed(2));

/** The amount to withdraw, in whole fen. */
export const parseWithdrawalAmount = (yuan: string): Fen => Math.trunc(toFen(yuan));

/**
 * Returns what is wrong with the amount, in yuan. `usableAmount` may be exceeded by up to the fee, because only the
 * server knows how the fee is charged.
 */
export function validateWithdrawal(yuan: string, fee: Fen, usableAmount: Fen): string | undefined {
  if (yuan === '') return '提现金额必须大于0';
  if (Number.isNaN(Number(yuan))) return '提现金额必须为数字';
  if (Number(yuan) <= 0) return '提现金额必须大于0';
  if (toFen(yuan) <= fee) return `提现金额不能低于手续费 ¥${amountFormat(fee)}`;
  if (toFen(yuan) - fee > usableAmount) return `已超出最大可提现金额（含服务费¥${amountFormat(fee)}）`;
  return undefined;
}
