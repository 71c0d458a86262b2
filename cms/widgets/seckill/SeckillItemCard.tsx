/*
 * Draws one card of the sale strip: picture, price and struck-through list price. It takes
 * everything from the sale item and keeps no state. A press builds the link from the item's ID and
 * hands it to the widget host, which does the navigation.
 */
import { TitlePrice } from 'app/components/item/TitlePrice';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, theme } from 'app/components/style/theme';
import { formatPriceShort } from 'app/core/format/money';
import type { SeckillItem } from 'app/domain/flashSale';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { memo } from 'react';
import { createItemLink } from '../goods/createItemLink';

/**
 * Width of the card and side of its square image. Change it together with the strip's reserved
 * minimum height, which has to suit these cards.
 */
const SIDE = 108;
const NOT_STARTED = 1;

/** An item in a flash sale. Before the sale it may show a teaser price, such as "1?99". */
export const SeckillItemCard = memo(function SeckillItemCard({ saleItem }: { saleItem: SeckillItem }) {
  // `memo` compares `saleItem` by reference, so a card given the same object again isn't rendered
  // anew with the strip. Replace a changed item instead of mutating it.
  const { item, promotionPrice, promotionStatus, seckillInfo } = saleItem;
  const { gotoPage } = useWidgetHost();
  // Holds the teaser text or a falsy value. Status "1" with "1?99" gives "1?99"; any other status
  // gives false, and the card shows `promotionPrice`, where 1002 reads as 10.02.
  const teaserPrice = Number(promotionStatus) === NOT_STARTED && seckillInfo?.warmPrice;
  return (
    <TouchableOpacity style={styles.cell} onPress={() => gotoPage(createItemLink(item.id))}>
      <Image
        source={{ uri: item.listMainImage }}
        width={84}
        height={84}
        resizeMode="stretch"
        style={styles.image}
      />
      {teaserPrice ? (
        <Text allowFontScaling={false} style={styles.teaserPrice}>
          {teaserPrice}
        </Text>
      ) : (
        <TitlePrice price={formatPriceShort(promotionPrice)} size={14} />
      )}
      <Text style={styles.listPrice}>{`¥${formatPriceShort(item.highPrice)}`}</Text>
    </TouchableOpacity>
  );
});

const styles = createStyles({
  cell: { width: SIDE },
  image: { width: SIDE, height: SIDE, marginBottom: 4, borderRadius: theme.radius_lg },
  /** The same line height as a regular price, so that all cards are aligned. */
  teaserPrice: { ...font.heading, lineHeight: 18, color: colors.red },
  listPrice: { ...font.tag, color: colors.inkSoft, textDecorationLine: 'line-through' },
});
