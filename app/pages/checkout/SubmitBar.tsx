import { TitlePrice } from 'app/components/item/TitlePrice';
import { FullButton } from 'app/components/kit/FullButton';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { type Fen, formatPrice } from 'app/core/format/money';
import { View } from 'react-native';

interface SubmitBarProps {
  label: string;
  total: Fen;
  /** Shown below the total. */
  note?: string;
  buttonText: string;
  onSubmit: () => unknown;
}

/** Bar below the checkout with the amount due now and the submit button. */
export const SubmitBar = ({ label, total, note, buttonText, onSubmit }: SubmitBarProps) => (
  <View style={styles.bar}>
    <View style={styles.amount}>
      <Text style={styles.total}>
        {label} <TitlePrice price={formatPrice(Math.max(total, 0))} size={20} />
      </Text>
      {note && (
        <Text numberOfLines={0} style={font.note}>
          {note}
        </Text>
      )}
    </View>
    <FullButton text={buttonText} style={styles.button} onPress={onSubmit} />
  </View>
);

const styles = createStyles({
  bar: {
    flexDirection: 'row',
    minHeight: 50,
    paddingLeft: space.md,
    borderTopWidth: 1,
    borderColor: colors.line,
    backgroundColor: colors.white,
  },
  amount: { flex: 1, justifyContent: 'center' },
  total: font.body,
  button: { width: 128, height: 'auto', backgroundColor: colors.red },
});
