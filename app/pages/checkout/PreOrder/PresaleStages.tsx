import { ListItem } from 'app/components/kit/ListItem';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatPrice } from 'app/core/format/money';
import type { RichSku } from 'app/domain/checkout';
import { formatDepositValue } from 'app/domain/checkout/presaleTexts';
import { View } from 'react-native';

/** The deposit and the final payment for a presale line. */
export function PresaleStages({ line }: { line: RichSku }) {
  const { fee, depositFee = 0 } = line;
  return (
    <>
      <ListItem
        extra={
          <Stage
            amount={<Text style={styles.deposit}>商品定金¥{formatPrice(depositFee)}</Text>}
            note="(定金不予退还)"
          />
        }
      >
        阶段一
      </ListItem>
      <ListItem
        extra={
          <Stage
            amount={<Text style={font.body}>商品尾款¥{formatPrice(fee - depositFee)}</Text>}
            note={formatDepositValue(line)}
          />
        }
      >
        阶段二
      </ListItem>
    </>
  );
}

const Stage = ({ amount, note }: { amount: React.ReactNode; note: string }) => (
  <View style={styles.stage}>
    {amount}
    <Text style={font.note}>{note}</Text>
  </View>
);

const styles = createStyles({
  stage: { alignItems: 'flex-end', gap: space.xs },
  deposit: { ...font.body, color: colors.red },
});
