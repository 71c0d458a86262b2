import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { maskBankCardNumber, maskName, maskPhoneNumber } from 'app/core/format/text';
import type { BankCard } from 'app/domain/bankCard';
import { View } from 'react-native';
import { BankIcon } from '../BankIcon';

interface BankCardItemProps {
  card: BankCard;
  onRemove: () => unknown;
}

/** Keeps the card number on one line if the text wraps after the bank's name. */
const NO_BREAK_SPACE = '\u00A0';

/** A linked bank card. Its number, the holder's name and the phone number are masked. */
export const BankCardItem = ({ card, onRemove }: BankCardItemProps) => (
  <View style={styles.card}>
    <View style={styles.top}>
      <BankIcon bankId={card.bankId} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={font.title}>
          {card.bankName} {maskBankCardNumber(card.bankAccountNumber).join(NO_BREAK_SPACE)}
        </Text>
        <Text style={font.aside}>持卡人：{maskName(card.bankAccountName)}</Text>
        {!!card.phone && <Text style={font.aside}>手机号：{maskPhoneNumber(card.phone)}</Text>}
      </View>
    </View>
    <TouchableOpacity style={styles.remove} hitSlop={space.sm} onPress={onRemove}>
      <Svg type="shanchu" width={16} height={16} />
      <Text style={font.aside}>删除</Text>
    </TouchableOpacity>
  </View>
);

const styles = createStyles({
  card: {
    marginTop: space.md,
    marginHorizontal: space.md,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.white,
  },
  top: {
    flexDirection: 'row',
    gap: space.md,
    padding: space.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  texts: { flex: 1, gap: space.xs },
  remove: {
    alignSelf: 'flex-end',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: space.md,
    paddingHorizontal: space.md,
  },
});
