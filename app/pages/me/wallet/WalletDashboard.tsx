import { Arrow } from 'app/components/kit/Arrow';
import { Button } from 'app/components/kit/Button';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { useFailureInSight } from 'app/core/failuresInSight';
import { amountFormat, type Fen } from 'app/core/format/money';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useLoad } from 'app/core/store/hooks';
import { useRetries } from 'app/core/useRetries';
import { View } from 'react-native';
import { useWalletGates } from './useWalletGates';

/** What a seller has earned, and the way to take it out. */
export function WalletDashboard() {
  const { navigate } = useNavigation();
  const { status, amount } = useAppState(({ wallet }) => wallet);
  const { failure, askAgain } = useLoad({ type: 'wallet/getWalletAmount' });
  const { withdraw } = useWalletGates();
  const hasFailed = failure !== undefined && amount.usableAmount === undefined;
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Text style={font.heading}>可提现金额</Text>
        {status.isOpenAccountSuccess === false && <Text style={styles.tag}>未实名认证</Text>}
        <TouchableOpacity style={styles.bills} hitSlop={space.md} onPress={() => navigate('BillFlow')}>
          <Text style={font.note}>我的账单</Text>
          <Arrow />
        </TouchableOpacity>
      </View>
      <View style={styles.row}>
        <View style={styles.balance}>
          {hasFailed ? (
            <AmountsMissing onRetry={askAgain} />
          ) : (
            <Text style={font.amount}>{textOf(amount.usableAmount)}</Text>
          )}
        </View>
        <Button type="primary" size="middleSmall" onClick={withdraw}>
          余额提现
        </Button>
      </View>
      <View style={styles.sums}>
        <Sum label="全部金额" amount={amount.totalAmount} />
        <View style={styles.line} />
        <Sum label="未结算金额" amount={amount.unsettledAmount} />
      </View>
    </View>
  );
}

/** Nobody is told of 0 yuan who has some. */
const textOf = (amount: Fen | undefined) => (amount === undefined ? '--' : amountFormat(amount));

function AmountsMissing({ onRetry }: { onRetry: () => unknown }) {
  useFailureInSight();
  useRetries(onRetry);
  return (
    <TouchableOpacity hitSlop={space.md} onPress={onRetry}>
      <Text style={font.link}>加载失败，点击重试</Text>
    </TouchableOpacity>
  );
}

const Sum = ({ label, amount }: { label: string; amount: Fen | undefined }) => (
  <View style={styles.sum}>
    <Text style={font.note}>{label}</Text>
    <Text style={font.heading}>{textOf(amount)}</Text>
  </View>
);

const styles = createStyles({
  card: {
    gap: space.sm,
    marginBottom: space.sm,
    marginHorizontal: space.md,
    padding: space.md,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  tag: {
    ...font.tag,
    paddingHorizontal: space.xs,
    borderRadius: theme.radius_xs,
    color: colors.orange,
    backgroundColor: colors.yellowPale,
  },
  bills: { flexDirection: 'row', alignItems: 'center', gap: space.xs, marginLeft: 'auto' },
  balance: { flex: 1, height: 36, justifyContent: 'center' },
  sums: { flexDirection: 'row', alignItems: 'center', paddingTop: space.sm },
  sum: { flex: 1, alignItems: 'center', gap: space.xs },
  line: { width: 1, height: space.xl, backgroundColor: colors.line },
});
