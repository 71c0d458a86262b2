import { SwipeAction } from 'app/components/kit/SwipeAction';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space, theme } from 'app/components/style/theme';
import type { Cell } from 'app/core/cell';
import { swipesCartLines } from 'app/core/edition';
import type { Id } from 'app/core/id';
import type { GiftChoice } from 'app/models/cart';
import type { CartLine } from 'app/records/cart';
import { idOf } from 'app/records/cart/cartLines';
import { memo } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { CartLineExtras } from './CartLineExtras';
import { CartLineInfo } from './CartLineInfo';
import { CartPromotionHeader } from './CartPromotionHeader';
import type { Ticks } from './LineTick';

/** What can be done with a line; it also tells how far down it stands. */
export interface RowActions {
  onPlace: (skuId: Id, top: number) => void;
  onSelect: (skuId: string) => unknown;
  onDelete: (skuId: string) => unknown;
  onChange: (line: CartLine, quantity: number) => unknown;
  onSelectGift: (skuId: string, giftSkuId: Id) => unknown;
  onDeleteRelation: (skuId: string, valueAddSkuId: Id) => unknown;
}

export interface CartLineRowProps extends RowActions {
  line: CartLine;
  ticks: Cell<Ticks>;
  /** How much the price fell since the line was added, in yuan. */
  priceDrop?: string;
  giftChoice?: GiftChoice;
  /** The most pieces of one SKU that an order may hold. */
  purchaseLimit: number;
}

export const CartLineRow = memo(function CartLineRow(props: CartLineRowProps) {
  const { line, onPlace, onDelete } = props;
  const isSaleable = line.sku.status === 1;
  const window = useWindowDimensions();
  return (
    <View style={styles.row} onLayout={({ nativeEvent }) => onPlace(line.sku.id, nativeEvent.layout.y)}>
      {isSaleable && !!line.shopPromotions?.length && (
        <CartPromotionHeader promotions={line.shopPromotions} />
      )}
      {isSaleable && swipesCartLines ? (
        <SwipeAction
          width={window.width - 2 * space.md}
          right={[
            { text: '取消', backgroundColor: colors.inkSoft, onPress: () => {} },
            { text: '删除', onPress: () => onDelete(idOf(line)) },
          ]}
        >
          <CartLineInfo {...props} />
        </SwipeAction>
      ) : (
        <CartLineInfo {...props} />
      )}
      {isSaleable && <CartLineExtras {...props} />}
    </View>
  );
});

const styles = createStyles({
  row: {
    marginTop: space.sm,
    marginHorizontal: space.md,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
});
