import type { Id } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { OpenReminder } from '../../reminders/reminder';
import { CombinationSkuSheet } from '../../skuSelector/CombinationSkuSheet';
import { ItemIdContext, useItem } from '../ItemContext';

interface GroupBuySheetProps {
  itemId: Id;
  openReminder: OpenReminder;
}

/**
 * Sheet for selecting the variant of the main item before the bundle opens. It doesn't change the selection on the item
 * screen.
 */
export const GroupBuySheet = (props: GroupBuySheetProps) => (
  <ItemIdContext.Provider value={props.itemId}>
    <Sheet {...props} />
  </ItemIdContext.Provider>
);

function Sheet({ itemId, openReminder }: GroupBuySheetProps) {
  const navigation = useNavigation();
  const { item, selectedSku, selectedQuantity, matchItemData } = useItem((current) => current);
  return (
    <CombinationSkuSheet
      tipsText="请选择主商品"
      item={item}
      sku={selectedSku}
      quantity={Math.max(selectedQuantity, 1)}
      promotion={matchItemData.promotion}
      onConfirm={({ selectedSku: { id: mainSkuId }, quantity }) =>
        navigation.navigate('GroupBuy', { itemId, mainSkuId, quantity })
      }
      onRemind={(wanted) => openReminder('Arrival', { sku: wanted })}
    />
  );
}
