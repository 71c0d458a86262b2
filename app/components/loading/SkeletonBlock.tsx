import { createStyles } from 'app/components/style/createStyles';
import { colors, theme } from 'app/components/style/theme';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface SkeletonBlockProps extends Pick<ViewStyle, 'width' | 'height' | 'aspectRatio' | 'borderRadius'> {
  style?: StyleProp<ViewStyle>;
}

/** A gray block. It is the placeholder of a text or image that is still loading. */
export const SkeletonBlock = ({ style, ...size }: SkeletonBlockProps) => (
  <View style={[styles.block, size, style]} />
);

const styles = createStyles({
  block: { borderRadius: theme.radius_xs, backgroundColor: colors.line },
});
