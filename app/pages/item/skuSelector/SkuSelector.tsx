import { Toast } from 'app/components/overlay/Toast';
import { topModal } from 'app/components/sheet/topModal';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space, theme } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { useAppState } from 'app/core/store/hooks';
import { type ItemForView, isForPoints, type Sku, type ValueAddedOffer } from 'app/domain/item';
import {
  type AttributeChoice,
  findUnchosenGroup,
  getCurretnSku,
  getHasStock,
  getMaxLimit,
  getSelectSkuInfo,
  getSortSelectedSku,
} from 'app/domain/item/skuRules';
import type { CurrentPromotion } from 'app/domain/promotion';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { useRef, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AttributeRows } from './AttributeRows';
import { BuyButtons } from './BuyButtons';
import type { Selection } from './buyActions';
import type { BuyAction } from './buyButtonRules';
import { QuantityRow } from './QuantityRow';
import { SkuHeader } from './SkuHeader';
import { ValueAddedServiceRows } from './ValueAddedServiceRows';

/** The choice as its owner keeps it. */
export interface SkuSelectorState {
  item: ItemForView;
  selectedSku: Sku | null;
  currentPromotion: CurrentPromotion | null;
  quantity: number;
  extensionList: ValueAddedOffer[][];
  /** The services of the chosen variant are on their way. */
  isLoadingServices?: boolean;
  regionId: Id;
  setSelectedSku: (sku: Sku) => unknown;
  setSelectedQuantity: (quantity: number) => unknown;
}

export interface SkuSelectorOptions {
  /** Stands above the price. */
  tipsText?: string;
  /** Chooses for a combination: without value-added services. */
  isGroupBuy?: boolean;
  noStepper?: boolean;
  btnText?: string;
}

interface SkuSelectorProps extends SkuSelectorOptions {
  state: SkuSelectorState;
  /** Gets what was chosen. The sheet stays open until its owner closes it. */
  onConfirm: (selection: Selection) => unknown;
  /** Does what the buy area offers in place of a confirmation, after the sheet has closed. */
  onAction: (action: Exclude<BuyAction, 'default'>, sku: Sku | null) => unknown;
  /** What was confirmed is still on its way. */
  isBusy?: boolean;
}

const TOAST_SECONDS = 2;

/** The sheet in which the variant of an item, its quantity and services are chosen. */
export function SkuSelector({
  state,
  onConfirm,
  onAction,
  isBusy,
  tipsText,
  isGroupBuy,
  noStepper,
  btnText,
}: SkuSelectorProps) {
  const { item, selectedSku, currentPromotion, quantity, extensionList, regionId } = state;
  const { skus, groupedSkuAttrs: groups } = item;
  const purchaseLimitQuantity = useAppState(({ system }) => system['purchase.limit.quantity'].value);
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const choicesHeight = useRef(0);

  // Only a choice that names no variant is kept here: any other is that of the variant.
  const [partialChoice, setPartialChoice] = useState<AttributeChoice>();
  const attributes = partialChoice ?? getSortSelectedSku(selectedSku, groups);
  const sku = partialChoice ? null : selectedSku;
  const [services, setServices] = useState<{ skuId?: Id; chosen: Record<number, number> }>({ chosen: {} });
  const chosenServices = services.skuId === sku?.id ? services.chosen : {};

  const selectAttribute = (attrKey: string, attrVal: string) => {
    const next = { ...attributes, [attrKey]: attrVal };
    const matchingSku = getCurretnSku(next, groups, skus);
    setPartialChoice(matchingSku ? undefined : next);
    if (!matchingSku) return;
    state.setSelectedSku(matchingSku);
    const allowedQuantity = getSelectSkuInfo(matchingSku, quantity, currentPromotion);
    if (allowedQuantity !== quantity && getHasStock(matchingSku, currentPromotion))
      state.setSelectedQuantity(allowedQuantity);
  };

  /** The chosen variant; says what is missing when there is none. */
  const requireSku = () => {
    const selected = sku ?? getCurretnSku(attributes, groups, skus);
    if (selected) return selected;
    const missing = findUnchosenGroup(attributes, groups);
    Toast.info(missing ? `请选择${missing.attrKey}` : '该款式暂时没有，请选择其他款式', TOAST_SECONDS);
  };

  const skuConfirm = () => {
    const selected = requireSku();
    if (!selected) return;
    return onConfirm({
      selectedSku: selected,
      currentPromotion,
      quantity: Math.max(
        1,
        Math.min(quantity, getMaxLimit(selected, currentPromotion, purchaseLimitQuantity)),
      ),
      purchaseLimitQuantity,
      extensionValue: Object.values(chosenServices),
    });
  };

  const isPresale = currentPromotion?.isStart && currentPromotion.promotion.type === PromotionType.presale;
  const hasStock = sku ? getHasStock(sku, currentPromotion) : (item.item.stockQuantity ?? 0) > 0;

  return (
    <View style={[styles.sheet, { paddingBottom: bottom }]}>
      <SkuHeader
        item={item}
        chosen={attributes}
        sku={sku}
        currentPromotion={currentPromotion}
        hasStock={hasStock}
        quantity={quantity}
        tipsText={tipsText}
      />
      <ScrollView
        style={{ maxHeight: height * 0.55 }}
        // The room of the services stays: else what stands above would move under the finger that chooses on.
        contentContainerStyle={[
          styles.choices,
          state.isLoadingServices && { minHeight: choicesHeight.current },
        ]}
        onContentSizeChange={(_, newHeight) => {
          choicesHeight.current = newHeight;
        }}
        keyboardShouldPersistTaps="handled"
      >
        <AttributeRows
          item={item}
          chosen={attributes}
          promotion={currentPromotion}
          onSelect={selectAttribute}
        />
        {!isForPoints(item.item) && !noStepper && (
          <QuantityRow
            sku={sku}
            promotion={currentPromotion}
            purchaseLimit={purchaseLimitQuantity}
            quantity={quantity}
            onChange={state.setSelectedQuantity}
          />
        )}
        {!isGroupBuy && !isPresale && (
          <ValueAddedServiceRows
            groups={extensionList}
            chosen={chosenServices}
            onChange={(chosen) => setServices({ skuId: sku?.id, chosen })}
          />
        )}
      </ScrollView>
      <View style={styles.buttons}>
        <BuyButtons
          isBusy={isBusy}
          state={{
            item: item.item,
            hasStock,
            selectedSku: sku,
            currentPromotion,
            regionId,
            btnText,
            isSkuSelector: true,
          }}
          buttons={[{ text: '确定', type: 'warning', isDefault: true, onClick: skuConfirm }]}
          onAction={(action) => {
            if (action === 'exchange' && !requireSku()) return;
            topModal.hide();
            return onAction(action, sku);
          }}
        />
      </View>
    </View>
  );
}

const styles = createStyles({
  /** The keyboard takes its room from the choices. */
  sheet: {
    flexShrink: 1,
    borderTopLeftRadius: theme.radius_lg,
    borderTopRightRadius: theme.radius_lg,
    backgroundColor: colors.white,
  },
  choices: { paddingBottom: space.md },
  buttons: { height: 50, flexDirection: 'row' },
});
