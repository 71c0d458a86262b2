import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { images } from 'app/images/index';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface SmallBoughtProps {
  itemInfo: { skuImage?: string; itemName: string; attrText?: string };
  btns?: readonly { text: string; color?: string; borderColor?: string; onPress?: () => unknown }[];
  /** Replaces the line with the attributes. */
  renderSecondLine?: () => ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
}

/** A purchased item with its buttons. */
export const SmallBought = ({ itemInfo, btns = [], renderSecondLine, contentStyle }: SmallBoughtProps) => (
  <View style={styles.card}>
    <View style={[styles.item, contentStyle]}>
      <Image source={itemInfo.skuImage ? { uri: itemInfo.skuImage } : images.error} style={styles.image} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {itemInfo.itemName}
        </Text>
        {renderSecondLine?.() ?? <Text style={font.note}>{itemInfo.attrText}</Text>}
      </View>
    </View>
    {btns.length > 0 && (
      <View style={styles.buttons}>
        {btns.map(({ text, color = colors.inkOff, borderColor = color, onPress }) => (
          <TouchableOpacity
            key={text}
            hitSlop={space.sm}
            style={[styles.button, { borderColor }]}
            onPress={onPress}
          >
            <Text style={[font.small, { color }]}>{text}</Text>
          </TouchableOpacity>
        ))}
      </View>
    )}
  </View>
);

const styles = createStyles({
  card: { paddingHorizontal: space.md, backgroundColor: colors.white },
  item: { flexDirection: 'row', paddingTop: space.lg, paddingBottom: space.sm },
  image: { width: 64, height: 64, borderWidth: 1, borderColor: colors.line },
  texts: { flex: 1, marginLeft: space.sm },
  name: { ...font.body, height: 40 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: space.lg, paddingBottom: space.md },
  button: {
    minWidth: theme.fixed_button_width,
    paddingHorizontal: space.sm,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: theme.radius_sm,
  },
});
