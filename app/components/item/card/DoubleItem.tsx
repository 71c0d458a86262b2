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

/** Returns the width of a card in a grid with two columns. */
const columnWidth = (windowWidth: number) => (windowWidth - 2 * space.sm - GRID_GAP) / 2;

/** A row of a grid, with one or two items. */
export const DoubleItem = ({ rowData, ...props }: ItemCardProps & { rowData: readonly ItemCard[] }) => (
  <View style={styles.row}>
    {rowData.map((card, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: cells are recycled, so that the next row reuses these cards
      <GridItem key={index} card={card} {...props} />
    ))}
  </View>
);

/** Memoized, because lists pass the same cards again when they load another page. */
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
      {/* Put these on a line of their own, because a price range leaves no space next to it. */}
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
