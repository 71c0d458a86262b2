import { Button } from 'app/components/kit/Button';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { formatGoodName } from 'app/core/format/text';
import { isForPoints } from 'app/domain/item';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { type TextStyle, View } from 'react-native';
import type { CardArrangement } from './cardLayouts';
import { createItemLink } from './createItemLink';
import { GoodsPrice, type OperatorPrice } from './GoodsPrice';

export interface GoodsCardItem extends OperatorPrice {
  id?: number;
  src?: string;
  name?: string;
  /** Shown instead of `name`. */
  title?: string;
  desc?: string;
  /** The regular price, in yuan. Shown below a price in points. */
  originPrice?: number;
  /** Whether the variants have different prices. `price` is then the lowest. */
  multiSku?: boolean;
}

interface GoodsCardProps {
  item: GoodsCardItem;
  layout: CardArrangement;
  width: number;
  hasButton: boolean;
  /** Style of the description. Only small cards use it. */
  descriptionStyle: TextStyle;
}

export function GoodsCard({ item, layout, width, hasButton, descriptionStyle }: GoodsCardProps) {
  const { gotoPage } = useWidgetHost();
  const { id = 0, src, name, title, desc } = item;
  const { imagePosition: image, proportion, isSmall, isWide } = layout;
  const isImageAtSide = image !== 'top';
  const imageWidth = isImageAtSide ? width / 2 : width;
  const centeredStyle = isSmall && styles.centered;

  const names = (
    <Text style={[font.body, isSmall && font.small, centeredStyle]}>{formatGoodName(title || name)}</Text>
  );
  const description = desc ? (
    <Text style={[font.note, centeredStyle, isSmall && descriptionStyle]}>{desc}</Text>
  ) : null;
  const price = <PriceBlock item={item} isSmall={isSmall} />;
  const open = () => gotoPage(createItemLink(id));
  const button = hasButton && !isSmall && (
    <Button type="sale" size="small" style={isImageAtSide && styles.ownWidth} onClick={open}>
      {isForPoints(item) ? '立即兑换' : '立即购买'}
    </Button>
  );

  return (
    <TouchableOpacity
      style={[styles.card, { width }, isImageAtSide && styles.row, image === 'right' && styles.reversed]}
      accessibilityRole="link"
      onPress={open}
    >
      <Image
        source={{ uri: src }}
        resizeMode={isWide ? 'contain' : 'cover'}
        style={{ width: imageWidth, height: imageWidth * proportion }}
      />
      {isWide ? (
        <View style={[styles.texts, styles.row]}>
          <View style={styles.names}>
            {names}
            {description}
          </View>
          <View style={styles.side}>
            {price}
            {button}
          </View>
        </View>
      ) : (
        <View style={[styles.texts, isSmall && styles.smallTexts, isImageAtSide && styles.textsNextToImage]}>
          {names}
          {!isSmall && description}
          {price}
          {isSmall && description}
          {button}
        </View>
      )}
    </TouchableOpacity>
  );
}

function PriceBlock({ item, isSmall }: { item: GoodsCardItem; isSmall?: boolean }) {
  const { originPrice, multiSku } = item;
  return (
    <View style={isSmall && styles.middle}>
      <GoodsPrice goods={item} size={isSmall ? 14 : 16} suffix={multiSku ? '起' : ''} />
      {isForPoints(item) && <Text style={font.note}>{originPrice ? `市场价${originPrice}` : ' '}</Text>}
    </View>
  );
}

const styles = createStyles({
  card: { overflow: 'hidden', borderRadius: theme.radius_lg, backgroundColor: colors.white },
  row: { flexDirection: 'row', alignItems: 'center' },
  reversed: { flexDirection: 'row-reverse' },
  texts: { gap: space.xs, padding: space.sm, paddingBottom: space.md },
  smallTexts: { gap: 2, padding: space.xs, paddingBottom: space.sm },
  textsNextToImage: { flex: 1, paddingHorizontal: space.md },
  names: { flex: 1, gap: space.xs },
  side: { width: 120, gap: space.xs, alignItems: 'stretch' },
  middle: { alignItems: 'center' },
  centered: { textAlign: 'center' },
  ownWidth: { width: 100 },
});
