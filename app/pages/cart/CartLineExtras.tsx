import { GiftPicker } from 'app/components/promotion/GiftPicker';
import {
  FreeGiftCard,
  RELATION_CARD_HEIGHT,
  ValueAddedServiceCard,
} from 'app/components/promotion/RelationCard';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space, theme } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import { getLineId, getSelectedServices } from 'app/domain/cart/cartLines';
import type { GiftChoice } from 'app/models/cart';
import { useState } from 'react';
import { View } from 'react-native';
import type { CartLineRowProps } from './CartLineRow';

/** The value-added services and the gift of a cart line. */
export function CartLineExtras({ line, giftChoice, onSelectGift, onDeleteRelation }: CartLineRowProps) {
  const services = getSelectedServices(line.valueAddRelations);
  const hasGifts = giftChoice?.giftSkus.some(({ stockQuantity = 0 }) => stockQuantity > 0);
  const needsGifts = !!line.giftPromotion && !giftChoice;
  const isGiftLoading = useAppState(({ loading }) => needsGifts && loading.effects['cart/getGiftsMap']);
  if (services.length === 0 && !hasGifts && !isGiftLoading) return null;
  return (
    <View style={styles.extras}>
      {services.map((service) => (
        <ValueAddedServiceCard
          key={service.valueAddSkuId}
          service={service}
          count={line.cartItem.quantity}
          showText="删除"
          rightExecutionFunction={() => onDeleteRelation(getLineId(line), service.valueAddSkuId)}
        />
      ))}
      {isGiftLoading && <View style={styles.placeholder} />}
      {giftChoice && hasGifts && (
        <CartGiftCard
          choice={giftChoice}
          onSelect={(giftSkuId) => onSelectGift(getLineId(line), giftSkuId)}
        />
      )}
    </View>
  );
}

interface CartGiftCardProps {
  choice: GiftChoice;
  onSelect: (giftSkuId: number | string) => unknown;
}

function CartGiftCard({ choice: { gifts, selectedGift }, onSelect }: CartGiftCardProps) {
  const [isOpen, setOpen] = useState(false);
  const navigation = useNavigation();
  return (
    <>
      <FreeGiftCard gift={selectedGift} onPress={() => setOpen(true)} />
      <GiftPicker
        visible={isOpen}
        items={gifts}
        selectedSkuId={selectedGift?.skuId}
        toggleModal={() => setOpen(false)}
        onSelectGift={onSelect}
        onPress={(itemId) => navigation.navigate('Item', { itemId })}
      />
    </>
  );
}

const styles = createStyles({
  /** Reserves the space of the gift while it loads, to avoid a layout shift. */
  placeholder: {
    height: RELATION_CARD_HEIGHT,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.background,
  },
  extras: {
    gap: space.sm,
    paddingHorizontal: space.md,
    paddingBottom: space.md,
    backgroundColor: colors.white,
  },
});
