import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatAddress } from 'app/core/format/text';
import { useAppState } from 'app/core/store/hooks';
import { Animated } from 'react-native';

export const FLOAT_HEIGHT = 40;

/** Repeats the delivery address above the submit bar once `AddressHeader` has scrolled out of view. */
export function AddressFloat({ offset }: { offset: Animated.Value }) {
  const address = useAppState(({ preorder }) => formatAddress(preorder.receiverInfo));
  const opacity = offset.interpolate({ inputRange: [28, 30], outputRange: [0, 1], extrapolate: 'clamp' });
  return (
    <Animated.View aria-hidden pointerEvents="none" style={[styles.float, { opacity }]}>
      {!address && <Iconfont type="ic-remind" size={16} color={colors.orange} />}
      <Text style={styles.text}>{address ? `地址：${address}` : '请填写收货地址'}</Text>
    </Animated.View>
  );
}

const styles = createStyles({
  float: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: FLOAT_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    paddingHorizontal: space.md,
    backgroundColor: colors.yellowPale,
  },
  text: { ...font.small, flex: 1, color: colors.orange },
});
