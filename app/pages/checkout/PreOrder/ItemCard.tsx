import { CardPrice } from 'app/components/item/card/CardText';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { ValueAddedServiceCard } from 'app/components/promotion/RelationCard';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { formatPrice } from 'app/core/format/money';
import { formatGoodName } from 'app/core/format/text';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { getSelectedServices } from 'app/domain/cart/cartLines';
import type { RichSku } from 'app/domain/checkout';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { View } from 'react-native';
import { PromotionPicker } from '../PromotionPicker';
import { DeliveryRow } from './DeliveryRow';
import { GiftRow } from './GiftRow';
import { PresaleStages } from './PresaleStages';

interface ItemCardProps {
  line: RichSku;
  shopId: number;
  /** Whether the order is a pledge (认筹), which has no options. */
  isPledge: boolean;
}

/** An order line with its options: promotion, gift and delivery. */
export const ItemCard = ({ line, shopId, isPledge }: ItemCardProps) => (
  <View style={styles.card}>
    <LineSummary line={line} />
    {!isPledge && <LineOptions line={line} shopId={shopId} />}
  </View>
);

const LineSummary = ({ line: { sku, item, quantity } }: { line: RichSku }) => (
  <View style={styles.summary}>
    <Image source={{ uri: sku.image || item.mainImage }} style={styles.image} />
    <View style={styles.info}>
      <Text numberOfLines={2} style={styles.name}>
        {formatGoodName(sku.name)}
      </Text>
      <Text style={font.note}>{sku.attrs?.map(({ attrVal }) => attrVal).join('/')}</Text>
      <View style={styles.bottom}>
        <CardPrice>{formatPrice(sku.price)}</CardPrice>
        <Text style={font.note}>x{quantity}</Text>
      </View>
    </View>
  </View>
);

function LineOptions({ line, shopId }: Omit<ItemCardProps, 'isPledge'>) {
  const isPresale = useAppState(({ preorder }) => preorder.stage === 1);
  const services = getSelectedServices(line.valueAddRelations ?? []);
  return (
    <>
      {isPresale ? <PresaleStages line={line} /> : <LinePromotion line={line} shopId={shopId} />}
      {services.length > 0 && (
        <View style={styles.services}>
          {services.map((service) => (
            <ValueAddedServiceCard
              key={service.valueAddSkuId}
              service={service}
              count={service.valueAddQuantity}
            />
          ))}
        </View>
      )}
      {!isPresale && line.giftPromotionId !== undefined && <GiftRow line={line} />}
      {!isPresale && <DeliveryRow line={line} />}
    </>
  );
}

/** The promotion of a single line. Hidden for bundles, because their promotion applies to all of their items. */
function LinePromotion({ line, shopId }: Omit<ItemCardProps, 'isPledge'>) {
  const dispatch = useDispatch();
  const isSecKill = useAppState(({ preorder }) => preorder.isSecKill);
  const isCompanyPurchase = useAppState(({ preorder }) => preorder.isCompanyPurchase);
  const isCombination = useAppState(({ preorder }) =>
    preorder.shopPromotions?.some(({ type }) => type === PromotionType.combination),
  );
  if (isCombination) return null;
  return (
    <PromotionPicker
      title="商品优惠"
      promotions={line.skuPromotions}
      currentPromotion={line.promotionId}
      hideCancel={isCompanyPurchase}
      isSecKill={isSecKill}
      onSelect={(itemPromotionId) =>
        dispatch({ type: 'preorder/changeSkuPromotion', shopId, skuId: line.sku.id, itemPromotionId })
      }
    />
  );
}

const styles = createStyles({
  card: { borderTopWidth: 1, borderTopColor: colors.line },
  summary: { flexDirection: 'row', gap: space.md, padding: space.md },
  image: { width: 96, height: 96, borderRadius: theme.radius_sm },
  info: { flex: 1, gap: space.xs },
  name: { ...font.body, lineHeight: 20 },
  bottom: {
    marginTop: 'auto',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  services: { gap: space.sm, paddingHorizontal: space.md, paddingTop: space.sm },
});
