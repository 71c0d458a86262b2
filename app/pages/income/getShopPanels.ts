import type { Fen } from 'app/core/format/money';
import type { Period } from 'app/domain/bill';
import { getMonthPeriod, getPreviousMonth } from 'app/domain/bill/months';
import type { SettleStatistic } from 'app/domain/shopIncome';
import type { Cell, Panel } from './DataPanel';
import { createTotalIncomePanel, openScreen } from './panels';

/** Returns a cell that opens the bills that it sums up. */
const billCell = (title: string, value: Fen | undefined, typeStr: string, period?: Period): Cell => ({
  title,
  value,
  open: openScreen('DynamicBillFlow', { title, typeStr, ...period }),
});

/** Like `billCell`, but for commissions that the shop pays to its promoters. */
const payoutCell = (title: string, value: Fen | undefined, typeStr: string, period?: Period): Cell => ({
  title,
  value,
  open: openScreen('DynamicBillFlow', { title, typeStr, source: 2, ...period }),
});

/** Returns panels with everything that a partner shop earns and pays. */
export function getShopPanels(income: SettleStatistic, now = new Date()): Panel[] {
  const last = getMonthPeriod(getPreviousMonth(now));
  const current = getMonthPeriod(now);
  const due = (cell: Cell): Cell => ({ ...cell, isDue: true });
  return [
    createTotalIncomePanel(
      income,
      openScreen('DynamicBillFlow', { title: '上月总收入', typeStr: '111110', ...last }),
      openScreen('DynamicBillFlow', { title: '本月预估收入', typeStr: '111110', ...current }),
    ),
    {
      title: '我的佣金',
      cells: [
        due(billCell('上月应得佣金', income.lastMonthRebate, '010010', last)),
        billCell('本月预估佣金', income.thisMonthRebate, '010010', current),
        billCell('暂未结算佣金', income.waitSettleRebate, '010000'),
        billCell('累计已结算佣金', income.sumAlreadyRebateFee, '010010'),
      ],
    },
    {
      title: '曜推客贡献佣金',
      cells: [
        due(billCell('上月应得佣金', income.lastMonthRetailerContributionRebate, '001010', last)),
        billCell('本月预估佣金', income.thisMonthRetailerContributionRebate, '001010', current),
        billCell('暂未结算佣金', income.waitSettleRetailerContributionRebate, '001000'),
      ],
    },
    {
      title: '会员奖励',
      cells: [
        due(billCell('上月应得奖励', income.lastMonthReward, '000110', last)),
        billCell('本月预估奖励', income.thisMonthReward, '000110', current),
        billCell('暂未结算奖励', income.waitSettleReward, '000100'),
      ],
    },
    {
      title: '支付佣金',
      cells: [
        payoutCell('上月支付佣金', income.lastMonthPaymentRebate, '011010', last),
        payoutCell('本月预估支付佣金', income.thisMonthPaymentRebate, '011010', current),
        payoutCell('暂未支付佣金', income.waitPaymentRebate, '011000'),
      ],
    },
    {
      title: '商家货源销售货款',
      cells: [
        billCell('上月销售货款', income.lastMonthSaleFee, '100010', last),
        billCell('本月预估销售货款', income.thisMonthSaleFee, '100010', current),
        billCell('暂未结算货款', income.waitMonthSaleFee, '100000'),
      ],
    },
    {
      title: '曜岑货源销售额',
      cells: [
        {
          title: '上月销售额',
          value: income.lastMonthQuorvelSaleFee,
          open: openScreen('SellerOrderList', { ...last, sourceStr: '1,3' }),
        },
        {
          title: '本月预估销售额',
          value: income.thisMonthQuorvelSaleFee,
          open: openScreen('SellerOrderList', { ...current, sourceStr: '1,3' }),
        },
      ],
    },
  ];
}
