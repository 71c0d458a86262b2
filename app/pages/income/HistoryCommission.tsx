import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import { useToday } from 'app/core/useToday';
import { FIRST_MONTH } from 'app/domain/bill/months';
import type { MonthlySettlement } from 'app/domain/commission';
import { View } from 'react-native';
import type { Panel } from './DataPanel';
import { MonthlyPayout } from './MonthlyPayout';

const getPanel = (settlement: MonthlySettlement): Panel => ({
  cells: [
    { title: '实际结算总额', value: settlement.beforeTaxAmount },
    { title: '个人所得税', value: settlement.taxAmount },
    { title: '佣金总额', value: settlement.commission },
    { title: '会员奖励总额', value: settlement.recommendCommission },
    { title: '其它奖励', value: settlement.adjustAmount },
  ],
});

/** An employee's payout for a month, with a link to the receipt. */
export default function HistoryCommission({ navigation }: ScreenProps) {
  const dispatch = useDispatch();
  const today = useToday();
  return (
    <MonthlyPayout
      title="历史佣金"
      minDate={FIRST_MONTH}
      maxDate={today}
      paidTitle="实发金额(元)"
      fetchMonth={(settleMonth) =>
        dispatch({ type: 'user/getHistoryCommissionInfo', payload: { settleMonth } })
      }
      extra={
        <View style={styles.receipt}>
          <Iconfont type="dianzihuidan-01" size={14} color={colors.accent} />
          <Text style={styles.receiptText}>电子回单</Text>
        </View>
      }
      onPressTitle={(settleMonth) => navigation.navigate('Receipt', { settleMonth })}
      getSales={({ monthCumulateFeeWithoutVip }) => monthCumulateFeeWithoutVip}
      getPanel={getPanel}
    />
  );
}

const styles = createStyles({
  receipt: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  receiptText: { ...font.note, color: colors.accent },
});
