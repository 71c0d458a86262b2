import { TitlePrice } from 'app/components/item/TitlePrice';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { amountFormat } from 'app/core/format/money';
import type { ShareSkuOrder } from 'app/domain/commission';
import { View } from 'react-native';

type Line = Pick<ShareSkuOrder, 'skuImage' | 'itemName' | 'fee' | 'quantity'>;

/** A line of an order that earns a commission. */
export const RelationOrderItem = ({ skuImage, itemName, fee, quantity }: Line) => (
  <View style={styles.line}>
    <Image source={{ uri: skuImage }} style={styles.image} />
    <View style={styles.texts}>
      <Text numberOfLines={2} style={font.body}>
        {itemName}
      </Text>
      <View style={styles.bottom}>
        <TitlePrice price={`¥${amountFormat(fee / quantity)}`} size={16} />
        <Text style={font.note}>x{quantity}</Text>
      </View>
    </View>
  </View>
);

const IMAGE_SIZE = 64;

const styles = createStyles({
  line: { flexDirection: 'row', gap: space.md, minHeight: IMAGE_SIZE },
  image: {
    width: IMAGE_SIZE,
    height: IMAGE_SIZE,
    borderRadius: theme.radius_sm,
    backgroundColor: colors.background,
  },
  texts: { flex: 1, justifyContent: 'space-between' },
  bottom: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
});
