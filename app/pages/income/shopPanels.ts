import type { Fen } from 'app/core/format/money';
import type { Period } from 'app/records/bill';
import { lastMonth, monthPeriod } from 'app/records/bill/months';
import type { SettleStatistic } from 'app/records/settlement';
import type { Cell, Panel } from './DataPanel';
import { createTotalIncomePanel, to } from './panels';

/** A cell that opens the bills it sums up. */
const billed = (title: string, value: Fen | undefined, typeStr: string, period?: Period): Cell => ({
  title,
  value,
  open: to('DynamicBillFlow', { title, typeStr, ...period }),
});

/** What the shop pays its promoters. */
const paid = (title: string, value: Fen | undefined, typeStr: string, period?: Period): Cell => ({
  title,
  value,
  open: to('DynamicBillFlow', { title, typeStr, source: 2, ...period }),
});

/** All that an online exclusive store earns and pays. */
export function shopPanels(income: SettleStatistic, now = new Date()): Panel[] {
  const last = monthPeriod(lastMonth(now));
  const current = monthPeriod(now);
  const due = (cell: Cell): Cell => ({ ...cell, isDue: true });
  return [
    createTotalIncomePanel(
      income,
      to('DynamicBillFlow', { title: '上月总收入', typeStr: '111110', ...last }),
      to('DynamicBillFlow', { title: '本月预估收入', typeStr: '111110', ...current }),
    ),
    {
      title: '我的佣金',
      cells: [
        due(billed('上月应得佣金', income.lastMonthRebate, '010010', last)),
        billed('本月预估佣金', income.thisMonthRebate, '010010', current),
        billed('暂未结算佣金', income.waitSettleRebate, '010000'),
        billed('累计已结算佣金', income.sumAlreadyRebateFee, '010010'),
      ],
    },
    {
      title: '曜推客贡献佣金',
      cells: [
        due(billed('上月应得佣金', income.lastMonthRetailerContributionRebate, '001010', last)),
        billed('本月预估佣金', income.thisMonthRetailerContributionRebate, '001010', current),
        billed('暂未结算佣金', income.waitSettleRetailerContributionRebate, '001000'),
      ],
    },
    {
      title: '会员奖励',
      cells: [
        due(billed('上月应得奖励', income.lastMonthReward, '000110', last)),
        billed('本月预估奖励', income.thisMonthReward, '000110', current),
        billed('暂未结算奖励', income.waitSettleReward, '000100'),
      ],
    },
    {
      title: '支付佣金',
      cells: [
        paid('上月支付佣金', income.lastMonthPaymentRebate, '011010', last),
        paid('本月预估支付佣金', income.thisMonthPaymentRebate, '011010', current),
        paid('暂未支付佣金', income.waitPaymentRebate, '011000'),
      ],
    },
    {
      title: '商家货源销售货款',
      cells: [
        billed('上月销售货款', income.lastMonthSaleFee, '100010', last),
        billed('本月预估销售货款', income.thisMonthSaleFee, '100010', current),
        billed('暂未结算货款', income.waitMonthSaleFee, '100000'),
      ],
    },
    {
      title: '曜岑货源销售额',
      cells: [
        {
          title: '上月销售额',
          value: income.lastMonthQuorvelSaleFee,
          open: to('SellerOrderList', { ...last, sourceStr: '1,3' }),
        },
        {
          title: '本月预估销售额',
          value: income.thisMonthQuorvelSaleFee,
          open: to('SellerOrderList', { ...current, sourceStr: '1,3' }),
        },
      ],
    },
  ];
}
