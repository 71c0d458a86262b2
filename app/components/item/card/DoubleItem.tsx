import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import type { ItemCard } from 'app/domain/item';
import { memo } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { CardImage } from './CardImage';
import { CardLabels, SoldCount } from './CardText';
import { formatCardPrice } from './formatCardPrice';
import { GridCard } from './GridCard';
import type { ItemCardProps } from './SingleItem';
import { SoldOutOverlay } from './SoldOutOverlay';
import { toItemParams } from './toItemParams';

export const GRID_GAP = 5;

/** How wide each of two cards beside each other is. */
const columnWidth = (windowWidth: number) => (windowWidth - 2 * space.sm - GRID_GAP) / 2;

/** A row of a grid: two items, or one at the left. */
export const DoubleItem = ({ rowData, ...props }: ItemCardProps & { rowData: readonly ItemCard[] }) => (
  <View style={styles.row}>
    {rowData.map((card, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the next row's cards take over what is drawn of these
      <GridItem key={index} card={card} {...props} />
    ))}
  </View>
);

/** Lists hand on the cards they have with each new page. */
const GridItem = memo(function GridItem({ card, goItemDetail, noSales }: ItemCardProps & { card: ItemCard }) {
  const width = columnWidth(useWindowDimensions().width);
  return (
    <GridCard
      width={width}
      image={<CardImage card={card} size={width} bannerFontSize={12} />}
      name={card.name}
      price={formatCardPrice(card)}
      onPress={() => goItemDetail?.(toItemParams(card, width))}
      overlay={card.saleStatus === 0 && <SoldOutOverlay imageSize={width} />}
    >
      {/* Beside a range of prices there is no room for the number sold. */}
      <View style={styles.line}>
        <CardLabels card={card} style={styles.labels} />
        <SoldCount count={noSales ? 0 : card.saleQuantity} />
      </View>
    </GridCard>
  );
});

const styles = createStyles({
  row: { flexDirection: 'row', gap: GRID_GAP, paddingHorizontal: space.sm, paddingBottom: GRID_GAP },
  labels: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs, height: 20 },
});
