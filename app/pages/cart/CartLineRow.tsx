import { SwipeAction } from 'app/components/kit/SwipeAction';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space, theme } from 'app/components/style/theme';
import type { Atom } from 'app/core/atom';
import { canSwipeCartLines } from 'app/core/edition';
import type { Id } from 'app/core/id';
import type { CartLine } from 'app/domain/cart';
import { getLineId } from 'app/domain/cart/cartLines';
import type { GiftChoice } from 'app/models/cart';
import { memo } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { CartLineExtras } from './CartLineExtras';
import { CartLineInfo } from './CartLineInfo';
import { CartPromotionHeader } from './CartPromotionHeader';
import type { CartSelectionState } from './LineCheckbox';

/** Vertical space between two rows. */
export const ROW_GAP: number = space.sm;

/**
 * Callbacks of a cart line. `onMeasure` reports the height of its row, which `usePriceDrops` needs for scrolling.
 * `onDeleteRelation` removes a value-added service.
 */
export interface CartLineActions {
  onMeasure: (skuId: Id, height: number) => void;
  onSelect: (skuId: string) => unknown;
  onDelete: (skuId: string) => unknown;
  onChange: (line: CartLine, quantity: number) => unknown;
  onSelectGift: (skuId: string, giftSkuId: Id) => unknown;
  onDeleteRelation: (skuId: string, valueAddSkuId: Id) => unknown;
}

export interface CartLineProps extends CartLineActions {
  line: CartLine;
  selectionState: Atom<CartSelectionState>;
  /** The amount by which the price has dropped since the line was added, in yuan. */
  priceDrop?: string;
  /** The maximum quantity of one variant in an order. */
  purchaseLimit: number;
}

export interface CartLineRowProps extends CartLineProps {
  giftChoice?: GiftChoice;
}

export const CartLineRow = memo(function CartLineRow({ giftChoice, ...props }: CartLineRowProps) {
  const { line, onMeasure } = props;
  const isSaleable = line.sku.status === 1;
  return (
    <View
      style={styles.row}
      onLayout={({ nativeEvent }) => onMeasure(line.sku.id, nativeEvent.layout.height)}
    >
      {isSaleable && !!line.shopPromotions?.length && (
        <CartPromotionHeader promotions={line.shopPromotions} />
      )}
      <SwipeableCartLine {...props} />
      {isSaleable && <CartLineExtras {...props} giftChoice={giftChoice} />}
    </View>
  );
});

/** Memoized separately from the row, so that it isn't rendered again when the gifts have loaded. */
const SwipeableCartLine = memo(function SwipeableCartLine(props: CartLineProps) {
  const { line, onDelete } = props;
  const window = useWindowDimensions();
  if (line.sku.status !== 1 || !canSwipeCartLines) return <CartLineInfo {...props} />;
  return (
    <SwipeAction
      width={window.width - 2 * space.md}
      right={[
        { text: '取消', backgroundColor: colors.inkSoft, onPress: () => {} },
        { text: '删除', onPress: () => onDelete(getLineId(line)) },
      ]}
    >
      <CartLineInfo {...props} />
    </SwipeAction>
  );
});

const styles = createStyles({
  row: {
    marginTop: ROW_GAP,
    marginHorizontal: space.md,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
});
