import { ControlledTextInput } from 'app/components/kit/ControlledTextInput';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useDispatch } from 'app/core/store/hooks';
import { View } from 'react-native';

const MAX_LENGTH = 200;

/** Input for the buyer's note to one of the shops. */
export function BuyerNoteRow({ shopId, note }: { shopId: number; note?: string }) {
  const dispatch = useDispatch();
  return (
    <View style={styles.row}>
      <Text style={font.body}>买家留言</Text>
      <ControlledTextInput
        value={note}
        maxLength={MAX_LENGTH}
        clearButtonMode="while-editing"
        placeholder="选填，对本次交易进行说明，200字以内"
        style={styles.input}
        onChange={(buyerNote) => dispatch({ type: 'preorder/refreshBuyerNote', shopId, buyerNote })}
      />
    </View>
  );
}

const styles = createStyles({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    paddingHorizontal: space.md,
    backgroundColor: colors.white,
  },
  input: {
    flex: 1,
    paddingHorizontal: 0,
    fontSize: font.small.fontSize,
    textAlign: 'right',
    color: colors.inkSoft,
  },
});
