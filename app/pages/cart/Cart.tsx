import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { LoadFailure } from 'app/components/LoadFailure';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { TipBar } from 'app/components/TipBar';
import type { ScreenProps } from 'app/core/navigation/page';
import { useAppState, useLoading } from 'app/core/store/hooks';
import { useStableCallbacks } from 'app/core/useStableCallbacks';
import { getTotalPrice, idOf } from 'app/records/cart/cartLines';
import { useRef, useState } from 'react';
import { type ScrollView as NativeScrollView, View } from 'react-native';
import { CartBottomBar } from './CartBottomBar';
import { CartHeader } from './CartHeader';
import { CartLines } from './CartLines';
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
  const list = useRef<NativeScrollView>(null);
  const drops = usePriceDrops(validItemsGroup, idDepreciateMap, isBusy, (y) => list.current?.scrollTo({ y }));
  const { editable, selected } = selection;

  const refresh = async () => {
    setPulled(true);
    await actions.refresh().finally(() => setPulled(false));
  };

  const forRows = useStableCallbacks({
    onMeasure: drops.measure,
    onSelect: selection.toggle,
    onDelete: (skuId: string) => actions.remove([skuId]),
    onChange: actions.change,
    onSelectGift: actions.selectGift,
    onDeleteRelation: actions.deleteRelation,
  });
  const forHeader = useStableCallbacks({
    onToggleEdit: () => selection.setEditable(!editable),
    onNewRegion: selection.startOver,
  });
  const forBottomBar = useStableCallbacks({
    onSelectAll: selection.toggleAll,
    onSettlementCart: actions.settle,
    onDelete: actions.removeSelected,
  });
  const forList = useStableCallbacks({
    onRefresh: refresh,
    onDeleteInvalid: () => actions.remove(invalidItemsGroup.map(idOf)),
  });
  const forTip = useStableCallbacks({ onPress: drops.visitNext });
  const lines = (
    <>
      <CartLines
        ref={list}
        valid={validItemsGroup}
        invalid={invalidItemsGroup}
        ticks={selection.ticks}
        priceDrops={idDepreciateMap}
        giftChoices={idGiftsMap}
        purchaseLimit={purchaseLimit}
        forRows={forRows}
        {...forList}
      />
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
        <TipBar icon="ic-remind" text={`购物车中有${drops.left.length}件商品已降价，快去看看`} {...forTip} />
      )}
      {cartList.length > 0 ? lines : !isLoading && nothing}
      <ActivityIndicator animating={isLoading} />
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.ground },
  list: { flex: 1 },
});
