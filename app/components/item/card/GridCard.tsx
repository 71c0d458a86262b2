import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space, theme } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CardName, CardPrice } from './CardText';

interface GridCardProps {
  width: number;
  /** A square image, as wide as the card. */
  image: ReactNode;
  name: string;
  /** Shown between the name and the price. */
  note?: ReactNode;
  price: string;
  /** Shown below the price. */
  children?: ReactNode;
  /** Covers the whole card. */
  overlay?: ReactNode;
  onPress: () => unknown;
}

/** The product card of all grids. */
export const GridCard = ({ width, image, name, note, price, children, overlay, onPress }: GridCardProps) => (
  <TouchableOpacity style={[styles.card, { width }]} onPress={onPress}>
    {image}
    <View style={styles.text}>
      <CardName name={name} isCentered />
      {note}
      <CardPrice>{price}</CardPrice>
      {children}
    </View>
    {overlay}
  </TouchableOpacity>
);

const styles = createStyles({
  card: { borderRadius: theme.radius_lg, overflow: 'hidden', backgroundColor: colors.white },
  text: { gap: space.xs, padding: space.sm },
});
