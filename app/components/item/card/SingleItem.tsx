import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import type { ItemCard } from 'app/domain/item';
import { View } from 'react-native';
import { CardImage } from './CardImage';
import { CardLabels, CardName, CardPrice, SoldCount } from './CardText';
import { formatCardPrice } from './formatCardPrice';
import { SoldOutOverlay } from './SoldOutOverlay';
import { type ItemParams, toItemParams } from './toItemParams';

export interface ItemCardProps {
  /** Called when the user presses the card, with the params for the item screen. */
  goItemDetail?: (params: ItemParams) => unknown;
  /** Shows 0 instead of the number of items sold. */
  noSales?: boolean;
}

const IMAGE_SIZE = 108;

/** An item as a list row, with the image on the left. */
export const SingleItem = ({ rowData, goItemDetail, noSales }: ItemCardProps & { rowData: ItemCard }) => (
  <TouchableOpacity style={styles.row} onPress={() => goItemDetail?.(toItemParams(rowData, IMAGE_SIZE))}>
    <View style={styles.card}>
      <CardImage card={rowData} size={IMAGE_SIZE} bannerFontSize={10} />
      <View style={styles.text}>
        <CardName name={rowData.name} />
        <View style={styles.line}>
          <CardPrice>{formatCardPrice(rowData)}</CardPrice>
          <SoldCount count={noSales ? 0 : rowData.saleQuantity} />
        </View>
        <CardLabels card={rowData} />
      </View>
      {rowData.saleStatus === 0 && <SoldOutOverlay imageSize={IMAGE_SIZE} />}
    </View>
  </TouchableOpacity>
);

const styles = createStyles({
  row: { padding: space.md, backgroundColor: colors.white },
  card: { flexDirection: 'row', gap: space.md, height: IMAGE_SIZE },
  text: { flex: 1, justifyContent: 'space-between' },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: space.xs,
  },
});
