import type { Fen } from 'app/core/format/money';
import { RefundStatus } from 'app/domain/afterSale/status';
import type { LineCommission, SellerLine, SellerOrder, SellerRefundRow } from 'app/domain/sellerOrder';

/** Money that a shop receives or pays for an order line. */
export interface Settlement {
  label: string;
  fee: Fen;
  statusLabel: string;
  /** Settlement status as text. */
  status?: string;
}

/** Settlement status as sellers see it. Note: these codes start at 0; in `commissionStatusMap` they start at 1. */
export const settlementStates: Partial<Record<number, string>> = {
  0: '不满足条件',
  1: '待结算',
  2: '应结算',
  3: '已结算',
};

const getSettlementState = (code = -1) => settlementStates[code];

/** `source` of goods that the shop delivers itself. It receives the payment for them, and pays the commissions. */
const OWN_GOODS = 2;
const PROMOTER = 9;
const BEFORE_SHIPPING = 1;

const removeEmptyCommissions = (commissions: LineCommission[] = []) =>
  commissions.filter(({ commission }) => commission);
const isShopCommission = ({ commissionType }: LineCommission) => commissionType === 0;
const isPaidByShop = ({ commissionType }: LineCommission) => [1, 2, 3].includes(commissionType);

/** Adds up commissions of one kind. Returns an empty array if there are none. */
const sumCommissions = (label: string, commissions: LineCommission[], status?: string): Settlement[] =>
  commissions.length
    ? [
        {
          label,
          fee: commissions.reduce((sum, { commission }) => sum + commission, 0),
          statusLabel: '佣金状态',
          status,
        },
      ]
    : [];

/** Returns the payment for goods and the commissions that an order line brings or costs the shop. */
export function getSettlements(
  { skuOrder, quorvelSkuCommissionInfo }: Pick<SellerLine, 'skuOrder' | 'quorvelSkuCommissionInfo'>,
  { refererType }: Pick<SellerOrder['shopOrder'], 'refererType'>,
): Settlement[] {
  const { source, fee, paymentFee, paymentStatus, commissionStatus } = skuOrder;
  const commissions = removeEmptyCommissions(quorvelSkuCommissionInfo);
  const own = commissions.filter(isShopCommission);
  const label = refererType === PROMOTER ? '曜推客贡献佣金总额' : '佣金总额';
  const ownCommission = sumCommissions(label, own, getSettlementState(own[0]?.commissionStatus));
  if (source !== OWN_GOODS) return ownCommission;
  return [
    {
      label: '货款总额',
      fee: paymentFee || fee,
      statusLabel: '货款状态',
      status: getSettlementState(paymentStatus),
    },
    ...ownCommission,
    ...sumCommissions('支付佣金总额', commissions.filter(isPaidByShop), getSettlementState(commissionStatus)),
  ];
}

/**
 * Returns the payment and commissions that a refund takes from the shop or gives back. Before shipping, each line has
 * its own amount; later, the request has one amount for all lines.
 */
export function getDeductions(
  line: SellerRefundRow['skuOrders'][number],
  request: Pick<SellerRefundRow['afterSale'], 'status' | 'type' | 'fee' | 'paymentFee' | 'refererType'>,
): Settlement[] {
  const status = request.status === RefundStatus.refunded ? '已结算' : '待结算';
  const commissions = removeEmptyCommissions(line.quorvelSkuRefundCommissionInfo);
  const label = request.refererType === PROMOTER ? '扣除曜推客贡献佣金总额' : '扣除佣金总额';
  const ownCommission = sumCommissions(label, commissions.filter(isShopCommission), status);
  if (line.source !== OWN_GOODS) return ownCommission;
  const { paymentFee, fee } = request.type === BEFORE_SHIPPING ? line : request;
  return [
    { label: '扣除货款金额', fee: paymentFee || fee, statusLabel: '货款状态', status },
    ...ownCommission,
    ...sumCommissions('返还支付佣金总额', commissions.filter(isPaidByShop), status),
  ];
}
