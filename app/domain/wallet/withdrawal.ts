import { amountFormat, type Fen } from 'app/core/format/money';
import { AccountType, type BankCard } from '../bankCard';

/** Goes off what is paid out. */
export const getWithdrawalFee = ({ bankAccountType }: BankCard): Fen =>
  String(bankAccountType) === AccountType.company ? 100 : 50;

/** Parts of a fen stay: a third decimal counts. Those that only a multiplication left behind go. */
const toFen = (yuan: string) => Number((Number(yuan) * 100).toFixed(2));

/** What is withdrawn when this was typed. */
export const parseWithdrawalAmount = (yuan: string): Fen => Math.trunc(toFen(yuan));

/** What is wrong with an amount in yuan. The last fee's worth is left to the server to decide. */
export function validateWithdrawal(yuan: string, fee: Fen, usableAmount: Fen): string | undefined {
  if (yuan === '') return '提现金额必须大于0';
  if (Number.isNaN(Number(yuan))) return '提现金额必须为数字';
  if (Number(yuan) <= 0) return '提现金额必须大于0';
  if (toFen(yuan) <= fee) return `提现金额不能低于手续费 ¥${amountFormat(fee)}`;
  if (toFen(yuan) - fee > usableAmount) return `已超出最大可提现金额（含服务费¥${amountFormat(fee)}）`;
  return undefined;
}
