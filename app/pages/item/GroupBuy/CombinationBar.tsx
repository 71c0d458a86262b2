import { TitlePrice } from 'app/components/item/TitlePrice';
import { FullButton } from 'app/components/kit/FullButton';
import { Text } from 'app/components/kit/Text';
import { FixedTextScale } from 'app/components/kit/textScale';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { type Fen, formatPrice } from 'app/core/format/money';
import { View } from 'react-native';

interface CombinationBarProps {
  /** How many pieces one set of the bundle contains. */
  count: number;
  /** Whether anything is selected besides the main item. Otherwise the bundle can't be bought. */
  isBundle: boolean;
  bundlePrice: Fen;
  saved: Fen;
  onBuy: () => unknown;
}

export const CombinationBar = ({ count, isBundle, bundlePrice, saved, onBuy }: CombinationBarProps) => (
  <View style={styles.bar}>
    <FixedTextScale>
      <View style={styles.amounts}>
        <Text style={font.body}>
          套餐价 <TitlePrice price={formatPrice(bundlePrice)} size={18} />
        </Text>
        <Text style={font.note}>已优惠 ¥{formatPrice(saved)}</Text>
      </View>
    </FixedTextScale>
    <FullButton
      text={`去结算 (${count})`}
      style={[styles.button, !isBundle && styles.off]}
      isDisabled={!isBundle}
      onPress={isBundle ? onBuy : undefined}
    />
  </View>
);

const styles = createStyles({
  bar: {
    height: 50,
    flexDirection: 'row',
    borderTopWidth: 1,
    borderTopColor: colors.line,
    backgroundColor: colors.white,
  },
  amounts: { flex: 2, justifyContent: 'center', paddingHorizontal: space.md },
  button: { flex: 1, backgroundColor: colors.red },
  off: { backgroundColor: colors.inkOff },
});
