import { popupSheet } from 'app/components/sheet/popupSheet';
import type { Id } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import { useState } from 'react';
import { SkuSelector } from '../buy/SkuSelector';
import type { OpenReminder } from '../reminders/reminder';
import { ItemIdContext, useItem } from './ItemContext';

interface GroupBuySheetProps {
  itemId: Id;
  remind: OpenReminder;
}

/** Chooses the main goods of a combination; the screen's own choice stays as it is. */
export const GroupBuySheet = (props: GroupBuySheetProps) => (
  <ItemIdContext.Provider value={props.itemId}>
    <Sheet {...props} />
  </ItemIdContext.Provider>
);

function Sheet({ itemId, remind }: GroupBuySheetProps) {
  const navigation = useNavigation();
  const regionId = useAppState(({ shop }) => shop.regionId);
  const entry = useItem((current) => current);
  const [selectedSku, setSelectedSku] = useState(entry.selectedSku);
  const [quantity, setSelectedQuantity] = useState(Math.max(entry.selectedQuantity, 1));
  const { promotion } = entry.matchItemData;
  return (
    <SkuSelector
      isGroupBuy
      tipsText="请选择主商品"
      choice={{
        item: entry.item,
        selectedSku,
        quantity,
        regionId,
        currentPromotion: promotion ? { promotion, skuWithPromotions: [], isStart: true } : null,
        extensionList: [],
        setSelectedSku,
        setSelectedQuantity,
      }}
      onConfirm={(selection) => {
        popupSheet.hide();
        return navigation.navigate('GroupBuy', { itemId, quantity: selection.quantity });
      }}
      onAct={() => remind('Arrival')}
    />
  );
}
