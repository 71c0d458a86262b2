import { MonthSelector } from 'app/components/bill/MonthSelector';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { amountFormat } from 'app/core/format/money';
import { useDispatch } from 'app/core/store/hooks';
import { useAnswer } from 'app/core/useAnswer';
import { lastMonth, monthPeriod } from 'app/records/bill/months';
import type { CommissionStatistics } from 'app/records/commission';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { IncomePage } from './IncomePage';
import { createHistoryPanel } from './panels';

/** What was paid out for a past month. */
export function IncomesHistory({ isRetailer }: { isRetailer: boolean }) {
  const dispatch = useDispatch();
  const [latest] = useState(() => lastMonth());
  const [selected, setSelected] = useState(latest);
  const month = monthPeriod(selected).startAt.slice(0, 7);
  const question = useAnswer(
    useCallback(
      () => dispatch({ type: 'wallet/getIncomesStatistics', payload: { month } }),
      [dispatch, month],
    ),
  );
  return (
    <IncomePage
      title="历史收入"
      head={
        <View style={styles.head}>
          <MonthSelector showSuffix selectedDate={selected} maxDate={latest} onChange={setSelected} />
          <Paid {...question.answer} />
        </View>
      }
      question={question}
      panelsOf={(income) => [createHistoryPanel(income, isRetailer)]}
    />
  );
}

const Paid = ({ finalCommission, monthCumulateFee }: CommissionStatistics) => (
  <>
    <Text style={font.note}>实发金额（元）</Text>
    <Text style={styles.paid}>{amountFormat(finalCommission)}</Text>
    <Text style={font.note}>订单成交总额 {amountFormat(monthCumulateFee)} 元</Text>
  </>
);

const styles = createStyles({
  head: { alignItems: 'center', gap: space.sm, paddingBottom: space.lg, backgroundColor: colors.white },
  paid: { ...font.amount, color: colors.orange },
});
