import { InlineLoadError } from 'app/components/errors/InlineLoadError';
import { AntdButton } from 'app/components/kit/AntdButton';
import { ControlledTextInput } from 'app/components/kit/ControlledTextInput';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { amountFormat, formatPrice } from 'app/core/format/money';
import { useAppState } from 'app/core/store/hooks';
import type { BankCard } from 'app/domain/bankCard';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { BankIcon } from '../BankIcon';
import { useBalance } from '../useBalance';
import { walletStyles } from '../walletStyles';
import { useWithdrawal } from './useWithdrawal';

export function WithdrawalForm({ card }: { card: BankCard }) {
  const usableAmount = useAppState(({ wallet }) => wallet.amount.usableAmount);
  const [yuan, setYuan] = useState(() => formatPrice(usableAmount));
  const withdraw = useWithdrawal(card);
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <View style={styles.card}>
        <BankIcon bankId={card.bankId} />
        <View style={styles.texts}>
          <Text allowFontScaling numberOfLines={2} style={font.heading}>
            {card.bankName}（尾号{card.bankAccountNumber?.slice(-4)}）
          </Text>
          <Text style={font.note}>预计一个工作日到账，遇节假日顺延</Text>
        </View>
      </View>
      <View style={styles.amount}>
        <Text style={font.heading}>提现金额</Text>
        <View style={styles.field}>
          <Text style={styles.currency}>¥</Text>
          <ControlledTextInput
            value={yuan}
            onChange={(text) => setYuan(text.replaceAll(',', ''))}
            keyboardType="decimal-pad"
            accessibilityLabel="提现金额"
            style={styles.input}
          />
        </View>
        <Balance />
      </View>
      <AntdButton title="立即提现" wrapperStyle={walletStyles.button} onPress={() => withdraw(yuan)} />
    </ScrollView>
  );
}

/** Shows "--" after a withdrawal until the new balance has loaded. */
function Balance() {
  const { amount, hasFailed, refetch } = useBalance();
  return (
    <View style={styles.balance}>
      <Text style={font.note}>当前钱包可提现金额</Text>
      {hasFailed ? (
        <InlineLoadError onRetry={refetch} style={styles.retry} />
      ) : (
        <Text style={font.note}>
          ¥{amount.usableAmount === undefined ? '--' : amountFormat(amount.usableAmount)}
        </Text>
      )}
    </View>
  );
}

const styles = createStyles({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    padding: space.md,
    backgroundColor: colors.white,
  },
  texts: { flex: 1, gap: space.xs },
  amount: { marginTop: space.sm, padding: space.md, backgroundColor: colors.white },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    height: 64,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  currency: font.amount,
  input: { ...font.amount, flex: 1, height: 64, paddingHorizontal: 0 },
  balance: { flexDirection: 'row', alignItems: 'center', gap: space.xs, marginTop: space.md },
  retry: { fontSize: 12 },
});
