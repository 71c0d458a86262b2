import { IsolateErrors } from 'app/components/errors/IsolateErrors';
import { Iconfont } from 'app/components/kit/Iconfont';
import { RefreshControl } from 'app/components/kit/RefreshControl';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { Atom } from 'app/core/atom';
import type { CartLine } from 'app/domain/cart';
import { getLineId } from 'app/domain/cart/cartLines';
import type { CartState } from 'app/models/cart';
import { memo, type Ref, startTransition, useEffect, useState } from 'react';
import { type ScrollView as NativeScrollView, View } from 'react-native';
import { type CartLineActions, CartLineRow } from './CartLineRow';
import type { CartSelectionState } from './LineCheckbox';

/** How many rows to render at a time. That is enough to fill the screen of any phone. */
const ROWS_PER_BATCH = 8;

interface CartLinesProps {
  ref: Ref<NativeScrollView>;
  valid: CartLine[];
  invalid: CartLine[];
  selectionState: Atom<CartSelectionState>;
  priceDrops: CartState['idDepreciateMap'];
  giftChoices: CartState['idGiftsMap'];
  purchaseLimit: number;
  lineActions: CartLineActions;
  onRefresh: () => Promise<void>;
  onDeleteInvalid: () => unknown;
}

/** Lists the cart lines, and below them those that can't be bought any more. */
export const CartLines = memo(function CartLines(props: CartLinesProps) {
  const { ref, valid, invalid, priceDrops, giftChoices, lineActions, onRefresh, onDeleteInvalid } = props;
  const [renderedRows, setRenderedRows] = useState(ROWS_PER_BATCH);
  const row = (line: CartLine) => (
    <CartLineRow
      key={getLineId(line)}
      line={line}
      selectionState={props.selectionState}
      priceDrop={priceDrops[line.sku.id]}
      giftChoice={giftChoices[line.sku.id]}
      purchaseLimit={props.purchaseLimit}
      {...lineActions}
    />
  );
  const rows = valid.map(row);
  if (invalid.length > 0)
    rows.push(<InvalidHeader key="invalid" onDelete={onDeleteInvalid} />, ...invalid.map(row));
  const isFullyRendered = renderedRows >= rows.length;
  useEffect(() => {
    // Render the rows further down in the background, so that the visible ones appear sooner.
    if (!isFullyRendered) startTransition(() => setRenderedRows(renderedRows + ROWS_PER_BATCH));
  }, [isFullyRendered, renderedRows]);
  return (
    <ScrollView
      ref={ref}
      style={styles.list}
      contentContainerStyle={styles.lines}
      refreshControl={<RefreshControl onRefresh={onRefresh} />}
    >
      <IsolateErrors>{rows.slice(0, renderedRows)}</IsolateErrors>
    </ScrollView>
  );
});

const InvalidHeader = ({ onDelete }: { onDelete: () => unknown }) => (
  <View style={styles.invalidHeader}>
    <Text style={font.aside}>以下商品已失效</Text>
    <TouchableOpacity hitSlop={space.md} onPress={onDelete} accessibilityLabel="删除失效商品">
      <Iconfont type="shanchu" size={18} color={colors.inkSoft} />
    </TouchableOpacity>
  </View>
);

const styles = createStyles({
  list: { flex: 1 },
  lines: { paddingBottom: space.md },
  invalidHeader: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: space.lg,
    marginHorizontal: space.md,
  },
});
