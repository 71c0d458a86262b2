import { Iconfont } from 'app/components/kit/Iconfont';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { type StyleProp, View, type ViewStyle } from 'react-native';

/** A check mark on a white circle, for colored backgrounds. */
export const CheckBadge = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.circle, style]}>
    <Iconfont type="xuanzhong-" size={10} color={colors.accent} />
  </View>
);

const SIZE = 16;

const styles = createStyles({
  circle: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: colors.white,
  },
});
