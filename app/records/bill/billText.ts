import { formatDate } from 'app/core/format/date';
import type { Fen } from 'app/core/format/money';
import { parseJson } from 'app/core/parse';
import type { Bill } from 'app/records/bill';

/** What a list of bills holds. */
export type BillKind = 'commission' | 'goods' | 'withdrawal' | ShopBillKind;
type ShopBillKind = 'shopCommission' | 'shopGoods';

const BillTitleMap: Record<BillKind, Partial<Record<number, string>>> = {
  commission: {
    1: '曜岑货源商家佣金',
    2: '曜岑货源会员奖励',
    3: '曜岑货源商家佣金',
    4: '曜岑货源会员奖励',
    5: '抵扣往期垫付佣金',
    6: '抵扣往期垫付奖励',
  },
  goods: {
    1: '曜岑货源曜岑货款',
    2: '商家货源商家货款',
    3: '抵扣往期垫付曜岑退货款',
    4: '抵扣往期垫付商家退货款',
  },
  shopCommission: {
    1: '曜岑货源商家佣金',
    2: '曜岑货源会员激励',
    3: '曜岑货源商家佣金',
    4: '曜岑货源会员激励',
    5: '抵扣往期垫付佣金',
    6: '抵扣往期垫付激励',
  },
  shopGoods: { 3: '抵扣往期垫付曜岑退货款', 4: '抵扣往期垫付商家退货款' },
  withdrawal: {},
};

const GOODS = 1;
const FEE_KINDS: Partial<Record<number, string>> = {
  [GOODS]: '货款',
  2: '佣金',
  3: '贡献佣金',
  4: '会员奖励',
};

export interface BillView {
  /** How the list is seen; a bill that stands alone belongs to none. */
  kind?: BillKind;
  /** By who pays what others get. */
  isPayers?: boolean;
  hidesOrder?: boolean;
  /** What the bill around this one makes of it. */
  isDeducted?: boolean;
}

export interface BillText {
  title: string;
  /** Whose order, or which bank. */
  about?: string;
  isDeduction: boolean;
  amount: Fen;
  time: string;
}

type Naming = Omit<BillText, 'amount' | 'time'>;

const isWithdrawal = ({ extraJson }: Bill) => Boolean(extraJson);

function withdrawalText({ extraJson }: Bill): string {
  const { bankName = '', bankAccountNumber = '' } = parseJson<{
    bankName?: string;
    bankAccountNumber?: string;
  }>(extraJson, {});
  return `${bankName}（${bankAccountNumber.slice(-4)}）`;
}

function settlementTitle({ quorvelO2oSettleNewretail: settled }: Bill): string {
  if (!settled) return '增加 - 曜岑货源佣金';
  const source = settled.type === 1 ? '曜岑货源' : '商家货源';
  return `增加 - ${source}${FEE_KINDS[settled.feeType ?? 0] ?? ''}`;
}

const orderText = ({ afterSaleId, shopOrderId }: Bill, isDeducted: boolean) => {
  if (isDeducted) return afterSaleId ? `售后单号 ${afterSaleId}` : undefined;
  return shopOrderId ? `订单号 ${shopOrderId}` : undefined;
};

/** What a row says of a movement of money, and whether it took something away. */
export function billText(bill: Bill, view: BillView): BillText {
  const { kind } = view;
  if (kind === 'shopCommission' || kind === 'shopGoods') return shopBillText(bill, kind);
  const { fee, amount, flowFee, createdAt, settleDate, happenedAt } = bill;
  return {
    ...namingOf(bill, view),
    amount: fee || amount || flowFee || 0,
    time: formatDate(createdAt ?? settleDate ?? happenedAt),
  };
}

/** A shop's own lists tell each movement by its kind alone, whatever else they send. */
function shopBillText(bill: Bill, kind: ShopBillKind): BillText {
  const { flowType = 0, flowFee = 0, happenedAt } = bill;
  const isDeduction = flowType > 2;
  return {
    title: `${isDeduction ? '扣除' : '增加'} - ${BillTitleMap[kind][flowType] ?? '商家货源商家货款'}`,
    about: orderText(bill, isDeduction),
    isDeduction,
    amount: flowFee,
    time: formatDate(happenedAt, 'M-D h:m:s'),
  };
}

function namingOf(bill: Bill, view: BillView): Naming {
  const { remark = '', flowType = 0 } = bill;
  const { kind, isPayers = false, hidesOrder = false } = view;
  if (bill.type === '1')
    return paidBy(bill, view.isDeducted, { title: settlementTitle(bill), isDeduction: isPayers });
  if (isWithdrawal(bill)) return { title: '提现', about: withdrawalText(bill), isDeduction: !isPayers };
  const isDeducted = view.isDeducted ?? flowType > 2;
  if (!kind || kind === 'withdrawal')
    return paidBy(bill, view.isDeducted, { title: remark, isDeduction: !view.isDeducted });
  const known = BillTitleMap[kind][flowType];
  return paidBy(bill, isDeducted, {
    title: known ? `${isDeducted ? '扣除' : '增加'} - ${known}` : remark,
    about: hidesOrder ? undefined : orderText(bill, isDeducted),
    isDeduction: isDeducted !== isPayers,
  });
}

/** Commission that a partner shop pays is told in the server's words, and always with its order. */
const paidBy = (bill: Bill, isDeducted = false, text: Naming): Naming =>
  bill.source === 2 ? { ...text, title: bill.remark ?? '', about: orderText(bill, isDeducted) } : text;

/** A list may hold goods and commissions: what went back is named like what it was taken from. */
export function deductedKind({ quorvelO2oSettleNewretail: settled }: Bill, kind?: BillKind) {
  if (!settled) return kind;
  return settled.feeType === GOODS ? 'goods' : 'commission';
}
