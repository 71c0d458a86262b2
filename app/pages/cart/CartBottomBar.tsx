import { TitlePrice } from 'app/components/item/TitlePrice';
import { FullButton } from 'app/components/kit/FullButton';
import { IconCheckBox } from 'app/components/kit/IconCheckBox';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatPrice } from 'app/core/format/money';
import { memo } from 'react';
import { View } from 'react-native';

interface CartBottomBarProps {
  editable: boolean;
  isSelectedAll: boolean;
  /** The price of the selected lines, in fen. */
  total: number;
  isCheckoutPending: boolean;
  onSelectAll: () => void;
  onSettlementCart: () => unknown;
  onDelete: () => unknown;
}

export const CartBottomBar = memo(function CartBottomBar({
  editable,
  isSelectedAll,
  total,
  isCheckoutPending,
  onSelectAll,
  onSettlementCart,
  onDelete,
}: CartBottomBarProps) {
  return (
    <View style={styles.bar}>
      <IconCheckBox
        checked={isSelectedAll}
        onSelect={onSelectAll}
        textChildren={<Text style={font.body}>全选</Text>}
      />
      {editable ? (
        <View style={styles.total} />
      ) : (
        <Text numberOfLines={2} style={styles.total}>
          合计: <TitlePrice price={formatPrice(total)} size={20} />
        </Text>
      )}
      <FullButton
        text={editable ? '删除' : '去结算'}
        isBusy={!editable && isCheckoutPending}
        onPress={editable ? onDelete : onSettlementCart}
        style={styles.button}
      />
    </View>
  );
});

const styles = createStyles({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 50,
    paddingLeft: space.lg,
    backgroundColor: colors.white,
    borderTopWidth: 1,
    borderColor: colors.line,
  },
  total: { ...font.body, flex: 1, textAlign: 'right', marginHorizontal: space.md },
  button: { width: 112, backgroundColor: colors.red },
});
