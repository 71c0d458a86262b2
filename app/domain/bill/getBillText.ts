import { formatDate } from 'app/core/format/date';
import type { Fen } from 'app/core/format/money';
import { parseJson } from 'app/core/parse';
import type { Bill } from 'app/domain/bill';

/** The list that a bill is shown in. The same `flowType` has a different text in each list. */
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

const GOODS_FEE_TYPE = 1;
const feeTypeTexts: Partial<Record<number, string>> = {
  [GOODS_FEE_TYPE]: '货款',
  2: '佣金',
  3: '贡献佣金',
  4: '会员奖励',
};

export interface BillView {
  /** Undefined if the bill isn't shown in a list. */
  kind?: BillKind;
  /** The user's shop paid this money. What the receiver sees as income is then shown as a deduction. */
  isPayerView?: boolean;
  hidesOrder?: boolean;
  /** For bills nested in another bill: whether the outer bill shows them as deductions. */
  isDeducted?: boolean;
}

export interface BillText {
  title: string;
  /** The order number, or the bank account of a withdrawal. */
  subject?: string;
  isDeduction: boolean;
  amount: Fen;
  time: string;
}

type BillHeading = Omit<BillText, 'amount' | 'time'>;

const isWithdrawal = ({ extraJson }: Bill) => Boolean(extraJson);

function getWithdrawalText({ extraJson }: Bill): string {
  const { bankName = '', bankAccountNumber = '' } = parseJson<{
    bankName?: string;
    bankAccountNumber?: string;
  }>(extraJson, {});
  return `${bankName}（${bankAccountNumber.slice(-4)}）`;
}

function getSettlementTitle({ quorvelO2oSettleNewretail: settlement }: Bill): string {
  if (!settlement) return '增加 - 曜岑货源佣金';
  const source = settlement.type === 1 ? '曜岑货源' : '商家货源';
  return `增加 - ${source}${feeTypeTexts[settlement.feeType ?? 0] ?? ''}`;
}

const getOrderText = ({ afterSaleId, shopOrderId }: Bill, isDeducted: boolean) => {
  if (isDeducted) return afterSaleId ? `售后单号 ${afterSaleId}` : undefined;
  return shopOrderId ? `订单号 ${shopOrderId}` : undefined;
};

/** Texts of a row in an account statement. */
export function getBillText(bill: Bill, view: BillView): BillText {
  const { kind } = view;
  if (kind === 'shopCommission' || kind === 'shopGoods') return getShopBillText(bill, kind);
  const { fee, amount, flowFee, createdAt, settleDate, happenedAt } = bill;
  return {
    ...getHeading(bill, view),
    amount: fee || amount || flowFee || 0,
    time: formatDate(createdAt ?? settleDate ?? happenedAt),
  };
}

/** In the lists of partner shops, only `flowType` decides the title; other fields are ignored. */
function getShopBillText(bill: Bill, kind: ShopBillKind): BillText {
  const { flowType = 0, flowFee = 0, happenedAt } = bill;
  const isDeduction = flowType > 2;
  return {
    title: `${isDeduction ? '扣除' : '增加'} - ${BillTitleMap[kind][flowType] ?? '商家货源商家货款'}`,
    subject: getOrderText(bill, isDeduction),
    isDeduction,
    amount: flowFee,
    time: formatDate(happenedAt, 'M-D h:m:s'),
  };
}

function getHeading(bill: Bill, view: BillView): BillHeading {
  const { remark = '', flowType = 0 } = bill;
  const { kind, isPayerView = false, hidesOrder = false } = view;
  if (bill.type === '1')
    return applyServerTitle(bill, view.isDeducted, {
      title: getSettlementTitle(bill),
      isDeduction: isPayerView,
    });
  if (isWithdrawal(bill))
    return { title: '提现', subject: getWithdrawalText(bill), isDeduction: !isPayerView };
  const isDeducted = view.isDeducted ?? flowType > 2;
  if (!kind || kind === 'withdrawal')
    return applyServerTitle(bill, view.isDeducted, { title: remark, isDeduction: !view.isDeducted });
  const typeText = BillTitleMap[kind][flowType];
  return applyServerTitle(bill, isDeducted, {
    title: typeText ? `${isDeducted ? '扣除' : '增加'} - ${typeText}` : remark,
    subject: hidesOrder ? undefined : getOrderText(bill, isDeducted),
    isDeduction: isDeducted !== isPayerView,
  });
}

/**
 * Replaces the title and the order number if a partner shop paid this commission: they always come from the server
 * then.
 */
const applyServerTitle = (bill: Bill, isDeducted = false, text: BillHeading): BillHeading =>
  bill.source === 2 ? { ...text, title: bill.remark ?? '', subject: getOrderText(bill, isDeducted) } : text;

/**
 * Returns the list kind to use for the texts of a bill's deductions. One list can contain payments for goods as well as
 * commission, so the kind depends on the bill.
 */
export function getDeductedKind({ quorvelO2oSettleNewretail: settlement }: Bill, kind?: BillKind) {
  if (!settlement) return kind;
  return settlement.feeType === GOODS_FEE_TYPE ? 'goods' : 'commission';
}
