import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { RichSkusByShop } from 'app/domain/checkout';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { View } from 'react-native';
import { PromotionPicker } from '../PromotionPicker';
import { BuyerNoteRow } from './BuyerNoteRow';
import { InvoiceRow } from './InvoiceRow';
import { ItemCard } from './ItemCard';

interface ShopBlockProps {
  shop: RichSkusByShop;
  isPledge: boolean;
}

/** The items of one shop in the order, with the shop's promotion, invoice and note. */
export function ShopBlock({ shop, isPledge }: ShopBlockProps) {
  const isPresale = useAppState(({ preorder }) => preorder.stage === 1);
  const { id, name } = shop.shop;
  return (
    <View style={styles.block}>
      <View style={styles.header}>
        <Iconfont type="shangjiadizhi" size={16} color={colors.ink} />
        <Text style={font.small}>{name}</Text>
      </View>
      {shop.richSkus.map((line) => (
        <ItemCard key={line.sku.id} line={line} shopId={id} isPledge={isPledge} />
      ))}
      {!isPresale && <ShopPromotion shop={shop} />}
      <InvoiceRow shop={shop} />
      <BuyerNoteRow shopId={id} note={shop.buyerNote} />
    </View>
  );
}

/** The promotion for all items of the shop. A bundle can't be deselected, because its items are only sold together. */
function ShopPromotion({ shop: { shop, shopPromotions, promotionId } }: { shop: RichSkusByShop }) {
  const dispatch = useDispatch();
  const isSecKill = useAppState(({ preorder }) => preorder.isSecKill);
  const combinations = shopPromotions.filter(({ type }) => type === PromotionType.combination);
  const isCombination = combinations.length > 0;
  return (
    <PromotionPicker
      stillShow
      title="订单优惠"
      promotions={isCombination ? combinations : shopPromotions}
      currentPromotion={promotionId}
      hideCancel={isCombination}
      isSecKill={isSecKill}
      onSelect={(shopPromotionId) =>
        dispatch({ type: 'preorder/changeShopPromotion', shopId: shop.id, shopPromotionId })
      }
    />
  );
}

const styles = createStyles({
  block: { marginBottom: space.sm, backgroundColor: colors.white },
  header: { flexDirection: 'row', alignItems: 'center', gap: space.sm, padding: space.md },
});
