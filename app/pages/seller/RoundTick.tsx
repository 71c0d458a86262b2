import { Iconfont } from 'app/components/kit/Iconfont';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { type StyleProp, View, type ViewStyle } from 'react-native';

/** A tick on white, for coloured grounds. */
export const RoundTick = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.circle, style]}>
    <Iconfont type="xuanzhong-" size={10} color={colors.accent} />
  </View>
);

const SIDE = 16;

const styles = createStyles({
  circle: {
    width: SIDE,
    height: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIDE / 2,
    backgroundColor: colors.white,
  },
});
