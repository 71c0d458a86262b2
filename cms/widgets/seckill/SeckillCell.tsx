/*
 * Draws one sale item as a pressable cell with its picture, the sale price and the list price
 * struck through. The status and the warm-up price decide whether a text replaces the sale price.
 * Pressing the cell sends the item's link to the widget host.
 */
import { TitlePrice } from 'app/components/item/TitlePrice';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, theme } from 'app/components/style/theme';
import { formatPriceShort } from 'app/core/format/money';
import type { SeckillItem } from 'app/records/flashSale';
import { useWidgetHost } from 'cms/DesignContext';
import { memo } from 'react';
import { itemLink } from '../goods/itemLink';

/**
 * Used for the cell's width and both sides of the picture, so the picture fills the cell from edge
 * to edge.
 */
const SIDE = 108;
const WARMING_UP = 1;

/** One item of a flash sale. Before the sale its price may be a riddle. */
export const SeckillCell = memo(function SeckillCell({ sold }: { sold: SeckillItem }) {
  const { item, promotionPrice, promotionStatus, seckillInfo } = sold;
  const { gotoPage } = useWidgetHost();
  // The status may come as a number or a string, so "1" and 1 both match. A missing status becomes
  // NaN and matches nothing. Without a warm-up price the result is falsy too, and the regular
  // price is shown.
  const riddle = Number(promotionStatus) === WARMING_UP && seckillInfo?.warmPrice;
  return (
    <TouchableOpacity style={styles.cell} onPress={() => gotoPage(itemLink(item.id))}>
      <Image
        source={{ uri: item.listMainImage }}
        width={84}
        height={84}
        resizeMode="stretch"
        style={styles.picture}
      />
      {riddle ? (
        <Text allowFontScaling={false} style={styles.riddle}>
          {riddle}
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
  picture: { width: SIDE, height: SIDE, marginBottom: 4, borderRadius: theme.radius_lg },
  /** As high as a price. */
  riddle: { ...font.heading, lineHeight: 18, color: colors.red },
  listPrice: { ...font.tag, color: colors.inkFaint, textDecorationLine: 'line-through' },
});
