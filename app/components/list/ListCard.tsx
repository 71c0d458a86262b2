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
  /** Called when the user taps the image. */
  onPress?: () => unknown;
  /** Shown on the right of the image. */
  children?: ReactNode;
  /** Shown in a row of its own, above the image. */
  title?: string;
  /** Shown at the right end of the title's row. */
  titleRight?: ReactNode;
  /** Shown below the image and `children`. */
  bottom?: ReactNode;
}

/** A card for lists, with an image on the left and content on the right. */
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
