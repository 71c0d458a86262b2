import { Image } from 'app/components/kit/Image';
import { OptionalTouchable } from 'app/components/kit/OptionalTouchable';
import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { getTileWidthPercent } from 'app/components/style/tiles';
import { formatPriceShort } from 'app/core/format/money';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { View } from 'react-native';
import { type BundlePart, getBundlePrice } from './bundle';

interface BundlePartCardProps {
  part: BundlePart;
  columns: number;
  isMain?: boolean;
  isSelected: boolean;
  /** Omit this if the user can't deselect the item. */
  onToggle?: () => void;
}

export function BundlePartCard({ part, columns, isMain = false, isSelected, onToggle }: BundlePartCardProps) {
  const { gotoPage } = useWidgetHost();
  return (
    <View style={[styles.part, { width: getTileWidthPercent(columns) }]}>
      <OptionalTouchable style={[styles.frame, isMain && styles.main]} onPress={onToggle}>
        <Image source={{ uri: part.image }} style={styles.image} />
        {isMain && <Text style={styles.required}>必选</Text>}
        <View style={styles.checkmark}>
          <Svg type={isSelected ? 'icCheckSelected' : 'icCheckRegular'} width={14} height={14} />
        </View>
      </OptionalTouchable>
      <TouchableOpacity
        style={styles.name}
        onPress={() => gotoPage({ page: '/pages/goods', query: `id=${part.itemId}` })}
      >
        <Text style={font.small}>{part.name}</Text>
      </TouchableOpacity>
      <View style={styles.prices}>
        <Text style={styles.price}>{`￥${formatPriceShort(getBundlePrice(part))}`}</Text>
        <Text style={styles.separatePrice}>{`￥${formatPriceShort(part.price)}`}</Text>
      </View>
    </View>
  );
}

const styles = createStyles({
  part: { alignItems: 'center', gap: space.xs, padding: space.sm },
  frame: {
    width: '100%',
    maxWidth: 106,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius_sm,
  },
  main: { borderWidth: 1, borderColor: colors.red },
  image: { width: 72, height: 72 },
  required: {
    ...font.tag,
    position: 'absolute',
    top: 0,
    left: 0,
    paddingHorizontal: space.xs,
    color: colors.white,
    backgroundColor: colors.red,
  },
  checkmark: { position: 'absolute', top: 4, right: 4 },
  name: { maxWidth: '100%' },
  prices: { flexDirection: 'row', alignItems: 'baseline', gap: 2 },
  price: { ...font.small, color: colors.red },
  separatePrice: { ...font.tag, color: colors.inkSoft, textDecorationLine: 'line-through' },
});
