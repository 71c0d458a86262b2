import { Popup } from 'app/components/sheet/Popup';
import { useAppState } from 'app/core/store/hooks';
import type { ItemForView, Sku } from 'app/domain/item';
import type { Promotion } from 'app/domain/promotion';
import { useState } from 'react';
import type { Selection } from './buyActions';
import { SkuSelector, type SkuSelectorOptions } from './SkuSelector';

interface CombinationSkuSheetProps extends SkuSelectorOptions {
  item: ItemForView;
  sku: Sku | null;
  quantity: number;
  promotion?: Promotion;
  /** Gets the choice once the sheet has closed. */
  onConfirm: (selection: Selection) => unknown;
  /** The variant is out of stock. */
  onRemind: (sku: Sku | null) => unknown;
}

/** Chooses a variant for a combination; no other screen's choice changes with it. */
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
      onAction={(_, chosen) => onRemind(chosen)}
    />
  );
}
