import { InlineLoadError } from 'app/components/errors/InlineLoadError';
import { Button } from 'app/components/kit/Button';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { amountFormat, type Fen } from 'app/core/format/money';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import { useBalance } from 'app/pages/wallet/useBalance';
import { View } from 'react-native';
import { CardPanel } from '../CardPanel';
import { useWalletActions } from './useWalletActions';

/** A seller's balance, with a button to withdraw it. */
export function WalletDashboard() {
  const { navigate } = useNavigation();
  const status = useAppState(({ wallet }) => wallet.status);
  const { amount, hasFailed, refetch } = useBalance();
  const { withdraw } = useWalletActions();
  return (
    <CardPanel
      title="可提现金额"
      tag={status.isOpenAccountSuccess === false && <Text style={styles.tag}>未实名认证</Text>}
      link={{ text: '我的账单', onPress: () => navigate('BillFlow') }}
    >
      <View style={styles.row}>
        <View style={styles.balance}>
          {hasFailed ? (
            <InlineLoadError onRetry={refetch} />
          ) : (
            <Text style={font.amount}>{formatAmount(amount.usableAmount)}</Text>
          )}
        </View>
        <Button type="primary" size="middleSmall" onClick={withdraw}>
          余额提现
        </Button>
      </View>
      <View style={styles.sums}>
        <AmountColumn label="全部金额" amount={amount.totalAmount} />
        <View style={styles.line} />
        <AmountColumn label="未结算金额" amount={amount.unsettledAmount} />
      </View>
    </CardPanel>
  );
}

/** Shows "--" until the amount has loaded, because 0 would look like a real balance. */
const formatAmount = (amount: Fen | undefined) => (amount === undefined ? '--' : amountFormat(amount));

const AmountColumn = ({ label, amount }: { label: string; amount: Fen | undefined }) => (
  <View style={styles.sum}>
    <Text style={font.note}>{label}</Text>
    <Text style={font.heading}>{formatAmount(amount)}</Text>
  </View>
);

const styles = createStyles({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm, paddingHorizontal: space.md },
  tag: {
    ...font.tag,
    paddingHorizontal: space.xs,
    borderRadius: theme.radius_xs,
    color: colors.orange,
    backgroundColor: colors.yellowPale,
  },
  balance: { flex: 1, height: 36, justifyContent: 'center' },
  sums: { flexDirection: 'row', alignItems: 'center', paddingVertical: space.md },
  sum: { flex: 1, alignItems: 'center', gap: space.xs },
  line: { width: 1, height: space.xl, backgroundColor: colors.line },
});
