import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { Popup } from 'app/components/sheet/Popup';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { Sku } from 'app/domain/item';
import type { FreemixPromotion } from 'app/domain/promotion';
import {
  countCombination,
  createCombination,
  getCombinationPrice,
  getPiecesPerSet,
  type SelectedItem,
  toOrderLines,
} from 'app/domain/promotion/combination';
import { useState } from 'react';
import { NoticeDialog } from '../reminders/NoticeDialog';
import type { ReminderDialogTarget } from '../reminders/reminder';
import { CombinationSkuSheet } from '../skuSelector/CombinationSkuSheet';
import { CombinationBar } from './CombinationBar';
import { CombinationCard } from './CombinationCard';
import type { Params } from './GroupBuy';

interface CombinationProps {
  combination: Partial<FreemixPromotion>;
  params: Params;
}

const getSetCount = ({ quantity }: Params) =>
  Number.isInteger(Number(quantity)) ? Math.max(Number(quantity), 1) : 1;

/** The main item of a bundle, and the items that are cheaper together with it. */
export function Combination({ combination, params }: CombinationProps) {
  const navigation = useNavigation();
  const { promotion, mainItemWithSkus } = combination;
  const [sets, setSets] = useState(() => getSetCount(params));
  const [items, setItems] = useState(() => createCombination(combination, params));
  const [reminder, setReminder] = useState<ReminderDialogTarget>();
  if (!promotion || !mainItemWithSkus) return null;

  const change = (changed: SelectedItem, fields: Partial<SelectedItem>) =>
    setItems((previous) =>
      previous.map((one) => (one.item.id === changed.item.id ? { ...one, ...fields } : one)),
    );

  const chooseSku = (selected: SelectedItem) => {
    const { item, skus, groupedSkuAttrs = [], sku, isMain } = selected;
    Popup.show(
      <CombinationSkuSheet
        noStepper={!isMain}
        item={{ item, skus, groupedSkuAttrs, itemDetail: {}, imageInfos: [], groupedOtherAttributes: [] }}
        sku={sku ?? null}
        quantity={isMain ? sets : getPiecesPerSet(skus[0]) * sets}
        promotion={promotion}
        onConfirm={({ selectedSku, quantity }) => {
          change(selected, { sku: selectedSku, isChecked: true });
          if (isMain) setSets(quantity);
        }}
        onRemind={(wanted: Sku | null) =>
          setReminder({ kind: 'Arrival', itemId: item.id, itemName: item.name, skuId: wanted?.id ?? '' })
        }
      />,
    );
  };

  const [main, ...others] = items;
  const card = (selected: SelectedItem) => (
    <CombinationCard
      key={selected.item.id}
      selected={selected}
      count={selected.isMain ? sets : getPiecesPerSet(selected.skus[0]) * sets}
      onSelectSku={() => chooseSku(selected)}
      onCheck={() => change(selected, { isChecked: !selected.isChecked })}
    />
  );
  const buy = () => {
    if (!main.sku) return chooseSku(main);
    return navigation.navigate('PreOrder', { skuIdAndQuantity: toOrderLines(items, sets, promotion.id) });
  };
  return (
    <>
      <ScrollView style={styles.list} contentContainerStyle={styles.cards}>
        {card(main)}
        <Text style={styles.title}>搭配商品</Text>
        {others.map(card)}
      </ScrollView>
      <CombinationBar {...countCombination(items)} {...getCombinationPrice(items, sets)} onBuy={buy} />
      {reminder && <NoticeDialog reminder={reminder} onChange={setReminder} />}
    </>
  );
}

const styles = createStyles({
  list: { flex: 1 },
  cards: { paddingBottom: space.md },
  title: { ...font.heading, height: 40, lineHeight: 40, paddingHorizontal: space.md },
});
