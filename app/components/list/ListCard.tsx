import { Image, type ImageSource } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors, space } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface ListCardProps {
  source: ImageSource;
  /** A tap on the picture. */
  onPress?: () => unknown;
  /** Beside the picture. */
  children?: ReactNode;
  title?: string;
  titleRight?: ReactNode;
  /** Under picture and content. */
  bottom?: ReactNode;
}

/** A card of a list: a picture with something about it at its right. */
export const ListCard = ({ source, onPress, children, title, titleRight, bottom }: ListCardProps) => (
  <View style={styles.container}>
    {title && (
      <View style={styles.titleWrap}>
        <Text style={font.small}>{title}</Text>
        {titleRight}
      </View>
    )}
    <View style={styles.contentWrap}>
      <TouchableOpacity accessibilityLabel="查看商品" onPress={onPress}>
        <Image source={source} style={styles.image} />
      </TouchableOpacity>
      <View style={styles.contentRight}>{children}</View>
    </View>
    {bottom}
  </View>
);

const styles = createStyles({
  container: { marginTop: space.md, backgroundColor: colors.white },
  titleWrap: {
    height: 36,
    paddingHorizontal: space.md,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    ...getBorderStyle(),
  },
  contentWrap: {
    padding: space.md,
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: space.md,
    ...getBorderStyle(),
  },
  image: { width: 80, height: 80 },
  contentRight: { flex: 1 },
});
