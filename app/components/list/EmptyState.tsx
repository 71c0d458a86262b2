import { Image, type ImageSource } from 'app/components/kit/Image';
import { Svg, type SvgType } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

interface EmptyStateProps {
  text: ReactNode;
  icon?: SvgType;
  /** Replaces the icon. */
  image?: ImageSource;
  imageStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** Buttons below the text. */
  children?: ReactNode;
}

/** Empty state with an icon, a text and your own buttons. `ListEmpty` has a button that opens the home page. */
export const EmptyState = ({
  text,
  icon = 'kongyemianYipingjia',
  image,
  imageStyle,
  textStyle,
  style,
  children,
}: EmptyStateProps) => (
  <View style={[styles.box, style]}>
    <View style={styles.above} />
    <View style={[styles.picture, imageStyle]}>
      {image ? <Image source={image} style={styles.image} /> : <Svg type={icon} width={148} height={148} />}
    </View>
    <Text numberOfLines={0} style={[styles.text, textStyle]}>
      {text}
    </Text>
    {children && <View style={styles.actions}>{children}</View>}
  </View>
);

const styles = createStyles({
  box: {
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    paddingHorizontal: space.xl,
    paddingBottom: space.xl,
  },
  /** Space above the icon. It shrinks on small screens, so that the buttons stay visible. */
  above: { height: 110, flexShrink: 1 },
  picture: { marginBottom: space.lg },
  image: { width: 160, height: 160 },
  text: { ...font.aside, lineHeight: 20, textAlign: 'center' },
  actions: { marginTop: space.xl, alignItems: 'center' },
});
