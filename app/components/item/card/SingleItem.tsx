import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import type { ItemCard } from 'app/records/item';
import { View } from 'react-native';
import { CardPicture } from './CardPicture';
import { CardLabels, CardName, CardPrice, SoldCount } from './CardText';
import { cardPrice } from './cardPrice';
import { type ItemParams, itemParams } from './itemParams';
import { SoldOut } from './SoldOut';

export interface ItemCardProps {
  /** Opens the item. */
  goItemDetail?: (params: ItemParams) => unknown;
  /** The number sold isn't told. */
  noSales?: boolean;
}

const PICTURE_SIZE = 108;

/** An item as a row of a list: its picture on the left. */
export const SingleItem = ({ rowData, goItemDetail, noSales }: ItemCardProps & { rowData: ItemCard }) => (
  <TouchableOpacity
    style={styles.row}
    onPress={() => goItemDetail?.(itemParams(rowData, PICTURE_SIZE))}
    accessibilityLabel={rowData.name}
  >
    <View style={styles.card}>
      <CardPicture card={rowData} size={PICTURE_SIZE} bannerFontSize={10} />
      <View style={styles.text}>
        <CardName name={rowData.name} />
        <View style={styles.line}>
          <CardPrice>{cardPrice(rowData)}</CardPrice>
          <SoldCount count={noSales ? 0 : rowData.saleQuantity} />
        </View>
        <CardLabels card={rowData} />
      </View>
      {rowData.saleStatus === 0 && <SoldOut pictureSize={PICTURE_SIZE} />}
    </View>
  </TouchableOpacity>
);

const styles = createStyles({
  row: { padding: space.md, backgroundColor: colors.white },
  card: { flexDirection: 'row', gap: space.md, height: PICTURE_SIZE },
  text: { flex: 1, justifyContent: 'space-between' },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: space.xs,
  },
});
