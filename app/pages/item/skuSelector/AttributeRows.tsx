import { SkuCheckBox } from 'app/components/item/SkuCheckBox';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { ItemForView } from 'app/domain/item';
import { type AttributeChoice, detectionStock, getCanMatchAttrs } from 'app/domain/item/skuRules';
import type { CurrentPromotion } from 'app/domain/promotion';
import { View } from 'react-native';

interface AttributeRowsProps {
  item: ItemForView;
  selected: AttributeChoice;
  promotion: CurrentPromotion | null;
  onSelect: (attrKey: string, attrVal: string) => void;
}

/** Rows with the options of each attribute, such as its colors. Sold-out options look disabled, but can be selected. */
export const AttributeRows = ({ item, selected, promotion, onSelect }: AttributeRowsProps) =>
  item.groupedSkuAttrs.map((group) => (
    <View key={group.attrKey} style={styles.group}>
      <Text style={font.heading}>{group.attrKey}</Text>
      <View style={styles.chips}>
        {getCanMatchAttrs(group, item.skus).map(({ attrVal }) => {
          const { attrKey } = group;
          const checked = selected[attrKey] === attrVal;
          const isOutOfStock =
            !checked && detectionStock(selected, { attrKey, attrVal }, item.skus, promotion);
          return (
            <SkuCheckBox
              key={attrVal}
              checked={checked}
              noStock={isOutOfStock}
              isUncheck
              checkedBackgroundColor={colors.accentPale}
              style={styles.chip}
              onchange={() => onSelect(attrKey, attrVal)}
            >
              <Text style={[styles.text, checked && styles.checked, isOutOfStock && styles.soldOut]}>
                {attrVal}
              </Text>
            </SkuCheckBox>
          );
        })}
      </View>
    </View>
  ));

const styles = createStyles({
  group: { paddingHorizontal: space.md, paddingTop: space.md },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: space.sm, marginTop: space.sm },
  chip: { height: 36, maxWidth: '100%' },
  text: { ...font.body, minWidth: 56, paddingHorizontal: space.md, textAlign: 'center' },
  checked: { color: colors.accent },
  soldOut: { color: colors.inkFaint },
});
