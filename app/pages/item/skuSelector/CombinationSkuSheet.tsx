import { Popup } from 'app/components/sheet/Popup';
import { useAppState } from 'app/core/store/hooks';
import type { ItemForView, Sku } from 'app/domain/item';
import type { Promotion } from 'app/domain/promotion';
import { useState } from 'react';
import type { SkuSelection } from './buyActions';
import { SkuSelector, type SkuSelectorOptions } from './SkuSelector';

interface CombinationSkuSheetProps extends SkuSelectorOptions {
  item: ItemForView;
  sku: Sku | null;
  quantity: number;
  promotion?: Promotion;
  /** Called with the selection after the sheet has closed. */
  onConfirm: (selection: SkuSelection) => unknown;
  /** Called if the variant is out of stock and the user presses 到货通知. */
  onRemind: (sku: Sku | null) => unknown;
}

/** Sheet for selecting the variant of an item in a bundle. It doesn't change the selection on other screens. */
export function CombinationSkuSheet({
  item,
  sku,
  quantity,
  promotion,
  onConfirm,
  onRemind,
  ...options
}: CombinationSkuSheetProps) {
  const regionId = useAppState(({ shop }) => shop.regionId);
  const [selectedSku, setSelectedSku] = useState(sku);
  const [selectedQuantity, setSelectedQuantity] = useState(quantity);
  return (
    <SkuSelector
      {...options}
      isGroupBuy
      state={{
        item,
        selectedSku,
        quantity: selectedQuantity,
        regionId,
        currentPromotion: promotion ? { promotion, skuWithPromotions: [], isStart: true } : null,
        extensionList: [],
        setSelectedSku,
        setSelectedQuantity,
      }}
      onConfirm={(selection) => {
        Popup.hide();
        return onConfirm(selection);
      }}
      onAction={(_, selected) => onRemind(selected)}
    />
  );
}
