import { Toast } from 'app/components/overlay/Toast';
import { topModal } from 'app/components/sheet/topModal';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space, theme } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { useAppState } from 'app/core/store/hooks';
import { type ItemForView, isForPoints, type Sku, type ValueAddedOffer } from 'app/domain/item';
import {
  type AttributeChoice,
  findUnselectedGroup,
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
import type { SkuSelection } from './buyActions';
import type { BuyAction } from './buyButtonRules';
import { QuantityRow } from './QuantityRow';
import { SkuHeader } from './SkuHeader';
import { ValueAddedServiceRows } from './ValueAddedServiceRows';

/** The item and the current selection, which the parent stores. */
export interface SkuSelectorState {
  item: ItemForView;
  selectedSku: Sku | null;
  currentPromotion: CurrentPromotion | null;
  quantity: number;
  extensionList: ValueAddedOffer[][];
  /** Whether the services for the selected variant are loading. */
  isLoadingServices?: boolean;
  regionId: Id;
  setSelectedSku: (sku: Sku) => unknown;
  setSelectedQuantity: (quantity: number) => unknown;
}

export interface SkuSelectorOptions {
  /** Shown above the price. */
  tipsText?: string;
  /** Whether the variant is for a bundle. Bundles have no value-added services. */
  isGroupBuy?: boolean;
  noStepper?: boolean;
  btnText?: string;
}

interface SkuSelectorProps extends SkuSelectorOptions {
  state: SkuSelectorState;
  /** Called with the selection. The sheet stays open until the parent closes it. */
  onConfirm: (selection: SkuSelection) => unknown;
  /** Called after the sheet has closed if the user presses another button than 确定, for example to set a reminder. */
  onAction: (action: Exclude<BuyAction, 'default'>, sku: Sku | null) => unknown;
  /** Whether the confirmed selection is still being submitted. */
  isBusy?: boolean;
}

const TOAST_SECONDS = 2;

/** Sheet content for selecting the variant of an item, its quantity and services. */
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

  // The selected attributes while they don't match a variant. Otherwise they are derived from the selected variant.
  const [partialChoice, setPartialChoice] = useState<AttributeChoice>();
  const attributes = partialChoice ?? getSortSelectedSku(selectedSku, groups);
  const sku = partialChoice ? null : selectedSku;
  const [services, setServices] = useState<{ skuId?: Id; selected: Record<number, number> }>({
    selected: {},
  });
  const selectedServices = services.skuId === sku?.id ? services.selected : {};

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

  /** Returns the selected variant, or shows a toast that names the missing option. */
  const requireSku = () => {
    const selected = sku ?? getCurretnSku(attributes, groups, skus);
    if (selected) return selected;
    const missing = findUnselectedGroup(attributes, groups);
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
      extensionValue: Object.values(selectedServices),
    });
  };

  const isPresale = currentPromotion?.isStart && currentPromotion.promotion.type === PromotionType.presale;
  const hasStock = sku ? getHasStock(sku, currentPromotion) : (item.item.stockQuantity ?? 0) > 0;

  return (
    <View style={[styles.sheet, { paddingBottom: bottom }]}>
      <SkuHeader
        item={item}
        selected={attributes}
        sku={sku}
        currentPromotion={currentPromotion}
        hasStock={hasStock}
        quantity={quantity}
        tipsText={tipsText}
      />
      <ScrollView
        style={{ maxHeight: height * 0.55 }}
        // Keep the height while the services load. Otherwise the options would move away from under the user's finger.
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
          selected={attributes}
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
            selected={selectedServices}
            onChange={(selected) => setServices({ skuId: sku?.id, selected })}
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
  /** Shrinks the list of options when the keyboard opens. */
  sheet: {
    flexShrink: 1,
    borderTopLeftRadius: theme.radius_lg,
    borderTopRightRadius: theme.radius_lg,
    backgroundColor: colors.white,
  },
  choices: { paddingBottom: space.md },
  buttons: { height: 50, flexDirection: 'row' },
});
