import type { Fen } from 'app/core/format/money';
import { RefundStatus } from 'app/domain/afterSale/status';
import type { LineCommission, SellerLine, SellerOrder, SellerRefundRow } from 'app/domain/sellerOrder';

/** Money that a line brings its shop, or costs it. */
export interface Settlement {
  label: string;
  fee: Fen;
  statusLabel: string;
  /** How far it is. */
  status?: string;
}

/** How far a payment or a commission is, as shops are told it: everybody else counts it from 1. */
export const settlementStates: Partial<Record<number, string>> = {
  0: '不满足条件',
  1: '待结算',
  2: '应结算',
  3: '已结算',
};

const getSettlementState = (code = -1) => settlementStates[code];

/** Goods that the shop delivers itself are its own: it pays the commissions on them. */
const OWN_GOODS = 2;
const PROMOTER = 9;
const BEFORE_SHIPPING = 1;

const removeEmptyCommissions = (commissions: LineCommission[] = []) =>
  commissions.filter(({ commission }) => commission);
const isShopCommission = ({ commissionType }: LineCommission) => commissionType === 0;
const isPaidByShop = ({ commissionType }: LineCommission) => [1, 2, 3].includes(commissionType);

/** All commissions of one kind; nothing where there is none. */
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

/** What a line of an order brings the shop. */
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

/** What a request takes back of it. After shipping it names one amount for all its lines. */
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
