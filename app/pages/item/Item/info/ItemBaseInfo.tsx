import { TitlePrice } from 'app/components/item/TitlePrice';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { FixedTextScale } from 'app/components/kit/textScale';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { formatPrice } from 'app/core/format/money';
import { replaceText } from 'app/core/format/text';
import { isTrue, parseJson } from 'app/core/parse';
import type { ItemTag } from 'app/domain/item';
import { getPrice } from 'app/domain/item/price';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { View } from 'react-native';
import { useItem } from '../ItemContext';
import { PRICE_HEIGHT } from './priceHeight';

const COMPANY_TYPES: readonly number[] = [PromotionType.companyPurchase, PromotionType.companyProject];

interface PriceRowProps {
  /** Opens the form for a price alert. If omitted, the button is hidden. */
  onCutPriceNotice?: (price: string) => void;
}

/** The price of an item that has no promotion banner. */
export function PriceRow({ onCutPriceNotice }: PriceRowProps) {
  const item = useItem((entry) => entry.item.item);
  const sku = useItem((entry) => entry.selectedSku);
  const promotion = useItem((entry) => entry.currentPromotion);
  const isLoaded = useItem((entry) => entry.regionId !== undefined);
  const { lowPrice, highPrice, saleQuantity } = item;

  const companyPrice =
    promotion?.isStart && COMPANY_TYPES.includes(promotion.promotion.type)
      ? promotion.currentSkuInfo?.promotionPrice
      : undefined;
  const shown = companyPrice ?? sku?.price ?? 0;
  const price = companyPrice
    ? `¥${formatPrice(companyPrice)}`
    : getPrice({ lowPrice, highPrice, selectedSku: sku });
  const listPrice = sku?.extraPrice?.originPrice ?? sku?.price ?? 0;

  return (
    <FixedTextScale>
      <View style={styles.row}>
        <TitlePrice price={price} />
        {sku && listPrice > shown && <Text style={styles.struck}>{`¥${formatPrice(listPrice)}`}</Text>}
        {(isLoaded || saleQuantity !== undefined) && (
          <Text style={styles.sold}>{`已售${saleQuantity ?? ''}台`}</Text>
        )}
        {sku && onCutPriceNotice && (
          <TouchableOpacity
            style={styles.cutPrice}
            hitSlop={space.sm}
            onPress={() => onCutPriceNotice(price)}
          >
            <Text style={font.note}>降价提醒</Text>
          </TouchableOpacity>
        )}
      </View>
    </FixedTextScale>
  );
}

/** The price of an item that users get in exchange for points. */
export function PointsRow() {
  const originalPriceName = useItem((entry) => entry.item.item.extra?.originalPriceName);
  const sku = useItem((entry) => entry.selectedSku);
  return (
    <View style={styles.row}>
      <Text style={styles.points}>{sku?.price}</Text>
      {sku && <Text style={styles.pointsUnit}>积分</Text>}
      {sku && (
        <Text style={styles.sold}>
          {`${originalPriceName ?? ''}:${formatPrice(sku.extraPrice?.originPrice ?? sku.price)}`}
        </Text>
      )}
    </View>
  );
}

export function ItemName() {
  const name = useItem((entry) => entry.item.item.name);
  const tagInfo = useItem((entry) => entry.item.item.extra?.tagInfo);
  const tag = parseJson<ItemTag>(tagInfo, {});
  return (
    <View style={styles.name}>
      {isTrue(tag.isShowOnDetail) && (
        <View style={[styles.tag, { backgroundColor: tag.bgColor ? `#${tag.bgColor}` : colors.orange }]}>
          <Text style={[font.small, { color: tag.fontColor ? `#${tag.fontColor}` : colors.white }]}>
            {tag.name}
          </Text>
        </View>
      )}
      <Text numberOfLines={2} style={styles.nameText}>
        {replaceText(name)}
      </Text>
    </View>
  );
}

const styles = createStyles({
  row: {
    height: PRICE_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    paddingHorizontal: space.md,
    backgroundColor: colors.white,
  },
  struck: { ...font.note, textDecorationLine: 'line-through' },
  sold: { ...font.note, flexShrink: 1 },
  cutPrice: {
    marginLeft: 'auto',
    height: 24,
    justifyContent: 'center',
    paddingHorizontal: space.sm,
    borderRadius: 12,
    backgroundColor: colors.background,
  },
  points: { fontSize: 24, lineHeight: 28, fontWeight: '600', color: colors.red },
  pointsUnit: { ...font.small, marginLeft: -space.xs, color: colors.red },
  name: { flexDirection: 'row', paddingTop: space.sm, paddingHorizontal: space.md, gap: space.xs },
  tag: {
    alignSelf: 'flex-start',
    maxWidth: 90,
    minHeight: 18,
    marginTop: 2,
    justifyContent: 'center',
    paddingHorizontal: space.xs,
    borderRadius: theme.radius_xs,
  },
  nameText: { ...font.title, flex: 1 },
});
