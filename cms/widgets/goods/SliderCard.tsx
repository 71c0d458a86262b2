import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { formatPrice } from 'app/core/format/money';
import { formatGoodName } from 'app/core/format/text';
import { escape2Html, replaceHTML } from 'app/core/html/htmlText';
import { parseHTML } from 'app/core/html/parseHTML';
import { parseLevelAST } from 'app/core/html/walkHTML';
import { isForPoints } from 'app/domain/item';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { View } from 'react-native';
import { createItemLink } from './createItemLink';
import { GoodsPrice, type OperatorPrice } from './GoodsPrice';

export interface SliderGoods extends OperatorPrice {
  id: number;
  title?: string;
  /** The description, as HTML. */
  desc?: string;
  src?: string;
  /** The regular price, in fen, although `price` is in yuan. */
  originPrice?: number;
  isShowOnHome?: boolean;
  tagName?: string;
  /** Colors as hex digits, without "#". */
  tagBgColor?: string;
  tagFontColor?: string;
}

export type SliderPart = 'title' | 'price' | 'desc';

const htmlToText = (html?: string) =>
  parseLevelAST(
    parseHTML(replaceHTML(html)),
    ({ type, content }) => type === 'text' && escape2Html(content),
  ).join(' ');

export function SliderCard({ goods, parts }: { goods: SliderGoods; parts: SliderPart[] }) {
  const { gotoPage } = useWidgetHost();
  const { id, title, desc, src, originPrice } = goods;
  return (
    <TouchableOpacity style={styles.card} onPress={() => gotoPage(createItemLink(id))}>
      <Image source={{ uri: src }} width={200} height={200} resizeMode="stretch" style={styles.image} />
      <View style={styles.texts}>
        {parts.includes('title') && <Text style={font.body}>{formatGoodName(title)}</Text>}
        {parts.includes('desc') && <Text style={font.note}>{htmlToText(desc)}</Text>}
      </View>
      {parts.includes('price') && (
        <View style={styles.price}>
          <GoodsPrice goods={goods} size={16} />
          {isForPoints(goods) && !!originPrice && (
            <Text style={font.note}>{`市场价¥${formatPrice(originPrice)}`}</Text>
          )}
        </View>
      )}
      {goods.isShowOnHome && <Tag {...goods} />}
    </TouchableOpacity>
  );
}

const toColor = (digits: string | undefined, otherwise: string) => (digits ? `#${digits}` : otherwise);

const Tag = ({ tagName, tagBgColor, tagFontColor }: SliderGoods) => (
  <View style={styles.tagContainer} pointerEvents="none">
    <View style={[styles.tag, { backgroundColor: toColor(tagBgColor, colors.orange) }]}>
      <Text style={[font.small, { color: toColor(tagFontColor, colors.white) }]}>{tagName}</Text>
    </View>
  </View>
);

const styles = createStyles({
  card: {
    width: 148,
    margin: space.xs,
    paddingBottom: space.sm,
    borderRadius: theme.radius_lg,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  image: { width: 148, height: 148 },
  texts: { height: 42, marginVertical: space.xs, paddingHorizontal: space.sm },
  price: { paddingHorizontal: space.sm },
  tagContainer: { position: 'absolute', top: 0, right: 0, left: 0, alignItems: 'center' },
  tag: {
    justifyContent: 'center',
    maxWidth: 90,
    height: 18,
    paddingHorizontal: space.sm,
    borderRadius: theme.radius_xs,
  },
});
