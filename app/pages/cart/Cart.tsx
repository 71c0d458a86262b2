import { LoadError } from 'app/components/errors/LoadError';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { TipBar } from 'app/components/screen/TipBar';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useAppState, useLoading } from 'app/core/store/hooks';
import { useStableCallbacks } from 'app/core/useStableCallbacks';
import { getLineId, getTotalPrice } from 'app/domain/cart/cartLines';
import { useRef, useState } from 'react';
import { type ScrollView as NativeScrollView, View } from 'react-native';
import { CartBottomBar } from './CartBottomBar';
import { CartHeader } from './CartHeader';
import { CartLines } from './CartLines';
import { EmptyCart } from './EmptyCart';
import { useCartActions } from './useCartActions';
import { useCartSelection } from './useCartSelection';
import { usePriceDrops } from './usePriceDrops';

/** The cart. It is a home tab, and can also be opened on top of other screens. */
export default function Cart({ routeKey }: ScreenProps) {
  const { cartList, isStale, validItemsGroup, invalidItemsGroup, idGiftsMap, idDepreciateMap } = useAppState(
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

  const lineActions = useStableCallbacks({
    onMeasure: drops.measureRow,
    onSelect: selection.toggle,
    onDelete: (skuId: string) => actions.remove([skuId]),
    onChange: actions.change,
    onSelectGift: actions.selectGift,
    onDeleteRelation: actions.deleteRelation,
  });
  const cartActions = useStableCallbacks({
    refresh,
    toggleEdit: () => selection.setEditable(!editable),
    resetSelection: selection.reset,
    selectAll: selection.toggleAll,
    checkout: actions.goToCheckout,
    deleteSelected: actions.removeSelected,
    deleteInvalid: () => actions.remove(invalidItemsGroup.map(getLineId)),
    showNextDrop: drops.scrollToNext,
  });
  const lines = (
    <>
      <CartLines
        ref={list}
        valid={validItemsGroup}
        invalid={invalidItemsGroup}
        selectionState={selection.selectionState}
        priceDrops={idDepreciateMap}
        giftChoices={idGiftsMap}
        purchaseLimit={purchaseLimit}
        lineActions={lineActions}
        onRefresh={cartActions.refresh}
        onDeleteInvalid={cartActions.deleteInvalid}
      />
      <CartBottomBar
        editable={editable}
        isSelectedAll={selection.isSelectedAll}
        total={getTotalPrice(validItemsGroup, selected)}
        isCheckoutPending={actions.isCheckoutPending}
        onSelectAll={cartActions.selectAll}
        onSettlementCart={cartActions.checkout}
        onDelete={cartActions.deleteSelected}
      />
    </>
  );

  const emptyContent = isStale ? (
    <LoadError onRetry={actions.refresh} style={styles.list} />
  ) : (
    <EmptyCart onRefresh={refresh} />
  );

  const isLoading = isBusy && !isPulled;
  return (
    <View style={styles.screen}>
      <CartHeader
        hasBackButton={routeKey !== 'Cart'}
        editable={editable}
        onToggleEdit={cartActions.toggleEdit}
        onRegionChange={cartActions.resetSelection}
      />
      {drops.remainingCount > 0 && (
        <TipBar
          icon="ic-remind"
          text={`购物车中有${drops.remainingCount}件商品已降价，快去看看`}
          onPress={cartActions.showNextDrop}
        />
      )}
      {cartList.length > 0 ? lines : !isLoading && emptyContent}
      <ActivityIndicator animating={isLoading} />
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.background },
  list: { flex: 1 },
});
