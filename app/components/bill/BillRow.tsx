import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { amountFormat } from 'app/core/format/money';
import type { Bill } from 'app/domain/bill';
import { type BillView, getBillText, getDeductedKind } from 'app/domain/bill/getBillText';
import { View } from 'react-native';

interface BillRowProps extends BillView {
  bill: Bill;
}

/** A transaction with its deductions. */
export function BillRow({ bill, ...view }: BillRowProps) {
  const { title, subject, isDeduction, amount, time } = getBillText(bill, view);
  const { kind, isPayerView = false, isDeducted = isPayerView } = view;
  return (
    <>
      <View style={styles.rowBackground}>
        <View style={styles.row}>
          <View style={styles.icon}>
            <Svg type={isDeduction ? 'kouchu1' : 'zengjia'} width={28} height={28} />
          </View>
          <View style={styles.texts}>
            <View style={styles.line}>
              <Text numberOfLines={2} style={styles.title}>
                {title}
              </Text>
              <Text style={[font.heading, { color: isDeduction ? colors.red : colors.green }]}>
                {isDeduction ? '-' : '+'}
                {amountFormat(amount)}
              </Text>
            </View>
            {!!subject && <Text style={font.note}>{subject}</Text>}
            <Text style={font.note}>{time}</Text>
          </View>
        </View>
      </View>
      {bill.deductionDtos?.map((deducted) => (
        <BillRow
          key={`${deducted.id} ${deducted.afterSaleId ?? deducted.shopOrderId}`}
          bill={deducted}
          kind={getDeductedKind(bill, kind)}
          isDeducted={!isDeducted}
        />
      ))}
    </>
  );
}

const styles = createStyles({
  rowBackground: { backgroundColor: colors.white },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    paddingVertical: space.md,
    marginHorizontal: space.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  icon: { padding: space.xs, borderRadius: theme.radius_sm, backgroundColor: colors.background },
  texts: { flex: 1, gap: space.xs },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: space.sm },
  title: { ...font.body, flex: 1 },
});
