import { GiftPicker } from 'app/components/promotion/GiftPicker';
import { RelationCard } from 'app/components/promotion/RelationCard';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useState } from 'react';
import { View } from 'react-native';
import { useItem } from '../ItemContext';

/** The free gifts that come with the item. */
export function Gifts() {
  const navigation = useNavigation();
  const [isOpen, setOpen] = useState(false);
  const gifts = useItem((entry) => entry.itemGifts.giftItemsWithSkuWithGiftInfo);
  const isOffered = useItem(({ promotions }) => promotions.gitftPromotion.promotion !== undefined);
  if (!isOffered || gifts?.length === 0) return null;
  const toggle = () => setOpen(!isOpen);
  const first = gifts?.[0];
  return (
    <View style={styles.block}>
      {/* While the gifts load, the empty section reserves their space, to avoid a layout shift. */}
      {first && (
        <RelationCard
          hidePrice
          badge="赠品"
          imgUrl={first.item?.mainImage}
          name={first.item?.name}
          desc={first.skus?.[0]?.sku?.attrs?.map(({ attrVal }) => attrVal).join(',')}
          showText="更多"
          onPress={toggle}
        />
      )}
      {isOpen && (
        <GiftPicker
          visible
          disabled
          items={gifts ?? []}
          toggleModal={toggle}
          onPress={(itemId) => navigation.navigate('Item', { itemId })}
        />
      )}
    </View>
  );
}

const styles = createStyles({
  block: {
    height: 80 + 2 * space.sm,
    paddingVertical: space.sm,
    paddingHorizontal: space.md,
    backgroundColor: colors.white,
  },
});
