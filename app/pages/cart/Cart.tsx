import { Guarded } from 'app/components/Guarded';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { Iconfont } from 'app/components/kit/Iconfont';
import { RefreshControl } from 'app/components/kit/RefreshControl';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { LoadFailure } from 'app/components/LoadFailure';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { TipBar } from 'app/components/TipBar';
import type { ScreenProps } from 'app/core/navigation/page';
import { useAppState, useLoading } from 'app/core/store/hooks';
import { useSteady } from 'app/core/useSteady';
import type { CartLine } from 'app/records/cart';
import { getTotalPrice, idOf } from 'app/records/cart/cartLines';
import { useMemo, useRef, useState } from 'react';
import { type ScrollView as NativeScrollView, View } from 'react-native';
import { CartBottomBar } from './CartBottomBar';
import { CartHeader } from './CartHeader';
import { CartLineRow } from './CartLineRow';
import { EmptyCart } from './EmptyCart';
import { useCartActions } from './useCartActions';
import { useCartSelection } from './useCartSelection';
import { usePriceDrops } from './usePriceDrops';

/** The cart, as a tab and on top of other screens. */
export default function Cart({ routeKey }: ScreenProps) {
  const { cartList, isOld, validItemsGroup, invalidItemsGroup, idGiftsMap, idDepreciateMap } = useAppState(
    ({ cart }) => cart,
  );
  const purchaseLimit = useAppState(({ system }) => system['purchase.limit.quantity'].value);
  const isBusy = useLoading('cart/getUserCart', 'cart/addCart');
  const [isPulled, setPulled] = useState(false);
  const selection = useCartSelection(validItemsGroup);
  const actions = useCartActions(selection);
  const drops = usePriceDrops(idDepreciateMap);
  const list = useRef<NativeScrollView>(null);
  const { editable, selected } = selection;

  const refresh = async () => {
    setPulled(true);
    await actions.refresh().finally(() => setPulled(false));
  };

  const forRows = useSteady({
    onPlace: drops.place,
    onSelect: selection.toggle,
    onDelete: (skuId: string) => actions.remove([skuId]),
    onChange: actions.change,
    onSelectGift: actions.selectGift,
    onDeleteRelation: actions.deleteRelation,
  });
  const forHeader = useSteady({
    onToggleEdit: () => selection.setEditable(!editable),
    onNewRegion: selection.startOver,
  });
  const forBottomBar = useSteady({
    onSelectAll: selection.toggleAll,
    onSettlementCart: actions.settle,
    onDelete: actions.removeSelected,
  });
  const forList = useSteady({ refresh, deleteInvalid: () => actions.remove(invalidItemsGroup.map(idOf)) });
  // Drawn anew for other lines, and not whenever something begins or ends to load.
  const rows = useMemo(() => {
    const row = (line: CartLine) => (
      <CartLineRow
        key={idOf(line)}
        line={line}
        editable={editable}
        isSelected={selected.has(idOf(line))}
        priceDrop={idDepreciateMap[line.sku.id]}
        giftChoice={idGiftsMap[line.sku.id]}
        purchaseLimit={purchaseLimit}
        {...forRows}
      />
    );
    return (
      <ScrollView
        ref={list}
        style={styles.list}
        contentContainerStyle={styles.lines}
        refreshControl={<RefreshControl onRefresh={forList.refresh} />}
      >
        <Guarded>{validItemsGroup.map(row)}</Guarded>
        {invalidItemsGroup.length > 0 && <InvalidHeader onDelete={forList.deleteInvalid} />}
        <Guarded>{invalidItemsGroup.map(row)}</Guarded>
      </ScrollView>
    );
  }, [
    validItemsGroup,
    invalidItemsGroup,
    idDepreciateMap,
    idGiftsMap,
    editable,
    selected,
    purchaseLimit,
    forRows,
    forList,
  ]);

  const lines = (
    <>
      {rows}
      <CartBottomBar
        editable={editable}
        isSelectedAll={selection.isSelectedAll}
        total={getTotalPrice(validItemsGroup, selected)}
        {...forBottomBar}
      />
    </>
  );

  const nothing = isOld ? (
    <LoadFailure onRetry={actions.refresh} style={styles.list} />
  ) : (
    <EmptyCart onRefresh={refresh} />
  );

  const isLoading = isBusy && !isPulled;
  return (
    <View style={styles.screen}>
      <CartHeader isStacked={routeKey !== 'Cart'} editable={editable} {...forHeader} />
      {drops.left.length > 0 && (
        <TipBar
          icon="ic-remind"
          text={`购物车中有${drops.left.length}件商品已降价，快去看看`}
          onPress={() => list.current?.scrollTo({ y: drops.visitNext() })}
        />
      )}
      {cartList.length > 0 ? lines : !isLoading && nothing}
      <ActivityIndicator animating={isLoading} />
    </View>
  );
}

const InvalidHeader = ({ onDelete }: { onDelete: () => unknown }) => (
  <View style={styles.invalidHeader}>
    <Text style={font.aside}>以下商品已失效</Text>
    <TouchableOpacity hitSlop={space.md} onPress={onDelete} accessibilityLabel="删除失效商品">
      <Iconfont type="shanchu" size={18} color={colors.inkSoft} />
    </TouchableOpacity>
  </View>
);

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.ground },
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
