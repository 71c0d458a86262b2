import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { formatPrice } from 'app/core/format/money';
import type { ValueAddedOffer } from 'app/domain/item';
import { View } from 'react-native';

interface ValueAddedServiceRowsProps {
  groups: ValueAddedOffer[][];
  /** ID of the selected service in each group, by the index of the group. */
  selected: Record<number, number>;
  onChange: (selected: Record<number, number>) => void;
}

/** Services that users can buy with the item. They can select one per group. */
export function ValueAddedServiceRows({ groups, selected, onChange }: ValueAddedServiceRowsProps) {
  if (!groups.some((offers) => offers.length > 0)) return null;
  const toggle = (group: number, id: number) => {
    const { [group]: previous, ...others } = selected;
    onChange(previous === id ? others : { ...others, [group]: id });
  };
  return (
    <View style={styles.rows}>
      <Text style={font.heading}>增值保障</Text>
      {groups.map((offers, group) => (
        <View key={offers[0]?.id ?? group} style={styles.offers}>
          {offers.map(({ id, name, price }) => {
            const isSelected = selected[group] === id;
            return (
              <TouchableOpacity
                key={id}
                style={[styles.offer, isSelected && styles.selected]}
                onPress={() => toggle(group, id)}
                accessibilityRole="checkbox"
                aria-checked={isSelected}
              >
                <Text style={[styles.name, isSelected && styles.selectedText]}>{name}</Text>
                <Text
                  style={[font.small, isSelected && styles.selectedText]}
                >{`¥${formatPrice(price)}`}</Text>
              </TouchableOpacity>
            );
          })}
        </View>
      ))}
    </View>
  );
}

const styles = createStyles({
  rows: { paddingHorizontal: space.md, gap: space.sm },
  offers: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: space.sm },
  offer: {
    width: '49%',
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.xs,
    paddingHorizontal: space.sm,
    borderWidth: 1,
    borderColor: colors.background,
    borderRadius: theme.radius_xs,
    backgroundColor: colors.background,
  },
  selected: { borderColor: colors.accent, backgroundColor: colors.accentPale },
  selectedText: { color: colors.accent },
  name: { ...font.small, flexShrink: 1 },
});
