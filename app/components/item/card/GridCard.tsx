import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space, theme } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CardName, CardPrice } from './CardText';

interface GridCardProps {
  width: number;
  /** Square, as wide as the card. */
  picture: ReactNode;
  name: string;
  /** Between name and price. */
  note?: ReactNode;
  price: string;
  /** Under the price. */
  children?: ReactNode;
  /** Over the whole card. */
  cover?: ReactNode;
  onPress: () => unknown;
}

/** Goods as every grid shows them. */
export const GridCard = ({ width, picture, name, note, price, children, cover, onPress }: GridCardProps) => (
  <TouchableOpacity style={[styles.card, { width }]} onPress={onPress} accessibilityLabel={name}>
    {picture}
    <View style={styles.text}>
      <CardName name={name} isCentred />
      {note}
      <CardPrice>{price}</CardPrice>
      {children}
    </View>
    {cover}
  </TouchableOpacity>
);

const styles = createStyles({
  card: { borderRadius: theme.radius_lg, overflow: 'hidden', backgroundColor: colors.white },
  text: { gap: space.xs, padding: space.sm },
});
