import { MonthSelector } from 'app/components/bill/MonthSelector';
import { OptionalTouchable } from 'app/components/kit/OptionalTouchable';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { amountFormat, type Fen } from 'app/core/format/money';
import { useRequest } from 'app/core/loading/useRequest';
import { getMonthPeriod, getPreviousMonth } from 'app/domain/bill/months';
import { type ReactNode, useRef, useState } from 'react';
import { View } from 'react-native';
import type { Panel } from './DataPanel';
import { IncomePage } from './IncomePage';

interface MonthlyPayoutProps<Income> {
  title: string;
  /** Loads the income of a month, such as "2026-12". */
  fetchMonth: (month: string) => Promise<Income>;
  /** The first month that the user can select. */
  minDate?: Date;
  /** The last month that the user can select. */
  maxDate?: Date;
  /** Label of the amount paid out. */
  paidTitle?: string;
  /** Shown next to the label. */
  extra?: ReactNode;
  /** Called when the user taps the label. */
  onPressTitle?: (month: string) => unknown;
  /** Returns the sales of the month. */
  getSales?: (income: Income) => Fen | undefined;
  getPanel: (income: Income) => Panel;
}

/** Shown while a month loads or if it fails to load, because 0 would look like a real amount. */
const UNKNOWN_AMOUNT = '--';

/** Shows what was paid out for the selected month. While another month loads, the previous amounts are hidden. */
export function MonthlyPayout<Income extends { finalCommission?: Fen }>({
  title,
  fetchMonth,
  minDate,
  maxDate,
  paidTitle = '实发金额（元）',
  extra,
  onPressTitle,
  getSales,
  getPanel,
}: MonthlyPayoutProps<Income>) {
  const [selected, setSelected] = useState(() => getPreviousMonth());
  const month = getMonthPeriod(selected).startAt.slice(0, 7);
  const latestFetchMonth = useRef(fetchMonth);
  latestFetchMonth.current = fetchMonth;
  const request = useRequest(() => latestFetchMonth.current(month), [month], { refetchOn: 'stale' });
  const { data } = request;
  return (
    <IncomePage
      title={title}
      header={
        <View style={styles.head}>
          <MonthSelector
            showSuffix
            selectedDate={selected}
            minDate={minDate}
            maxDate={maxDate}
            onChange={setSelected}
          />
          <OptionalTouchable
            hitSlop={space.md}
            style={styles.name}
            onPress={onPressTitle && (() => onPressTitle(month))}
          >
            <Text style={font.note}>{paidTitle}</Text>
            {extra}
          </OptionalTouchable>
          <Text style={styles.paid}>{data ? amountFormat(data.finalCommission) : UNKNOWN_AMOUNT}</Text>
          {getSales && (
            <Text style={font.note}>
              订单成交总额 {data ? amountFormat(getSales(data)) : UNKNOWN_AMOUNT} 元
            </Text>
          )}
        </View>
      }
      request={request}
      getPanels={(income) => [getPanel(income)]}
    />
  );
}

const styles = createStyles({
  head: { alignItems: 'center', gap: space.sm, paddingBottom: space.lg, backgroundColor: colors.white },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  paid: { ...font.amount, color: colors.orange },
});
